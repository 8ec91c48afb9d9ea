#pragma once

#include <cstdint>

namespace game {

// What a fighter can do, in an older form than that of Enemy.
struct Charactor {
  Charactor(float HP, float Speed) : HP(HP), Speed(Speed) {}

  std::int32_t Level = 1;
  float Damage = 0;
  float Def = 0;
  float HP;
  float Speed;
  std::int32_t Radius_Bomb = 55;
};

}  // namespace game
