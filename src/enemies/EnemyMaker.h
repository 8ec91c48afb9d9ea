/*
 * Lets code ask for an enemy by class while knowing nothing of where the copies are kept. The
 * typed methods go to the Create template, the template goes to the virtual Create, and
 * EnemyManager implements that one. A derived class that declares its own Create hides the
 * template unless it brings it back with a using declaration.
 */
#pragma once

#include <string_view>

#include "core/Game.h"
#include "engine/Component.h"

namespace game {

// Declarations are enough for references, so including this header does not pull in the enemies'
// own headers.
class BaseEnemy;
class BeSung;
class BeSung2;
class Bee3;
class Bomber;
class BugBomb;
class ChuotRocket;
class Enemy33;
class Enemy35;
class EnemyAkm;
class EnemyDrone;
class EnemyFire;
class EnemyGrenade;
class EnemyKnife;
class EnemyMiniGun;
class EnemyMiniGun2;
class EnemyPistol;
class EnemyRiu;
class EnemyRocket;
class EnemySau;
class EnemySniper;
class EnemySungCoi;
class EnemyThuyen;
class Enemy_FlyMan;
class HelicopterAttack;
class MiniBoss5_2;
class NhenNhay;
class NhenNho;
class SpaceShip;
class Tank_1;
class Tank_2;
class Tank_3;
class UAV;
class ZombieKnife;
class ZombieRobot;

// Hands out enemies by their class: switched on, but neither started nor listed. Each waits for
// BaseEnemy::Start, or for its kind's own set-up.
class EnemyMaker {
 public:
  virtual BaseEnemy& Create(std::string_view className, Vec2 position) = 0;
  template <class T>
  T& Create(Vec2 position = {}) {
    // The reference cast throws std::bad_cast if the component made is not a T, so a name that
    // leads to the wrong class shows at once.
    return dynamic_cast<T&>(Create(TypeOf<T>().name, position));
  }

  EnemySniper& CreateSniper();
  EnemyAkm& CreateEnemyAkm();
  EnemyPistol& CreateEnemyPistol();
  EnemyGrenade& CreateEnemyGrenade();
  EnemyKnife& CreateEnemyKnife();
  EnemyFire& CreateEnemyFire();
  EnemyRocket& CreateEnemyRocket();
  EnemyMiniGun& CreateEnemyMiniGun();
  Tank_1& CreateTank_1();
  Tank_2& CreateTank2();
  Tank_3& CreateTank3();
  HelicopterAttack& CreateHelicopter();
  Bomber& CreateAirplane();
  Enemy33& CreateEnemy330();
  Enemy35& CreateEnemy350();
  EnemySungCoi& CreateEnemySungCoi();
  EnemyDrone& CreateEnemyDrone();
  BugBomb& CreateBugBomb();
  ChuotRocket& CreateRocketMouse();
  EnemyThuyen& CreateThuyen();
  UAV& CreateUAV();
  Bee3& CreateBee3();
  NhenNhay& CreateNhenNhay();
  EnemySau& CreateSau();
  SpaceShip& CreateSpaceShip();
  MiniBoss5_2& CreateMiniShip();
  NhenNho& CreateMiniSpider();
  Enemy_FlyMan& CreateEnemyFlyMan();
  BeSung& CreateEnemyBeSung();
  BeSung2& CreateBeSung2();
  EnemyRiu& CreateEnemyRiu();
  EnemyMiniGun2& CreateEnemyMiniGun2();
  ZombieKnife& CreateZombieKnife();
  ZombieRobot& CreateZombieRobot();

 protected:
  // Protected and not virtual: outside code cannot delete an enemy maker through this type.
  ~EnemyMaker() = default;
};

}  // namespace game
