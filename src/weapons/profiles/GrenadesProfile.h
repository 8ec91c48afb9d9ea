/*
 * Holds the saved values behind a soldier's throws, under keys built from the owner's name and
 * GameInfor::VERSION, with defaults for each.
 */
#pragma once

#include "core/data/GameInfor.h"
#include "core/persistence/BaseProfileDataType.h"

namespace game {

// How a soldier throws grenades.
class GrenadesProfile {
 public:
  explicit GrenadesProfile(std::string_view owner)
      : Time_Raload_Bomb(Text("korrin_time_reload", owner, GameInfor::VERSION), 0.5f),
        Force_Bomb(Text("korrin_force_bomb", owner, GameInfor::VERSION), 400),
        Damage_Bomb(Text("korrin_damage_bomb", owner, GameInfor::VERSION), 100),
        Total_Bomb(Text("korrin_total_bomb", owner, GameInfor::VERSION), 10),
        Radius_Bomb(Text("korrin_radius_bomb", GameInfor::VERSION), 1.2f) {}

  FloatProfileData Time_Raload_Bomb;  // s
  // BaseGrenade::OnInit multiplies this by one physics step to get the launch velocity.
  IntProfileData Force_Bomb;
  IntProfileData Damage_Bomb;
  IntProfileData Total_Bomb;
  FloatProfileData Radius_Bomb;  // one for all soldiers
};

}  // namespace game
