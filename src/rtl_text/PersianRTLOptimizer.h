/*
 * A component that outlives its scene and offers static calls to start it, retire earlier text
 * passes and clear the cache of UltimatePersianRTL.
 */
#pragma once

#include "core/Game.h"
#include "core/InScene.h"
#include "engine/Component.h"
#include "rtl_text/UltimatePersianRTL.h"

namespace game {

class PersianRTLOptimizer : public Component, public InScene<PersianRTLOptimizer> {
 public:
  static constexpr int kOrder = -99999;

  static void Initialize();
  static void OptimizeOnLoad() { RemoveOldRTLSystemsSilently(); }
  static void RemoveOldRTLSystemsSilently();
  static void ClearAllCaches() { UltimatePersianRTL::ClearCache(); }
  // Tells only that an UltimatePersianRTL instance exists, not whether texts come out right.
  static bool IsRTLSystemHealthy() { return bool(UltimatePersianRTL::Instance()); }

  void AtCreation() override { object().OutliveScenes(); }
};

}  // namespace game
