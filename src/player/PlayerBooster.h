#pragma once

#include <cstdint>

#include "core/Game.h"

namespace game {

enum class EBooster : std::int32_t;

// What the boosters chosen for this level do.
class PlayerBooster {
 public:
  bool IsCritical = false;   // more critical hits
  bool IsArmor = false;      // less damage
  bool IsMagnet = false;     // coins fly to the soldier
  float skillBooster = 0;    // part cut from the skill's cooldown
  float DamagedBooster = 0;  // part added to the main gun's damage
  float speedBooster = 1;    // factor

  // Uses up the chosen boosters.
  void LoadProfile();

 private:
  void Apply(EBooster booster);
  void LoadMedkits();
};

}  // namespace game
