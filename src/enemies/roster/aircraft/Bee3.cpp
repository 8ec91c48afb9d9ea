/*
 * Runs a flying enemy as a state machine: it flies to a random point, aims or rests, and after
 * aiming it fires. ChangeState only picks the next state and clears changeState_; the following
 * OnUpdate starts it. OnUpdate ends flight and aim on arrival, while OnComplete ends rest, attack
 * and death with their clips. Bullets come from the skeleton's "shot" event. Flight and aim share
 * targetPos_ and veloMoveTarget_, in world coordinates for the one and in the skeleton's for the
 * other.
 */
#include "enemies/roster/aircraft/Bee3.h"

#include "enemies/machinery/Battlefield.h"
#include "engine/motion/Smoothing.h"
#include "engine/physics/Collider.h"
#include "fx/AudioController.h"
#include "fx/FxManager.h"
#include "gameplay/GameManager.h"
#include "weapons/projectiles/BulletEnemy.h"
#include "weapons/projectiles/BulletManager.h"

namespace game {
namespace {

using namespace battlefield;

enum Track { kBody, kFire, kAim, kHit };
constexpr Rect kSky{{-6, 1}, {6, 2.5f}};  // where it flies, from the view's centre
constexpr float kFirstNearest = 1;        // units to the side that it comes from
constexpr float kFirstFarthest = 5;
constexpr float kCeiling = 1;     // units below the top of the view, where a climb ends
constexpr float kPerch = 1.5f;    // so high it may rest twice
constexpr float kArrived = 0.1f;  // units
constexpr float kFlightLag = 1;   // s
constexpr float kAimLag = 0.3f;
constexpr float kSweepTime = 1;  // s in which the sting swings back while it fires
constexpr float kStopTime = 0.2f;
constexpr float kUnseenTime = 2;
constexpr int kBullet = 0;
constexpr float kBulletPace = 2;  // times its own speed
constexpr float kVolume = 0.3f;
constexpr int kWreckEffect = 1;

float TopOfView() { return ArenaCenter().y + HalfArena().y; }

}  // namespace

void Bee3::AtCreation() {
  Machine::AtCreation();
  sting_ = {*skeletonAnimation, gunTip1, gunTip2};
  aimBone_ = skeletonAnimation->FindBone(targetBone);
}

void Bee3::Init(std::function<void(Bee3&)> dieCallback) {
  // Without a record of its own it starts from a default one, since Init reads the level from it.
  Start(cacheEnemyData ? cacheEnemyData : std::make_shared<EnemyDataInfo>(), [this, dieCallback] {
    if (dieCallback) dieCallback(*this);
  });
}

void Bee3::Init(std::shared_ptr<EnemyDataInfo> record) {
  cacheEnemyData = std::move(record);
  BeginLife(cacheEnemyData->level);
  state_ = EState::Walk;
  changeState_ = false;
  begin_ = true;
  countFire_ = 0;
  coolDownAttack_ = 0;
  coolDownHide_ = kUnseenTime;
}

void Bee3::OnUpdate(float deltaTime) {
  if (!isInit || state_ == EState::Die) return;
  hasShow |= isInCamera;
  // Counts only after it has been seen once, so it may fly in from outside. Time out of view adds
  // up: 1.5 s now and 0.5 s later end it, as coming back refills nothing.
  if (hasShow && !isInCamera) coolDownHide_ -= deltaTime;
  if (coolDownHide_ <= 0) return Die(/*isKorrin=*/false);
  coolDownAttack_ -= deltaTime;
  // The first update of a state only starts it; moving or aiming begins with the next one.
  if (!std::exchange(changeState_, true)) return StartState();
  if (state_ == EState::Walk) return Fly(deltaTime);
  if (state_ == EState::Aim) Aim(deltaTime);
}

void Bee3::StartState() {
  // Drops the speed left from the last smoothing, or an aim would begin with the momentum of the
  // flight.
  veloMoveTarget_ = {};
  if (state_ == EState::Walk) return StartFlight();
  if (state_ == EState::Attack) {
    skeletonAnimation->Clear(kAim, kSweepTime);
    return Play(state_, kFire, /*loop=*/true);
  }
  Face(PlayerPosition().x);
  if (state_ == EState::Aim) {
    StartAiming();
  } else {
    Play(state_, kBody);
  }
}

void Bee3::StartFlight() {
  const float side = GetPosition().x >= ArenaCenter().x ? 1 : -1;
  // The first flight stays on the side it comes from: with the centre at x 10 and the bee at 14,
  // it heads for 11 to 15. Later ones use the whole width of kSky.
  const float x = std::exchange(begin_, false) ? side * RandomReal(kFirstNearest, kFirstFarthest)
                                               : RandomReal(kSky.min.x, kSky.max.x);
  targetPos_ = ArenaCenter() + Vec2{x, RandomReal(kSky.min.y, kSky.max.y)};
  Face(targetPos_.x);
  Play(EState::Walk, kBody, /*loop=*/true);
}

void Bee3::Fly(float deltaTime) {
  const Vec2 place =
      Smoothed(GetPosition(), targetPos_, veloMoveTarget_, kFlightLag, kAnySpeed, deltaTime);
  object().SetPosition(place);
  // Ends a climb whose target lies too near the top. With the top 3 units above the centre and a
  // target at 2.5, it stops at 2.
  const bool isTooHigh = isInCamera && place.y >= TopOfView() - kCeiling && place.y <= targetPos_.y;
  if (isTooHigh || Distance(place, targetPos_) < kArrived) ChangeState();
}

void Bee3::StartAiming() {
  const Vec2 muzzle = SeenBy(*skeletonAnimation, sting_.position());
  targetPos_ = SeenBy(*skeletonAnimation, PlayerOrigin());
  // The sting never aims above its own muzzle; a higher player is aimed at as if level with it.
  targetPos_.y = std::min(targetPos_.y, muzzle.y);
  // The aim starts at the muzzle and swings out to the target from there.
  aimBone_.SetLocalPosition(muzzle);
  Play(EState::Aim, kAim);
}

void Bee3::Aim(float deltaTime) {
  const Vec2 aim = Smoothed(aimBone_.localPosition(), targetPos_, veloMoveTarget_, kAimLag,
                            kAnySpeed, deltaTime);
  const bool isLocked = Distance(aim, targetPos_) < kArrived;
  aimBone_.SetLocalPosition(isLocked ? targetPos_ : aim);
  if (isLocked) ChangeState();
}

void Bee3::ChangeState() {
  state_ = NextState();
  changeState_ = false;
}

Bee3::EState Bee3::NextState() const {
  using enum EState;
  const EState ready = coolDownAttack_ <= 0 && !IsPlayerUnseen() ? Aim : Idle;
  switch (state_) {
    case Attack:
      return RandomUpTo(0, 3) == 1 ? Idle : Walk;
    case Walk:
      return ready;
    case Idle:
      // After a rest near the top it may aim or rest again at once; lower down or out of view it
      // flies first.
      return isInCamera && GetPosition().y >= TopOfView() - kPerch ? ready : Walk;
    case Aim:
      return Attack;
    default:
      return state_;
  }
}

void Bee3::OnEvent(const std::string& name) {
  if (name != "shot") return;
  Game().bulletManager->CreateBulletEnemy(kBullet, sting_.direction(), sting_.position(),
                                          cacheEnemy->Damage, cacheEnemy->Speed * kBulletPace, 0);
  AudioController::Instance().PlaySound(fireClip, kVolume);
}

void Bee3::OnComplete(int state) {
  // A hit clip plays on its own track over the current state, so its end must not be taken for the
  // end of that state.
  if (EState{state} != state_) return;
  if (state_ == EState::Die) return object().Switch(false);
  if (state_ == EState::Idle) return ChangeState();
  // Only attack clips get as far as the count. With a maxFire of 3, the third one to end stops the
  // attack.
  if (state_ != EState::Attack || ++countFire_ < maxFire) return;
  countFire_ = 0;
  coolDownAttack_ = cacheEnemy->Time_Reload_Attack;
  // The fire clip loops, so without this it would go on and keep sending its events in the next
  // state.
  skeletonAnimation->Clear(kFire, kStopTime);
  ChangeState();
}

void Bee3::Hit(float) {
  if (JustDied()) {
    Die(/*isKorrin=*/true);
  } else {
    Play(EState::Hit, kHit);
  }
}

void Bee3::Die(bool isKorrin) {
  SetDie();
  SetListed(*this, false);
  bodyCollider2D->Switch(false);
  CalculatorToDie(isKorrin, /*isTrucker=*/false);
  state_ = EState::Die;
  // Clears the fire loop too, so that no shot follows the death.
  skeletonAnimation->ClearAll();
  // One lost out of view goes at once, without wreck or clip; otherwise OnComplete switches it off
  // when the death clip ends.
  if (!isKorrin) return object().Switch(false);
  Play(EState::Die, kBody);
  Game().fxManager->ShowFxNoSpine01(kWreckEffect, GetPosition(), {0.5f, 0.5f});
}

// Who waits for its death hears of any end.
void Bee3::WhenSwitchedOff() {
  // The list is emptied before the calls, so a listener hears only once even if this runs again,
  // and one that registers anew doesn't disturb the loop.
  if (!world().isClosing() && !OnEnemyDeaded.empty())
    for (const auto& listener : std::exchange(OnEnemyDeaded, {})) listener();
  Machine::WhenSwitchedOff();
}

}  // namespace game
