/*
 * Two saved whole numbers, each under its own key and 0 by default.
 */
#pragma once

#include "core/persistence/BaseProfileDataType.h"

namespace game {

struct UpgradeCardProfile {
  IntProfileData UpgradeCharacter{"com.zandor.quillet.upgradecard.character", 0};
  IntProfileData UpgradeGun{"com.zandor.quillet.upgradecard.gun", 0};
};

}  // namespace game
