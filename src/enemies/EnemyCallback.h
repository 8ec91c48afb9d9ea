#pragma once

namespace game {

// What an enemy tells of its end.
struct EnemyCallback {
  bool isDie = false;
};

}  // namespace game
