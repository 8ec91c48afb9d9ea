/*
 * Drives a flying ship by a state machine that warps in, attacks, runs or rests, and warps in
 * again when it is out of view. OnUpdate calls StartState on the first step of a state and
 * UpdateState on the later ones; ChangeState picks the successor through NextState. Clips steer it
 * too: OnEvent fires the weapons, and OnComplete ends the states or phases that last as long as
 * their clip. The states share targetPos_, targetLock_, veloMove_ and time_, so a state must set
 * those it needs when it starts. Death leaves the machine, and the Crash routine takes over the
 * movement.
 */
#include "enemies/roster/aircraft/SpaceShip.h"

#include "enemies/LineBloodEnemy.h"
#include "enemies/boxes/AttackBox.h"
#include "enemies/machinery/Battlefield.h"
#include "engine/motion/Smoothing.h"
#include "engine/physics/CharacterController.h"
#include "engine/physics/Collider.h"
#include "fx/FxManager.h"
#include "gameplay/GameManager.h"
#include "level/InLevel.h"
#include "player/PlayerMain.h"
#include "weapons/projectiles/BombManager.h"
#include "weapons/projectiles/BulletEnemy.h"
#include "weapons/projectiles/BulletManager.h"

namespace game {
namespace {

using namespace battlefield;

enum Track { kBody, kFire, kAim, kHit };

// Indexed by isMiniBoss_: the first entry is the ordinary ship at 0.6 of full size, the second the
// mini-boss.
constexpr struct {
  float scale;
  float aimBehind, aimAhead;  // units beside its middle at which the player's side also aims
} kSizes[] = {{0.6f, 0.5f, 0.5f}, {1, 0.8f, 1}};

constexpr float kInset = 2;       // units from the edge of the view, where it warps in
constexpr float kHighest = 2.5f;  // units from the view's centre
constexpr float kLowest = -2;
constexpr float kCrashDepth = -3;
constexpr float kLookDown = 10;  // units
constexpr float kArrived = 0.1f;
constexpr float kBarHeight = 0.5f;
constexpr float kWarpTime = 0.2f;   // s
constexpr float kFirstRest = 0.5f;  // s
constexpr float kAimLag = 0.3f;
constexpr float kFiringLag = 0.2f;
constexpr float kDiveLag = 0.5f;
constexpr float kRunLag = 1;
constexpr float kFuse = 1;
constexpr float kPace = 2;       // of bullets and of the mine run, times its speed
constexpr float kFallSpeed = 2;  // units/s
constexpr int kBullet = 8;
constexpr float kLaserFactor = 1.5f;  // of its damage
constexpr float kBlastFactor = 1.2f;

}  // namespace

void SpaceShip::AtCreation() {
  Machine::AtCreation();
  Skeleton& skeleton = *skeletonAnimation;
  gun_ = {skeleton, boneGun0, boneGun1};
  origin_ = skeleton.FindBone(boneOrigin);
  gunDirector_ = skeleton.FindBone(boneGunDirector);
  laser_ = skeleton.FindBone(boneBulletLaser);
  flash_ = skeleton.FindBone(boneBulletFlash);
  fire_ = skeleton.FindBone("target-tay-o");
  blood_ = skeleton.FindBone(boneBlood);
}

void SpaceShip::Init(std::function<void(SpaceShip&)> callbackDie, bool isMiniBoss) {
  Start(cacheEnemyData, [this, callbackDie] {
    if (callbackDie) callbackDie(*this);
  });
  // The Init that takes a record sets the ordinary size, so the size asked for has to be set after
  // it.
  SetSize(isMiniBoss);
}

void SpaceShip::Init(std::shared_ptr<EnemyDataInfo> record) {
  cacheEnemyData = std::move(record);
  BeginLife(cacheEnemyData->level);
  SetSize(/*isMiniBoss=*/false);
  Disarm();
  tfFxFire->Switch(false);
  Face(ArenaCenter().x);
  timeReloadAttack_ = kFirstRest;
  countBullet_ = 0;
  // NextAttack follows Attack_Flash with Aim_MachineGun, so each life opens with the machine gun.
  oldAttack_ = EState::Attack_Flash;
  state_ = EState::Start_1;
  changeState_ = false;
}

void SpaceShip::SetSize(bool isMiniBoss) {
  isMiniBoss_ = isMiniBoss;
  skeletonAnimation->object().SetLocalScale(Vec2{1, 1} * kSizes[isMiniBoss].scale);
}

void SpaceShip::Disarm() {
  laserOmen->Switch(false);
  attackLaser->Deactive();
  attackFlash->Deactive();
}

void SpaceShip::OnUpdate(float deltaTime) {
  if (!isInit) return;
  GainPower(deltaTime);
  UpdateOriginAndBox();
  // The flag is raised before the call, so that a ChangeState from within UpdateState can lower it
  // again and the new state starts on the next step.
  if (std::exchange(changeState_, true)) {
    UpdateState(deltaTime);
  } else {
    StartState();
  }
}

void SpaceShip::UpdateOriginAndBox() {
  const Vec2 middle = origin_.position();
  tfTarget.at(0)->SetPosition(middle);
  tfTarget.at(1)->SetPosition(middle - Vec2{kSizes[isMiniBoss_].aimBehind, 0});
  tfTarget.at(2)->SetPosition(middle + Vec2{kSizes[isMiniBoss_].aimAhead, 0});
  // The hull moves with the animation apart from the object, so the box has to follow its bone.
  bodyCollider2D.As<BoxCollider>()->offset = origin_.fromObject();
  if (attackFlash->isAttack) attackFlash->object().SetPosition(flash_.position());
  lineBloodEnemy->object().SetPosition(blood_.position() + Vec2{0, kBarHeight});
}

void SpaceShip::StartState() {
  using enum EState;
  // MoveTo and AimAt both keep their speed in veloMove_; left over from the last state, it would
  // throw off the first movement of this one.
  veloMove_ = {};
  // This range relies on the order of EState, where the four attacks stand together.
  // Aim_MachineGun lies before it, so aiming does not yet count as an attack.
  if (state_ >= Attack_Laser && state_ <= Attack_Bomb) oldAttack_ = state_;
  switch (state_) {
    case Start_1:
      GetStartPos();
      time_ = kWarpTime;
      return Play(state_, kBody);
    case Start_2:
      object().SetPosition(targetPos_);
      Face(ArenaCenter().x);
      return Play(state_, kBody);
    case Aim_MachineGun:
      return StartAiming();
    case Attack_MachineGun:
      return Play(state_, kFire);
    case Attack_Laser:
    case Attack_Flash:
      return StartDive();
    case Attack_Bomb:
      Face(ArenaCenter().x);
      time_ = 0;
      return Play(state_, kFire);
    case Idle:
      Face(ArenaCenter().x);
      return Play(state_, kBody, /*loop=*/true);
    case Run:
      return StartRun();
    default:
      return;
  }
}

void SpaceShip::UpdateState(float deltaTime) {
  using enum EState;
  switch (state_) {
    case Start_1:
      if ((time_ -= deltaTime) < 0) ChangeState();
      return;
    case Aim_MachineGun:
      if (AimAt(targetLock_, kAimLag, deltaTime)) ChangeState();
      return;
    case Attack_MachineGun:
      AimAt(PlayerOrigin(), kFiringLag, deltaTime);
      return;
    case Attack_Laser:
    case Attack_Flash:
      return GoOnDiving(deltaTime);
    case Attack_Bomb:
      return LayMines(deltaTime);
    case Idle:
      return Rest(deltaTime);
    case Run:
      if (MoveTo(targetLock_, kRunLag, deltaTime)) ChangeState();
      return;
    default:
      return;
  }
}

void SpaceShip::ChangeState() {
  // The state after the warp may play nothing on the body track, as aiming and the dives do, so
  // the idle loop is started here to run beneath them.
  if (state_ == EState::Start_2) Play(EState::Idle, kBody, /*loop=*/true);
  state_ = NextState();
  changeState_ = false;
}

SpaceShip::EState SpaceShip::NextState() {
  using enum EState;
  if (state_ == Start_1) return Start_2;
  if (!isInCamera) return Start_1;
  if (state_ == Aim_MachineGun) return Attack_MachineGun;
  // oldAttack_ equals state_ only just after an attack. Coming from the warp, a rest or a run, it
  // goes straight to the next weapon.
  if (state_ != oldAttack_) return NextAttack();
  // With mode_ 1, a draw of 0 attacks again at once, 1 to 3 makes it run and 4 makes it rest. A
  // higher mode_ turns runs into attacks.
  const int draw = RandomUpTo(0, 4);
  return draw < mode_ ? NextAttack() : draw < 4 ? Run : Idle;
}

SpaceShip::EState SpaceShip::NextAttack() const {
  using enum EState;
  if (oldAttack_ == Attack_MachineGun) return Attack_Laser;
  if (oldAttack_ == Attack_Laser) return Attack_Bomb;
  return oldAttack_ == Attack_Bomb ? Attack_Flash : Aim_MachineGun;
}

void SpaceShip::GetStartPos() {
  // It comes back at the edge nearer to where it is: with the centre at 0 and half the view 9
  // wide, a ship at 12 reappears at 7.
  const float side = GetPosition().x <= ArenaCenter().x ? -1 : 1;
  targetPos_ = ArenaCenter() + Vec2{side * (HalfArena().x - kInset), RandomReal(0, kHighest)};
}

void SpaceShip::StartRun() {
  // The run leads to the other half of the view, at least 1 unit past the centre.
  const float side = GetPosition().x <= ArenaCenter().x ? 1 : -1;
  targetLock_ = ArenaCenter() + Vec2{side * RandomReal(1, HalfArena().x), RandomReal(0, kHighest)};
  Face(targetLock_.x);
}

bool SpaceShip::MoveTo(Vec2 point, float lag, float deltaTime) {
  object().SetPosition(Smoothed(GetPosition(), point, veloMove_, lag, kAnySpeed, deltaTime));
  return Distance(GetPosition(), point) < kArrived;
}

void SpaceShip::StartAiming() {
  Face(PlayerPosition().x);
  // The aim starts at the muzzle and glides from there to where the player stood at this moment.
  // Only while firing does it follow him.
  targetPos_ = gun_.position();
  targetLock_ = PlayerOrigin();
  gunDirector_.SetLocalPosition(SeenBy(*skeletonAnimation, targetPos_));
  Play(state_, kAim);
}

bool SpaceShip::AimAt(Vec2 point, float lag, float deltaTime) {
  targetPos_ = Smoothed(targetPos_, point, veloMove_, lag, kAnySpeed, deltaTime);
  gunDirector_.SetLocalPosition(SeenBy(*skeletonAnimation, targetPos_));
  return Distance(targetPos_, point) < kArrived;
}

void SpaceShip::StartDive() {
  dive_ = Dive::Down;
  oldPosY_ = GetPosition().y;
  targetLock_ = PlayerPosition();
  // A player in the air gives no ground height, so the ground below the ship is taken, or his own
  // height if none is found within reach.
  if (!LocalSoldier()._controller->isGrounded())
    targetLock_ = GroundBelow(GetPosition(), kLookDown, maskGround).value_or(targetLock_);
  // However deep the ground lies, the dive stops 2 units below the view's centre.
  targetLock_.y = std::max(targetLock_.y, ArenaCenter().y + kLowest);
  Face(targetLock_.x);
}

void SpaceShip::GoOnDiving(float deltaTime) {
  // It hangs still while the clip plays; OnComplete sets Dive::Up, and only then does it climb
  // back to oldPosY_.
  if (dive_ == Dive::Firing) return;
  const float height = dive_ == Dive::Down ? targetLock_.y : oldPosY_;
  if (!MoveTo({GetPosition().x, height}, kDiveLag, deltaTime)) return;
  if (dive_ == Dive::Up) return ChangeState();
  dive_ = Dive::Firing;
  veloMove_ = {};
  Face(PlayerPosition().x);
  laserOmen->Switch(state_ == EState::Attack_Laser);
  Play(state_, kFire);
}

void SpaceShip::LayMines(float deltaTime) {
  if (!isInCamera) {
    // OnComplete replays the bombing clip for as long as the state lasts, so the run has to clear
    // it. Being out of view, NextState then chooses Start_1.
    skeletonAnimation->ClearAll();
    return ChangeState();
  }
  const float step = kPace * cacheEnemy->Speed * deltaTime;
  object().SetPosition(GetPosition() + Vec2{skeletonAnimation->flipX ? -step : step, 0});
  if ((time_ -= deltaTime) > 0) return;
  // Mines come faster as mode_ grows: from 0.5 s, mode_ 1 gives 0.33 s and mode_ 2 gives 0.17 s.
  // StartState sets time_ to 0, so the first falls on the first step of the run.
  time_ = timeReloadBomb * (1 - mode_ / 3.0f);
  Game().bombManager->CreateBombCicle1(std::nearbyint(cacheEnemy->Damage * kBlastFactor), kFuse,
                                       GetPosition(), kSizes[isMiniBoss_].scale);
}

void SpaceShip::Rest(float deltaTime) {
  timeReloadAttack_ -= deltaTime;
  // A ship that has drifted out of view cuts its rest short, so that it can warp back in.
  if (timeReloadAttack_ > 0 && isInCamera) return;
  timeReloadAttack_ = ReloadTime();
  ChangeState();
}

void SpaceShip::OnEvent(const std::string& name) {
  const float damage = cacheEnemy->Damage;
  if (name == "attack-1") {
    Game().bulletManager->CreateBulletEnemy(kBullet, gun_.direction(), gun_.position(), damage,
                                            kPace * cacheEnemy->Speed, 0);
  } else if (name == "attack-one") {
    attackLaser->object().SetPosition(laser_.position());
    attackLaser->object().SetRotation(skeletonAnimation->flipX ? 180 : 0);
    attackLaser->Active(std::nearbyint(damage * kLaserFactor), /*oneHit=*/true);
  } else if (name == "attack-off") {
    attackLaser->Deactive();
  } else if (name == "attack-2") {
    attackFlash->object().SetPosition(flash_.position());
    attackFlash->Active(std::nearbyint(damage * kBlastFactor), /*oneHit=*/true);
  }
}

void SpaceShip::OnComplete(int state) {
  using enum EState;
  // Clips on other tracks end too, such as that of a hit, and must not push the current state on.
  if (EState{state} != state_) return;
  switch (state_) {
    case Attack_MachineGun:
      // StartState played the clip once already, so with mode_ 1 it runs 4 times in all: three
      // replays, then the change.
      if (++countBullet_ < 2 * (mode_ + 1)) return Play(state_, kFire);
      countBullet_ = 0;
      skeletonAnimation->Clear(kAim, kFiringLag);
      return ChangeState();
    case Attack_Flash:
    case Attack_Laser:
      Disarm();
      // GoOnDiving does the climb and changes the state when it is over.
      dive_ = Dive::Up;
      return;
    case Attack_Bomb:
      return Play(state_, kFire);
    case Start_2:
      return ChangeState();
    default:
      return;
  }
}

void SpaceShip::Hit(float) {
  if (JustDied()) {
    Die();
  } else {
    // The hit has its own track, so it does not break off the attack or aim clips.
    Play(EState::Hit, kHit);
  }
}

void SpaceShip::Die() {
  SetDie();
  SetListed(*this, false);
  // Death may come in mid-attack, when the laser, its omen or the lightning is still on.
  Disarm();
  bodyCollider2D->Switch(false);
  CalculatorToDie(/*isKorrinKill=*/true, /*isTrucker=*/false);
  state_ = EState::Die;
  // Clearing has to come before Play, or it would wipe out the death clip as well.
  skeletonAnimation->ClearAll();
  Play(state_, kBody);
  tfFxFire->Switch(true);
  StartRoutine(Crash());
}

// Also once the level is won.
Routine SpaceShip::Crash() {
  // Starting 4 units above the centre, it falls 7 units to the crash depth in 3.5 s. The fire is
  // moved along by hand on each frame.
  while (GetPosition().y >= ArenaCenter().y + kCrashDepth) {
    object().SetPosition(GetPosition() - Vec2{0, kFallSpeed * FrameTime()});
    tfFxFire->SetPosition(fire_.position());
    co_await NextFrame();
  }
  Game().fxManager->ShowFxNoSpine01(0, Origin(), {1, 1});
  object().Switch(false);
}

void SpaceShip::WhenSwitchedOff() {
  // The ship can be switched off in the middle of an attack, so its weapons are turned off with
  // it.
  if (!world().isClosing()) Disarm();
  Machine::WhenSwitchedOff();
}

}  // namespace game
