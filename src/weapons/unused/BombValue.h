/*
 * Bundles three whole-number bomb settings with their default values.
 */
#pragma once

namespace game {

struct BombValue {
  int range = 10;
  int force = 250;
  int damage = 5;
};

}  // namespace game
