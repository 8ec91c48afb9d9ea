/*
 * Runs a flying enemy as a state machine: it glides to a random place around the view's centre,
 * may wait there, aims, then fires bullets or a laser and moves on. ChangeState picks the next
 * state and clears changeState_; the next OnUpdate sees that and calls StartState, while later
 * frames go to UpdateState. Flight and aiming end by distance, attacks and waiting when their
 * clips complete. Flight and aim share targetMove_ and velocityMove_, so a state may use them for
 * only one of the two.
 */
#include "enemies/roster/aircraft/UAV.h"

#include "enemies/Owner.h"
#include "enemies/machinery/Battlefield.h"
#include "engine/motion/Smoothing.h"
#include "engine/physics/Physics.h"
#include "fx/FxManager.h"
#include "fx/LaserHandMade.h"
#include "gameplay/GameManager.h"
#include "weapons/projectiles/BulletEnemy.h"
#include "weapons/projectiles/BulletManager.h"

namespace game {
namespace {

using namespace battlefield;

enum Track { kBody, kFire, kAim, kHit };
constexpr Vec2 kRange{6, 2};   // units around the view's centre
constexpr float kTooNear = 2;  // units from the player
constexpr float kFarEnough = 3;
constexpr float kUpright = 0.5f;  // units to the side that it flies without leaning
constexpr float kArrived = 0.1f;
constexpr float kFlightLag = 0.5f;  // s
constexpr float kAimLag = 0.3f;
constexpr float kLaserLag = 0.5f;
constexpr int kShots = 3;  // of a volley, and two more for each step of power
constexpr int kBullet = 5;
constexpr float kBulletPace = 3;  // times its own speed
constexpr Vec2 kBulletSize{1.5f, 1.5f};
constexpr float kLaserLength = 25;   // units
constexpr float kLaserShare = 0.1f;  // of its damage, in each frame

}  // namespace

void UAV::AtCreation() {
  Machine::AtCreation();
  gun_ = {*skeletonAnimation, guntips[0], guntips[1]};
}

void UAV::Init(std::shared_ptr<EnemyDataInfo> record, std::function<void(UAV&)> dieCallback) {
  Start(std::move(record), [this, dieCallback] {
    if (dieCallback) dieCallback(*this);
  });
}

void UAV::Init(std::shared_ptr<EnemyDataInfo> record) {
  cacheEnemyData = std::move(record);
  BeginLife(cacheEnemyData->level);
  InitLaser();
  nextAttack_ = EState::Attack1;
  coolDownAttack_ = 0;
  SetMoveState();
  changeState_ = false;
}

void UAV::InitLaser() {
  laser->SetTexture(0);
  laser->SetMainTextureTilling({3, 1});
  laser->speedChangeOffset = 2;
  StopLaser();
}

void UAV::StopLaser() {
  laser->Off();
  tfLaserEff->Switch(false);
}

void UAV::ResetCoolDownAttack() {
  // A reload that is still running is left alone, so choosing a new place does not delay the next
  // attack. The timer is at or below zero when an attack is chosen and keeps falling during it, so
  // the full time starts again once the attack is over.
  if (coolDownAttack_ <= 0) coolDownAttack_ = ReloadTime();
}

void UAV::SetMoveState() {
  ResetCoolDownAttack();
  targetMove_ =
      ArenaCenter() + Vec2{RandomReal(-kRange.x, kRange.x), RandomReal(-kRange.y, kRange.y)};
  const Vec2 player = PlayerPosition();
  // A place too close to the player moves 2 to 3 units to one side of them. If that side is out of
  // range, the other is taken: with the centre at 0, the player at 5 and an offset of 2.5, 7.5
  // exceeds 6, so it flies to 2.5.
  if (Rect::Around(player, Vec2{kTooNear, kTooNear} * 2).Contains(targetMove_)) {
    const float distance = RandomReal(kTooNear, kFarEnough);
    const float aside = RandomUpTo(0, 1) == 1 ? distance : -distance;
    const bool fits = std::abs(player.x + aside - ArenaCenter().x) <= kRange.x;
    targetMove_.x = player.x + (fits ? aside : -aside);
  }
  // The cap comes last, so that keeping clear of the ground cannot lift the place above the range.
  targetMove_.y = std::min(AboveGround(targetMove_).y, ArenaCenter().y + kRange.y);
  const float way = targetMove_.x - GetPosition().x;
  state_ = std::abs(way) < kUpright ? EState::Run
           : way < 0                ? EState::Run_Left_2
                                    : EState::Run_Right_2;
}

void UAV::OnUpdate(float deltaTime) {
  if (!isInit) return;
  if (std::exchange(changeState_, true)) {
    UpdateState(deltaTime);
  } else {
    StartState();
  }
  GainPower(deltaTime);
}

void UAV::StartState() {
  // Speed left over from the last flight or aim would carry into the first smoothed frames of this
  // one.
  velocityMove_ = {};
  switch (state_) {
    case EState::Aim_sung:
      // The point is taken once, so the aim can settle and end even while the player moves on. The
      // attacks then follow the player live.
      targetMove_ = PlayerOrigin();
      tfTargetGun->SetPosition(gun_.position());
      tfLaserEff->SetPosition(gun_.position());
      tfLaserEff->Switch(nextAttack_ == EState::Attack2);
      Play(EState::Idle, kBody);
      return Play(state_, kAim);
    case EState::Attack1:
    case EState::Attack2:
      // Three at mode_ 0, five at mode_ 1. OnComplete takes one off for each play of the looped
      // clip.
      shotsLeft_ = kShots + 2 * mode_;
      return Play(state_, kFire, /*loop=*/true);
    case EState::Idle:
      return Play(state_, kBody);
    default:
      // Run borrows the Idle clip. The end of that clip does not match state_, so OnComplete
      // ignores it and only arrival ends the flight.
      return Play(state_ == EState::Run ? EState::Idle : state_, kBody, /*loop=*/true);
  }
}

void UAV::UpdateState(float deltaTime) {
  coolDownAttack_ -= deltaTime;
  switch (state_) {
    case EState::Aim_sung:
      AimAt(targetMove_, kAimLag, deltaTime);
      if (Distance(tfTargetGun->position(), targetMove_) < kArrived) ChangeState();
      return;
    case EState::Attack1:
      return AimAt(PlayerOrigin(), kAimLag, deltaTime);
    case EState::Attack2:
      AimAt(PlayerOrigin(), kLaserLag, deltaTime);
      return Burn(deltaTime);
    case EState::Idle:
      return;
    default:
      return MoveToTarget(deltaTime);
  }
}

void UAV::MoveToTarget(float deltaTime) {
  object().SetPosition(
      Smoothed(GetPosition(), targetMove_, velocityMove_, kFlightLag, kAnySpeed, deltaTime));
  if (Distance(GetPosition(), targetMove_) < kArrived) ChangeState();
}

void UAV::AimAt(Vec2 point, float lag, float deltaTime) {
  tfTargetGun->SetPosition(
      Smoothed(tfTargetGun->position(), point, velocityMove_, lag, kAnySpeed, deltaTime));
  tfLaserEff->SetPosition(gun_.position());
}

void UAV::Burn(float deltaTime) {
  const Vec2 start = gun_.position();
  laser->OnShow(deltaTime, start, start + gun_.direction() * kLaserLength);
  // The beam is drawn at full length whatever the ray meets; the ray only decides who is hurt.
  const auto hit =
      world().Get<Physics>().CastRay(start, gun_.direction(), kLaserLength, playerMask);
  if (const Ref<IHealth> health = hit ? FindOwner<IHealth>(*hit->collider) : nullptr)
    health->AddHealthPoint(-kLaserShare * cacheEnemy->Damage, EWeapon::NONE);
}

void UAV::ChangeState() {
  using enum EState;
  changeState_ = false;
  const bool isReady = coolDownAttack_ <= 0 && !IsPlayerUnseen();
  if (state_ == Aim_sung) {
    // The exchange hands out the attack that is due and stores the other one, so the two
    // alternate.
    state_ = std::exchange(nextAttack_, nextAttack_ == Attack1 ? Attack2 : Attack1);
  } else if (state_ == Attack1 || state_ == Attack2) {
    skeletonAnimation->ClearAll();
    StopLaser();
    SetMoveState();
  } else if (state_ == Idle) {
    if (!isInCamera || IsPlayerUnseen()) return SetMoveState();
    // When not ready it stays in Idle, but with changeState_ cleared the next frame plays the clip
    // again, and its end asks anew.
    if (isReady) state_ = Aim_sung;
  } else if (isReady) {
    state_ = Aim_sung;
  } else if (isInCamera) {
    state_ = Idle;
    // This takes effect when the reload is over but the player is unseen: the wait then starts
    // from the full time.
    ResetCoolDownAttack();
  } else {
    SetMoveState();
  }
}

void UAV::OnEvent(const std::string&) {
  if (state_ != EState::Attack1) return;
  const Ref<BulletEnemy> bullet = Game().bulletManager->CreateBulletEnemy(
      kBullet, gun_.direction(), gun_.position(), cacheEnemy->Damage,
      cacheEnemy->Speed * kBulletPace, 0);
  bullet->object().SetLocalScale(kBulletSize);
  bullet->SetSkipGround();
}

void UAV::OnComplete(int state) {
  // The first test drops clips of other states, such as Hit. The second drops an end that arrives
  // after ChangeState but before StartState has begun the new state.
  if (EState{state} != state_ || !changeState_) return;
  const bool isVolleyOver = state_ == EState::Attack1 && --shotsLeft_ == 0;
  if (isVolleyOver || state_ == EState::Attack2 || state_ == EState::Idle) ChangeState();
}

void UAV::Hit(float) {
  // The flinch has its own track and leaves state_ alone, so a hit does not interrupt a flight or
  // an attack.
  if (!JustDied()) return Play(EState::Hit, kHit);
  SetDie();
  state_ = EState::Die;
  if (isInCamera) Game().fxManager->ShowFxNo01(Origin(), 1);
  object().Switch(false);
  CalculatorToDie(/*isKorrinKill=*/true, /*isTrucker=*/false);
}

}  // namespace game
