#pragma once

#include <array>
#include <optional>
#include <span>
#include <string_view>

#include "bosses/EBoss.h"

namespace game {

// One state of a boss. Its number is its place in the boss's table, and that of its clip in the
// skeleton's order.
struct BossState {
  enum Role {
    kMove,    // the fight passes through it
    kAttack,  // and what it sends out hurts
    kAside,   // not a step of the fight: the flinch, the death, or one that is never entered
  };
  enum Playing { kOnce, kLoops };

  std::string_view clip;
  Role role = kMove;
  Playing playing = kOnce;
  std::array<std::string_view, 4> events = {};  // that the code waits for in this clip
};

// A beaten boss, as daily quests count it.
struct BossQuest {
  int map;
  int id;
};

// Where a boss departs from what most of them do.
struct BossSettings {
  enum InPreview { kFrozen, kAnimates, kActs };  // while the camera shows it to the player
  enum Drop { kNoDrop, kAtBoss, kAtCamera };     // of special guns, in boss mode
  enum Unlock { kNever, kInCampaign, kInEveryMode };
  // Factors on its stat row in a match; one that is absent is the mode's own.
  struct Factors {
    std::optional<float> health;
    std::optional<float> damage;
  };

  std::span<const BossState> states;
  std::string_view flinch;  // clip that a hit plays over the others; none if empty

  int row = 0;  // of the table of stats that its template names
  Factors inPvp{5, 5};
  Factors inCoOp;

  float volume = 1;  // of the sounds of its states
  InPreview inPreview = kFrozen;
  bool centresView = true;  // else the camera goes on looking ahead of the player
  Drop drop = kAtBoss;
  Unlock unlock = kInCampaign;
  std::optional<EBoss> unlocks;  // another card of boss mode than its own
  bool opensBossMode = false;    // it is the first that a player beats
  BossQuest quest{};
  // Templates that it first needs in the middle of the fight, with art that nothing else brings.
  std::array<std::string_view, 2> brings = {};
};

}  // namespace game
