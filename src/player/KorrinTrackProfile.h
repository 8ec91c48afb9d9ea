/*
 * Holds the support vehicle's saved level, rank and gun values with their defaults, beside two
 * constants.
 */
#pragma once

#include "core/persistence/BaseProfileDataType.h"

namespace game {

// The support vehicle.
struct KorrinTrackProfile {
  static constexpr float NewAddHP = 3000;
  static constexpr float NewAddSpeed = 3;  // units/s

  // The strings are the keys of saved values: under a changed key the stored value is no longer
  // found.
  IntProfileData LevelUpgrade{"korrin.profile.data.level.upgrade2KorrinTrack5", -1};
  IntProfileData RankUpped{"korrin.profile.data.rankupped.KorrinTrack5", 0};
  FloatProfileData Damage{"zandor.quillet.korrintrack.damage", 26};
  FloatProfileData SpeedBullet{"zandor.quillet.korrintrack.speedbullet", 12};
  FloatProfileData TimeFireBullet{"zandor.quillet.korrintrack.timefire", 0.15f};  // s
};

}  // namespace game
