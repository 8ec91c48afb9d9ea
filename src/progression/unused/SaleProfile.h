#pragma once

#include <string_view>

#include "core/persistence/BaseProfileDataType.h"

namespace game {

// When a sale was held. All sales share one saved time, whatever their names.
struct SaleProfile {
  explicit SaleProfile(std::string_view /*saleName*/) {}

  IntProfileData SaleTime{"com.zandor.quillet.sale.time", 0};
};

}  // namespace game
