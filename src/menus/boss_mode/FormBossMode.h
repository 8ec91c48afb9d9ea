#pragma once

namespace game {

// Where the player chooses a boss.
struct FormBossMode {
  static inline bool isRestartBoss = false;  // it opens at the boss that was fought
  static inline bool isNextBoss = false;     // it opens at the boss after the last one
};

}  // namespace game
