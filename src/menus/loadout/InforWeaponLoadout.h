#pragma once

#include <string>
#include <vector>

#include "core/Game.h"
#include "engine/draw/Painter.h"

namespace game {

// What the loadout shows of one thing that can be taken along.
struct InforWeaponLoadout {
  int id = 0;  // within its kind
  std::string nameWeapon;
  int power = 0;
  int rankBase = 0;
  int rankUpped = 0;
  Asset<Sprite> spriteWeapon;
  bool isUnlock = true;
  int amountCurrent = 0;
  int cost = 0;  // gold, for one

  // As the player has them now
  static std::vector<InforWeaponLoadout> MainGuns();
  static std::vector<InforWeaponLoadout> SpecialGuns();
  static std::vector<InforWeaponLoadout> Melee();
  static std::vector<InforWeaponLoadout> Grenades();
  static InforWeaponLoadout Medkit();
};

}  // namespace game
