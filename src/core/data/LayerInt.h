/*
 * Numbers the physics layers, from which masks such as `kFloors` are built. The numbers lie
 * between 1 and 31, so a mask of 32 bits has room for each, and no two names share one.
 */
#pragma once

namespace game {

// Physics layers by number.
struct LayerInt {
  static constexpr int TRANSPARENT_FX = 1;
  static constexpr int FALLEN = 3;
  static constexpr int WATER = 4;
  static constexpr int BULLET_KORRIN = 8;
  static constexpr int KORRIN = 9;
  static constexpr int GROUND = 10;
  static constexpr int BOMB = 11;
  static constexpr int OBSTACLE = 12;
  static constexpr int ENEMY = 13;
  static constexpr int OBSTACLE2 = 14;
  static constexpr int BULLET_ENEMY = 15;
  static constexpr int ROCKET_ENEMY = 18;
  static constexpr int BORDER = 19;
  static constexpr int TANK = 20;
  static constexpr int TRAP = 30;
  static constexpr int STOP_KORRIN = 31;
};

}  // namespace game
