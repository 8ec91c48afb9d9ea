#pragma once

namespace game {

// Kinds of enemies, as spawn records, quests and missions number them.
enum class ETypeEnemy {
  SNIPER = 0,
  TANKER = 1,  // the rifle soldier
  GRENADES = 2,
  FIRE = 3,
  ROCKET = 4,
  PISTOL = 5,
  MINI_GUN = 6,
  KNIFE = 7,
  ENEMY_SUNG_COI = 8,
  ENEMY_DRONE = 9,
  BUG_BOMB = 10,
  ROCKET_MOUSE = 11,
  THUYEN_1 = 12,
  THUYEN_2 = 13,
  NHEN_NHAY = 14,
  SAU = 15,
  MINI_SPIDER = 16,
  ENEMY_FLYMAN = 17,
  ENEMY_RIU = 18,
  MINI_GUN_2 = 19,
  TANK_1 = 20,
  TANK_2 = 21,
  TANK_3 = 22,
  ENEMY_TRACK = 23,
  ENEMY_BESUNG = 24,
  ENEMY_BESUNG_2 = 25,
  ZOMBIE_KNIFE = 50,
  ZOMBIE_ROBOT = 51,
  HELICOPTER = 100,
  AIRPLANE_BOMB = 101,
  BEE = 102,
  UAV = 103,
  SPACE_SHIP = 104,
  MINI_SHIP = 105,
  ENEMY_330 = 330,
  ENEMY_350 = 350,
  ROCKET_JETPACK = 10000,  // only a warning, on the stage where soldiers fly
  USUNG = 100000,          // from here on parts of a level, which are never spawned
  GATE = 200001,
  MAY_BAY_DECORATE = 200002,
  THUNGXANG_DECORATE = 200003,
};

}  // namespace game
