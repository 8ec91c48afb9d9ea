/*
 * Runs the Heroic Mech as a loop of states: it walks in from the right, then alternates gunfire
 * and rockets with a short walk between them. A state ends when its clip, its walk or the laser is
 * done, and Advance() then leads to the state that ChooseState() names. While isAiming_ or isWalk_
 * is set, the end of a clip is ignored. Beside this loop a countdown lights the arc, and
 * isBodyLine_ then sends the mech from its attack into the three crouch states instead of straight
 * to the walk.
 */
#include "bosses/heroic_mech/Boss_HeroicMech.h"

#include <algorithm>
#include <cmath>

#include "bosses/BossManager.h"
#include "bosses/heroic_mech/BodyLine.h"
#include "bosses/heroic_mech/Laser_HeroicMech.h"
#include "engine/motion/Smoothing.h"
#include "gameplay/GameManager.h"
#include "gameplay/GameState.h"
#include "level/camera/Arena.h"
#include "level/scripts/PreGameOver.h"
#include "weapons/projectiles/BulletAnim.h"
#include "weapons/projectiles/BulletManager.h"

namespace game {
namespace {

// The order must match EState, because Play() uses the enum's value as an index here.
constexpr BossState kStates[] = {
    {"aim1", BossState::kAside},
    {"aim2", BossState::kAside},
    {"attack1", BossState::kAttack, BossState::kOnce, {"attack1-1", "attack1-2"}},
    {"attack2", BossState::kAttack, BossState::kOnce, {"attack2"}},
    {"attack3", BossState::kAside},
    {"attack4-1", BossState::kAside},
    {"attack4-2", BossState::kAside},
    {"attack4-3", BossState::kAside},
    {"die", BossState::kAside, BossState::kOnce, {"no"}},
    {"hit", BossState::kAside},
    {"idle", BossState::kAside, BossState::kLoops},
    {"ngoi1"},
    {"ngoi2", BossState::kAttack},
    {"ngoi3"},
    {"walk", BossState::kMove, BossState::kLoops},
    {"walk2", BossState::kAside, BossState::kLoops},
};

constexpr BossSettings kSettings{
    .states = kStates, .flinch = "hit", .inPreview = BossSettings::kActs, .quest = BossQuest{0, 0}};

constexpr float kOpensFireAt = 5;     // units from its target
constexpr float kRange = 6;           // units to either side of the arena's middle
constexpr float kStride = 2;          // units between two attacks
constexpr float kNearestAim = 2;      // units
constexpr float kAimLag = 0.2f;       // s
constexpr float kAimedWithin = 0.1f;  // units
constexpr float kLowerArms = 0.3f;    // s
constexpr int kBullet = 7;
constexpr float kLaserDamage = 4;               // of its row's, a second
constexpr float kBetweenArcs[] = {5, 4, 3.5f};  // s, by difficulty
constexpr float kArcDamageOnNormal = 0.5f;      // each physics step
constexpr float kArcDamage = 1.0f / 50;         // of its row's

}  // namespace

Boss_HeroicMech::Boss_HeroicMech() : BossOnFoot(kSettings) {}

void Boss_HeroicMech::EachFrame() {
  if (!isInit && !IsDead() && isInCamera && IsGameRunning()) Game().bossManager->Start(*this);
  BossOnFoot::EachFrame();
}

void Boss_HeroicMech::InitBoss() {
  if (const Ref<PreGameOver>& end = PreGameOver::Instance())
    end->skipPreviewEvent = [self = Ref<Boss_HeroicMech>(*this)] {
      if (self) self->SkipPreviewBoss();
    };
  bodyLine->hideAction = [this](bool oneShot) { DeactiveBodyLine(oneShot); };
  skeletonAnimation->clipEvent.Add(this, [this](TrackEntry&, const std::string& name) {
    if (name != "no") return;  // its wreck hits the ground
    Blast(GetPosition() + Vec2{0, 1}, 1.4f);
    LevelCamera().Shake(CameraController::GrenadePlayer);
  });
  ResetCountDownTimeBodyLine();
  // The right end of its beat: the first SetOut() goes left from here, to 4 units right of the
  // middle.
  targetX_ = Arena::Middle() + kRange;
  Flip(false);
  EnterNow(EState::Walk);
}

// Moves it left to 10 units right of the middle, and never to the right: from 14 it moves by -4,
// from 8 by 0.
void Boss_HeroicMech::SkipPreviewBoss() {
  constexpr float kFurthest = 10;  // units from the middle of the arena
  WalkBy(std::min(Arena::Middle() + kFurthest - X(), 0.0f));
}

void Boss_HeroicMech::ResetCountDownTimeBodyLine() {
  // A level beyond the table gets 0, which UpdateBoss() treats as no countdown.
  countDownTimeBodyLine_ = _level < std::ssize(kBetweenArcs) ? kBetweenArcs[_level] : 0;
}

Boss_HeroicMech::EState Boss_HeroicMech::ChooseState() const {
  using enum EState;
  switch (state()) {
    case Fire:
    case Rocket:
      return isBodyLine_ ? Ngoi1 : Walk;
    case Ngoi1:
      return Ngoi2;
    case Ngoi2:
      return Ngoi3;
    case Ngoi3:
      return Walk;
    default:
      // Walk ends up here, so each walk leads to an attack.
      return nextAttack_;
  }
}

void Boss_HeroicMech::UpdateBoss(float deltaTime) {
  if (!isBegin_) return WalkIn(deltaTime);
  BossOnFoot::UpdateBoss(deltaTime);
  // Fires once, as it passes zero. The countdown starts again when the flash goes out, so on the
  // first level flashes begin about 5 + 1.5 s apart with the default timeActiveBodyLine.
  if (countDownTimeBodyLine_ > 0 && (countDownTimeBodyLine_ -= deltaTime) <= 0)
    ActiveBodyLine(/*oneShot=*/true);
  if (bodyLine->IsLit()) bodyLine->OnUpdate(deltaTime);
  laser->UpdateObject(deltaTime);
}

void Boss_HeroicMech::WalkIn(float deltaTime) {
  WalkBy(-cacheEnemy->Speed * deltaTime);
  if (X() - TargetPosition().x >= kOpensFireAt) return;
  isBegin_ = true;
  Expose(true);
  Advance();
}

void Boss_HeroicMech::OnStartState() {
  BossOnFoot::OnStartState();
  // InitBoss() enters Walk before the mech has walked in. SetOut() would then use up a stride and
  // set isWalk_ too early.
  if (!isBegin_) return;
  switch (state()) {
    case EState::Fire:
    case EState::Rocket:
      nextAttack_ = state() == EState::Fire ? EState::Rocket : EState::Fire;
      bursts_ = 0;
      return TakeAim();
    case EState::Ngoi1:
    case EState::Walk:
      return SetOut();
    case EState::Ngoi2:
      // Stops the timed flash from replacing the lasting arc, which burns until the mech has stood
      // up.
      countDownTimeBodyLine_ = 0;
      return ActiveBodyLine(/*oneShot=*/false);
    default:
      return;
  }
}

void Boss_HeroicMech::OnUpdateState(float deltaTime) {
  if (isAiming_) Aim(deltaTime);
  if (isWalk_) Wander(deltaTime);
}

void Boss_HeroicMech::Play(int track, EState clip, bool isLooping) {
  skeletonAnimation->Play(track, kStates[static_cast<int>(clip)].clip, isLooping);
}

// Takes the target's place once for each burst, so a target that moves on while the weapons swing
// round is not followed.
void Boss_HeroicMech::TakeAim() {
  FaceTarget();
  posAim_ = TargetOrigin();
  // A target too close is aimed at as if 2 units ahead: with the mech at 10 facing left and the
  // target at 9.2, the aim goes to 8.
  if (std::abs(posAim_.x - X()) < kNearestAim) posAim_.x = X() + Facing() * kNearestAim;
  aimVelocity_ = {};
  isAiming_ = true;
  Play(0, EState::Idle, /*isLooping=*/true);
  Play(kAimTrack, state() == EState::Fire ? EState::Aim_Fire : EState::Aim_Rocket, false);
}

void Boss_HeroicMech::Aim(float deltaTime) {
  if (!IsGameRunning()) return;
  objTargetFire->SetPosition(
      Smoothed(objTargetFire->position(), posAim_, aimVelocity_, kAimLag, kAnySpeed, deltaTime));
  // The attack clip, whose events fire the shots, waits until the aim point has nearly arrived.
  if (Distance(objTargetFire->position(), posAim_) > kAimedWithin) return;
  isAiming_ = false;
  Play(0, state(), /*isLooping=*/false);
}

void Boss_HeroicMech::SetOut() {
  const float left = Arena::Middle() - kRange;
  const float right = Arena::Middle() + kRange;
  // With the middle at 0 the goals run 4, 2, 0, -2, -4, -6 and then back up to 6.
  targetX_ = std::clamp(targetX_ + (isGoLeft_ ? -kStride : kStride), left, right);
  // Turns round at either end. The exact comparison works because clamp returns the bound itself.
  isGoLeft_ = targetX_ == right || (isGoLeft_ && targetX_ != left);
  isWalk_ = true;
  const bool isAhead = (targetX_ - X()) * Facing() > 0;
  Play(0, isAhead ? EState::Walk : EState::Walk_Back, /*isLooping=*/true);
}

void Boss_HeroicMech::Wander(float deltaTime) {
  if (!WalkTo(targetX_, cacheEnemy->Speed * deltaTime)) return;
  isWalk_ = false;
  // Walk is over on arrival, but Ngoi1 still has to crouch, and the end of that clip moves it on.
  if (state() == EState::Walk) return Advance();
  FaceTarget();
  Play(0, EState::Ngoi1, /*isLooping=*/false);
}

void Boss_HeroicMech::OnClipEvent(const std::string& name) {
  if (name == "attack1-1") FireGun("Gun-tip-1", "Gun-tip-2");
  if (name == "attack1-2") FireGun("Gun-tip-3", "Gun-tip-4");
  if (name == "attack2") FireRocket();
}

void Boss_HeroicMech::OnClipEnd() {
  if (!isBegin_ || isWalk_ || isAiming_) return;
  switch (state()) {
    case EState::Fire:
    case EState::Rocket:
      // One burst on level 0, three on level 2, each with a fresh aim.
      if (++bursts_ <= _level) return TakeAim();
      skeletonAnimation->Clear(kAimTrack, kLowerArms);
      break;
    case EState::Ngoi2:
      // The laser's callback ends this state, not the clip.
      return laser->InitObject(kLaserDamage * cacheEnemy->Damage, laserTimeActive, laserTimeDelay,
                               {Facing(), 0}, [this] { DeactiveLaser(); });
    case EState::Ngoi3:
      bodyLine->Deactive();
      ResetCountDownTimeBodyLine();
      break;
    default:
      break;
  }
  Advance();
}

float Boss_HeroicMech::GetDamage() const {
  // Throws if the map has no entry for this state's clip, so both attack clips need one here and
  // in ratioSpeed.
  return Whole(cacheEnemy->Damage * ratioDamage.at(std::string(stateNow().clip)));
}

float Boss_HeroicMech::GetSpeed() const {
  return cacheEnemy->Speed * ratioSpeed.at(std::string(stateNow().clip));
}

void Boss_HeroicMech::FireGun(const std::string& muzzle, const std::string& rear) const {
  FireBullet(kBullet, BoneOf(muzzle).position(), HeadingOf(muzzle, rear), GetDamage(), GetSpeed());
}

void Boss_HeroicMech::FireRocket() const {
  Game().bulletManager->CreateBulletAnim(ETypeBullet::BOSS_1_2, BoneOf("Gun-tip-5").position(),
                                         HeadingOf("Gun-tip-5", "Gun-tip-6"), GetDamage(),
                                         GetSpeed());
}

void Boss_HeroicMech::ActiveBodyLine(bool oneShot) {
  isBodyLine_ = true;
  const float damage =
      _level == 0 ? kArcDamageOnNormal : std::max(1.0f, Whole(cacheEnemy->Damage * kArcDamage));
  bodyLine->Active(damage, oneShot ? timeActiveBodyLine : 0, oneShot);
}

void Boss_HeroicMech::DeactiveBodyLine(bool oneShot) {
  if (!oneShot) return;
  isBodyLine_ = false;
  ResetCountDownTimeBodyLine();
}

// It fights on as before, but it smokes.
void Boss_HeroicMech::OnHit() {
  BossOnFoot::OnHit();
  if (HP < MaxHP() / 2) Enrage();
}

void Boss_HeroicMech::Disarm() {
  bodyLine->Deactive();
  // Cut off like this, the laser doesn't call back, so it can't advance a dying mech.
  laser->object().Switch(false);
  BossOnFoot::Disarm();
}

void Boss_HeroicMech::Fall() { EnterNow(EState::Die); }

Routine Boss_HeroicMech::DeathSequence() {
  constexpr float kBetweenBlasts = 0.2f;  // s
  // All places are taken before the first wait, so later blasts don't follow the falling body.
  const std::array places{Origin() + Vec2{0, -1.5f}, BoneOf("Gun-tip-2").position(),
                          Origin() + Vec2{0, 1}, Origin() + Vec2{1, 0},
                          BoneOf("Gun-tip-1").position()};
  for (const Vec2 place : places) {
    Blast(place);
    LevelCamera().Shake(CameraController::Explosion);
    co_await Seconds(kBetweenBlasts);
  }
  if (isBoss) EndLevel();
}

}  // namespace game
