#pragma once

#include "rtl_text/UltimatePersianRTL.h"

namespace game {

struct PersianRTLOptimizer {
  static void ClearAllCaches() { UltimatePersianRTL::ClearCache(); }
  static bool IsRTLSystemHealthy() { return bool(UltimatePersianRTL::Instance()); }
};

}  // namespace game
