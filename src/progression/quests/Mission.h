#pragma once

#include <array>
#include <map>

#include "core/Game.h"
#include "engine/Routine.h"

namespace game {

class GameManager;
struct MissionData;
struct MissionDataLevel;

namespace StarMission {

// The three stars of the level that is played, at its difficulty; null in the tutorial, in special
// levels and in the other modes, which have none.
MissionDataLevel* CurrentLevel();

// What one gun has done in this level.
struct Gun {
  std::map<int, int> EnemyContain;  // kills, by kind of enemy
  int TotalCombo = 0;

  void AddEnemy(int idEnemy) { ++EnemyContain[idEnemy]; }
  int GetTotalEnemy() const;
  int GetTotalEnemy(int idEnemy) const {
    return EnemyContain.contains(idEnemy) ? EnemyContain.at(idEnemy) : 0;
  }
};

// Whether the player has been told that he has a star.
enum class InforFlag { None, Waiting, Given };

// Counts what the three stars of a level ask for, and tells the player as soon as he has one.
class Mission {
 public:
  explicit Mission(GameManager& game) : game_(game) {}

  int CountCombo = 0;  // the longest
  int CountKillByGrenades = 0;
  int KillEnemyByKnife = 0;
  int CountKillEnemyTruck = 0;
  int CountUseSkills = 0;
  float TimeGamePlay = 0;      // s
  float timeDestroyCH_47 = 0;  // s of play when it fell
  bool isKnifeBoss = false;
  bool isLaserBoss = false;
  bool isRevive = false;
  bool isDontUseGrenades = true;
  bool isJetpackTouchGround = false;
  bool isDestroyCH_47 = false;
  std::array<Gun, 6> weaponsRigle;    // by main gun
  std::array<Gun, 6> weaponsSpecial;  // by special gun

  void StartCheck();
  std::array<bool, 3> Calculator() const;  // at the end of a level that was won
  void AddComboToGun();                    // to the one in hand

 private:
  Routine CheckMission();
  bool IsMet(const MissionData& mission) const;
  const Gun* GunOf(int family, int number) const;

  GameManager& game_;
  std::array<InforFlag, 3> flagsInfor_{};
};

}  // namespace StarMission
}  // namespace game
