/*
 * Binds each choice of the player to its own key in the save, together with its default. The two
 * numbers are held to 0 to 2 in both directions, so a stored 7 reads as 2.
 */
#pragma once

#include "core/persistence/RangedProfileData.h"

namespace game {

// What the player has chosen.
struct SettingProfile {
  RangedProfileData IDChar{"id.char.korrin.data", 0, 0, 2};  // the soldier
  BoolProfileData IsMusic{"music.korrin.data", true};
  BoolProfileData IsSound{"sound.korrin.data", true};
  BoolProfileData HasSkillBoost{"korrin.booster.skillboost", false};
  BoolProfileData HasSpeedBoost{"korrin.booster.speedboost", false};
  BoolProfileData HasHealthBoost{"korrin.booster.healthboost", false};
  BoolProfileData HasDamageBoost{"korrin.booster.damageboost", false};
  RangedProfileData TypeControl{"zandor.quillet.typecontrol.2", 2, 0, 2};  // an EControl
};

}  // namespace game
