/*
 * Gives each enemy class a creation method of its own, so that a caller can ask for one without
 * spelling out the template. Each method calls the Create template, which passes the class name to
 * the virtual Create and casts the result to the class asked for. The full headers are included
 * here because the cast needs complete types, while EnemyMaker.h only declares the classes. No
 * position is passed, so the enemy is made at the default Vec2 and the caller has to place it.
 */
#include "enemies/EnemyMaker.h"

#include "bosses/ufo/MiniBoss5_2.h"
#include "enemies/roster/aircraft/Bee3.h"
#include "enemies/roster/aircraft/Bomber.h"
#include "enemies/roster/aircraft/HelicopterAttack.h"
#include "enemies/roster/aircraft/SpaceShip.h"
#include "enemies/roster/aircraft/UAV.h"
#include "enemies/roster/creatures/BugBomb.h"
#include "enemies/roster/creatures/ChuotRocket.h"
#include "enemies/roster/creatures/EnemySau.h"
#include "enemies/roster/creatures/NhenNhay.h"
#include "enemies/roster/creatures/NhenNho.h"
#include "enemies/roster/infantry/Enemy33.h"
#include "enemies/roster/infantry/Enemy35.h"
#include "enemies/roster/infantry/EnemyAkm.h"
#include "enemies/roster/infantry/EnemyDrone.h"
#include "enemies/roster/infantry/EnemyFire.h"
#include "enemies/roster/infantry/EnemyGrenade.h"
#include "enemies/roster/infantry/EnemyKnife.h"
#include "enemies/roster/infantry/EnemyMiniGun.h"
#include "enemies/roster/infantry/EnemyMiniGun2.h"
#include "enemies/roster/infantry/EnemyPistol.h"
#include "enemies/roster/infantry/EnemyRiu.h"
#include "enemies/roster/infantry/EnemyRocket.h"
#include "enemies/roster/infantry/EnemySniper.h"
#include "enemies/roster/infantry/EnemySungCoi.h"
#include "enemies/roster/infantry/Enemy_FlyMan.h"
#include "enemies/roster/infantry/ZombieKnife.h"
#include "enemies/roster/infantry/ZombieRobot.h"
#include "enemies/roster/vehicles/BeSung.h"
#include "enemies/roster/vehicles/BeSung2.h"
#include "enemies/roster/vehicles/EnemyThuyen.h"
#include "enemies/roster/vehicles/Tank_1.h"
#include "enemies/roster/vehicles/Tank_2.h"
#include "enemies/roster/vehicles/Tank_3.h"

namespace game {

// The caller gets a reference and not ownership, here and in the methods below. There is no absent
// result to test for: a component of the wrong class makes the cast throw.
EnemySniper& EnemyMaker::CreateSniper() { return Create<EnemySniper>(); }
EnemyAkm& EnemyMaker::CreateEnemyAkm() { return Create<EnemyAkm>(); }
EnemyPistol& EnemyMaker::CreateEnemyPistol() { return Create<EnemyPistol>(); }
EnemyGrenade& EnemyMaker::CreateEnemyGrenade() { return Create<EnemyGrenade>(); }
EnemyKnife& EnemyMaker::CreateEnemyKnife() { return Create<EnemyKnife>(); }
EnemyFire& EnemyMaker::CreateEnemyFire() { return Create<EnemyFire>(); }
EnemyRocket& EnemyMaker::CreateEnemyRocket() { return Create<EnemyRocket>(); }
EnemyMiniGun& EnemyMaker::CreateEnemyMiniGun() { return Create<EnemyMiniGun>(); }
Tank_1& EnemyMaker::CreateTank_1() { return Create<Tank_1>(); }
Tank_2& EnemyMaker::CreateTank2() { return Create<Tank_2>(); }
Tank_3& EnemyMaker::CreateTank3() { return Create<Tank_3>(); }
HelicopterAttack& EnemyMaker::CreateHelicopter() { return Create<HelicopterAttack>(); }
// Bomber is an Unlisted kind, but that account is applied in EnemyManager::CreateNewEnemy and
// plays no part on this way.
Bomber& EnemyMaker::CreateAirplane() { return Create<Bomber>(); }
Enemy33& EnemyMaker::CreateEnemy330() { return Create<Enemy33>(); }
Enemy35& EnemyMaker::CreateEnemy350() { return Create<Enemy35>(); }
EnemySungCoi& EnemyMaker::CreateEnemySungCoi() { return Create<EnemySungCoi>(); }
EnemyDrone& EnemyMaker::CreateEnemyDrone() { return Create<EnemyDrone>(); }
// BugBomb and ChuotRocket are AtOnce kinds, yet made this way they are not counted on appearing,
// because Enlist is not called.
BugBomb& EnemyMaker::CreateBugBomb() { return Create<BugBomb>(); }
ChuotRocket& EnemyMaker::CreateRocketMouse() { return Create<ChuotRocket>(); }
EnemyThuyen& EnemyMaker::CreateThuyen() { return Create<EnemyThuyen>(); }
UAV& EnemyMaker::CreateUAV() { return Create<UAV>(); }
Bee3& EnemyMaker::CreateBee3() { return Create<Bee3>(); }
NhenNhay& EnemyMaker::CreateNhenNhay() { return Create<NhenNhay>(); }
EnemySau& EnemyMaker::CreateSau() { return Create<EnemySau>(); }
SpaceShip& EnemyMaker::CreateSpaceShip() { return Create<SpaceShip>(); }
// The class comes from the bosses' folder, but it needs a row in kKinds like the others, since the
// lookup goes by class name.
MiniBoss5_2& EnemyMaker::CreateMiniShip() { return Create<MiniBoss5_2>(); }
// EnemyManager has an overload with damage, hp, speed and position that calls this one, then sets
// up and lists the spider.
NhenNho& EnemyMaker::CreateMiniSpider() { return Create<NhenNho>(); }
Enemy_FlyMan& EnemyMaker::CreateEnemyFlyMan() { return Create<Enemy_FlyMan>(); }
BeSung& EnemyMaker::CreateEnemyBeSung() { return Create<BeSung>(); }
// Shares the group Group_EnemyBeSung with BeSung, but is a kind of its own, with its own template.
BeSung2& EnemyMaker::CreateBeSung2() { return Create<BeSung2>(); }
EnemyRiu& EnemyMaker::CreateEnemyRiu() { return Create<EnemyRiu>(); }
EnemyMiniGun2& EnemyMaker::CreateEnemyMiniGun2() { return Create<EnemyMiniGun2>(); }
ZombieKnife& EnemyMaker::CreateZombieKnife() { return Create<ZombieKnife>(); }
ZombieRobot& EnemyMaker::CreateZombieRobot() { return Create<ZombieRobot>(); }

}  // namespace game
