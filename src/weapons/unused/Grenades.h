#pragma once

namespace game {

// The values of GrenadesProfile, without being saved.
struct Grenades {
  float Time_Reload_Bomb = 0;  // s
  int Force_Bomb = 0;
  int Damage_Bomb = 0;
  int Total_Bomb = 0;
  float Radius_Bomb = 0;  // units
};

}  // namespace game
