#pragma once

#include <array>
#include <map>

#include "core/Game.h"

namespace game {

class GameManager;

namespace StarMission {

// What one gun has done in this level.
struct Gun {
  std::map<int, int> EnemyContain;  // kills, by kind of enemy
  int TotalCombo = 0;

  void AddEnemy(int idEnemy) { ++EnemyContain[idEnemy]; }
};

// Counts what the three stars of a level ask for, and tells the player as soon as he has one.
class Mission {
 public:
  explicit Mission(GameManager& game);

  int CountCombo = 0;  // the longest
  int CountKillByGrenades = 0;
  int KillEnemyByKnife = 0;
  int CountKillEnemyTruck = 0;
  int CountUseSkills = 0;
  float TimeGamePlay = 0;  // s
  bool isKnifeBoss = false;
  bool isLaserBoss = false;
  bool isRevive = false;
  bool isDontUseGrenades = true;
  bool isJetpackTouchGround = false;
  bool isDestroyCH_47 = false;
  std::array<Gun, 6> weaponsRigle;    // by main gun
  std::array<Gun, 6> weaponsSpecial;  // by special gun

  void StartCheck();
  std::array<bool, 3> Calculator();  // at the end of a level that was won
  void AddComboToGun();              // to the one in hand
};

}  // namespace StarMission
}  // namespace game
