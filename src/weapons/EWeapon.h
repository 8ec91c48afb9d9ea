#pragma once

#include "core/Game.h"

namespace game {

// Travels with every hit and decides how its target reacts, and what a kill counts for. The number
// tells nothing of the slot that a gun sits in.
enum class EWeapon {
  NONE = -1,
  BOMB = 2,
  KORRIN_TRACK = 3,
  HUMMER = 10,
  AXE = 11,
  SWORD = 12,
  GRENADE_M61 = 100,
  GRENADE_ICE = 101,
  GRENADE_MOLOYOV = 102,
  GRENADE_CHEMICAL = 103,
  SPREAD_GUN = 1000,
  FLAME = 1001,
  THUNDER = 1002,
  LASER = 1003,
  ROCKET = 1004,
  FC_10 = 1005,
  M4A1 = 10000,
  MACHINE = 10001,
  ICE = 10002,
  SNIPER = 10003,
  MGL140 = 10004,
  EyeBotBullet = 10005,
  CT_9 = 10006,
  DALAN = 1000000,      // rolling stone
  BAYCHONG = 1000001,   // spikes
  BAY_DAP = 1000002,    // falling block
  EXCEPTION = 9999999,  // scripted: lands even outside the view
};

}  // namespace game
