/*
 * Runs the yeti's fight as a chain of states. It walks in from the right with isBegin_ unset; the
 * first NextState sets that flag and picks Fire, and from then on ChooseState goes by distance,
 * rage and the state just left. OnStartState counts the attacks and fixes the direction of a walk
 * or a roll. Attacks that play once end with their clip, walks and rolls end by position, and a
 * snowball can also end its state through the callback from ThrowSnowball.
 */
#include "bosses/snowball/Boss14.h"

#include <cmath>

#include "bosses/parts/BulletBoss1_3.h"
#include "bosses/snowball/RollingBoss14.h"
#include "bosses/snowball/SnowballBoss14.h"
#include "engine/physics/Collider.h"
#include "fx/ShowExplosion.h"
#include "gameplay/GameManager.h"
#include "gameplay/GameMode.h"
#include "level/camera/Arena.h"

namespace game {
namespace {

using Skill = Boss14::E_SkillBoss14;

constexpr BossState kStates[] = {
    {"Fire", BossState::kAttack, BossState::kOnce, {"attack01"}},
    {"Punch", BossState::kAttack, BossState::kOnce, {"attack02"}},
    {"Snowballs", BossState::kAttack, BossState::kOnce, {"attack03"}},
    {"Rolling", BossState::kAttack, BossState::kLoops},
    {"Death", BossState::kAside},
    {"Hit", BossState::kAside},
    {"Idle", BossState::kMove, BossState::kLoops},
    {"Walk", BossState::kMove, BossState::kLoops, {"walk"}},
};

constexpr BossSettings kSettings{.states = kStates,
                                 .flinch = "Hit",
                                 .inPvp = {},
                                 .inPreview = BossSettings::kActs,
                                 .drop = BossSettings::kNoDrop,
                                 .unlocks = EBoss::Mechanical_Scorpion,
                                 .quest = BossQuest{2, 1}};

constexpr std::string_view kSnowball = "GameObject/Bosses/SnowballBoss14";
constexpr float kMostHaste = 2;  // by difficulty
// All in units
constexpr float kFromEdge = 2;
constexpr float kFar = 5;
constexpr float kRollsWithin = 4;
constexpr float kClose = 3;
constexpr float kStride = 2;
constexpr float kFledFarEnough = 2.5f;
constexpr float kPunchReach = 2;
constexpr float kRollsTo = 5;  // from the middle of the arena

constexpr float kShotDelay = 0.3f;  // s

}  // namespace

Boss14::Boss14() : BossOnFoot(kSettings) {}

float Boss14::GetDamage(Skill skill) const {
  // The ratios stand in the order of E_SkillBoss14: a base damage of 40 and a ratio of 1.5 at
  // index 1 make a punch of 60.
  return cacheEnemy->Damage * ratioDamageOfSkills[static_cast<int>(skill)];
}

float Boss14::GetSpeed(Skill skill) const {
  return cacheEnemy->Speed * ratioSpeedOfSkills[static_cast<int>(skill)];
}

void Boss14::InitBoss() {
  // This changes the speed that GetSpeed builds on, so bullets, snowballs and rolls get faster
  // along with the walk. A mode of 3 is capped at 2, and a speed of 1.5 becomes 3.
  cacheEnemy->Speed *= std::min(GameMode::GetMode(), kMostHaste);
  rollingBoss14->InActive();
  rollingCollider->Switch(false);
  Flip(false);
  EnterNow(E_StateBoss14::Walk);
}

int Boss14::NextState() {
  // Switched off directly and not by its InActive, whose callback would call Advance again from
  // within this change.
  if (snowBallBoss14_) snowBallBoss14_->object().Switch(false);
  return static_cast<int>(std::exchange(isBegin_, true) ? ChooseState() : E_StateBoss14::Fire);
}

Boss14::E_StateBoss14 Boss14::ChooseState() {
  using enum E_StateBoss14;
  // With maxSkills at 3, the third attack since the last rest is followed by Idle at whatever
  // distance; walks do not count.
  if (countSkill_ >= maxSkills) {
    countSkill_ = 0;
    return Idle;
  }
  const float distance = DistanceToTarget();
  switch (state()) {
    case Fire:
      if (distance <= kFar) return Punch;
      // The flag outlives this choice: MoveSetting and BossMove read it during the walk, and the
      // Walk case clears it and goes back to Fire.
      runFire_ = true;
      return Walk;
    case Punch:
      if (isEnraged()) return distance < kRollsWithin ? Rolling : Snowballs;
      if (distance <= kFar) return Fire;
      fleeKorrin_ = true;
      return Walk;
    case Snowballs:
      if (distance >= kClose) return Fire;
      return isEnraged() ? Rolling : Punch;
    case Walk:
      if (std::exchange(runFire_, false)) return Fire;
      return distance >= kClose ? Snowballs : Punch;
    case Idle:
      return distance > kClose ? Fire : Punch;
    default:
      return distance >= kClose ? Fire : Punch;
  }
}

// A roll and a walk go the way that it faced before; only then does it turn to its target.
void Boss14::OnStartState() {
  BossOnFoot::OnStartState();
  if (!isBegin_ || IsDead()) return;
  if (stateNow().role == BossState::kAttack) ++countSkill_;
  way_ = Facing();
  if (state() == E_StateBoss14::Rolling) return RollingSetting(true);
  if (state() == E_StateBoss14::Walk) MoveSetting();
  FaceTarget();
}

void Boss14::OnUpdateState(float deltaTime) {
  if (!isBegin_) return WalkIn(deltaTime);
  if (state() == E_StateBoss14::Walk) return BossMove(deltaTime);
  if (state() == E_StateBoss14::Rolling) OnRolling(deltaTime);
}

void Boss14::WalkIn(float deltaTime) {
  WalkBy(-cacheEnemy->Speed * deltaTime);
  if (X() > Arena::Bounds().max.x - kFromEdge) return;
  Expose(true);
  Advance();
}

void Boss14::MoveSetting() {
  targetX_ = X() + way_ * kStride;
  // With the target left of the middle it goes right, even if that takes it past the target.
  if (!runFire_ && fleeKorrin_) way_ = TargetPosition().x < Arena::Middle() ? 1 : -1;
}

void Boss14::BossMove(float deltaTime) {
  const float step = cacheEnemy->Speed * deltaTime;
  if (runFire_) {
    if (WalkTo(targetX_, step)) Advance();
    return;
  }
  WalkBy(way_ * step);
  // The edge ends the walk too, since a target that follows could keep the distance under 2.5.
  const bool isAtEdge = std::abs(X() - Arena::Middle()) >= Arena::HalfWidth();
  if (DistanceToTarget() >= kFledFarEnough || isAtEdge) Advance();
}

void Boss14::RollingSetting(bool rolls) {
  if (rolls) {
    rollingBoss14->Active(GetDamage(Skill::Rolling));
  } else {
    rollingBoss14->InActive();
  }
  rollingCollider->Switch(rolls);
  for (const Ref<Collider>& collider : hitColliders) collider->Switch(!rolls);
}

void Boss14::OnRolling(float deltaTime) {
  WalkBy(way_ * GetSpeed(Skill::Rolling) * deltaTime);
  // Multiplying by way_ serves both directions: rolling left from 3 units right of the middle
  // gives -3, and the roll goes on until it is more than 5 units to the left.
  if (way_ * (X() - Arena::Middle()) <= kRollsTo) return;
  RollingSetting(false);
  Advance();
}

void Boss14::OnClipEvent(const std::string& name) {
  if (name == "attack01") After(kShotDelay, [this] { CreateBullet(); });
  if (name == "attack02") Pound(transPunch->position(), kPunchReach, GetDamage(Skill::Punch));
  if (name == "attack03") ThrowSnowball();
  if (name == "attack02" || name == "walk") ShakeCamera();
}

void Boss14::OnClipEnd() {
  // These two end by position, in BossMove and OnRolling, so a clip that comes round must not
  // advance them.
  if (state() == E_StateBoss14::Walk || state() == E_StateBoss14::Rolling) return;
  if (state() != E_StateBoss14::Idle || loops() >= maxIdle) Advance();
}

void Boss14::CreateBullet() {
  for (const int barrel : {0, 2}) {
    const Vec2 muzzle = transGunPoints[barrel]->position();
    // The point after each muzzle is its rear, so a muzzle at (3, 1) and a rear at (2, 1) give a
    // heading of (1, 0).
    const Vec2 heading = (muzzle - transGunPoints[barrel + 1]->position()).Normalized();
    BulletBoss1_3& bullet = parts_.Take<BulletBoss1_3>(BulletBoss1_3::kTemplate, muzzle);
    bullet.InitObject();
    bullet.SetValue(muzzle, heading, GetDamage(Skill::Fire), GetSpeed(Skill::Fire));
  }
}

void Boss14::ThrowSnowball() {
  snowBallBoss14_ = parts_.Take<SnowballBoss14>(kSnowball, transSnowPoint->position());
  snowBallBoss14_->SnowBall(Facing() * GetSpeed(Skill::Snowballs), GetDamage(Skill::Snowballs),
                            [this] { Advance(); });
}

void Boss14::OnHit() {
  BossOnFoot::OnHit();
  // Exactly half already counts. The limits change only when Enrage returns true; from the
  // defaults, 3 attacks and 2 breaths become 4 and 1.
  if (HP > MaxHP() / 2 || !Enrage()) return;
  ++maxSkills;
  --maxIdle;
}

void Boss14::Disarm() {
  // If it is disarmed in the middle of a roll, OnRolling may not get to switch these off.
  rollingBoss14->InActive();
  rollingCollider->Switch(false);
  BossOnFoot::Disarm();
}

void Boss14::Fall() {
  EnterNow(E_StateBoss14::Death);
  EndLevel();
}

Routine Boss14::DeathSequence() {
  constexpr int kBurst = 5;
  static constexpr Vec2 kRounds[3][2] = {
      {{0, 0}, {0, 0}}, {{-0.62f, -0.8f}, {1.2f, 0.6f}}, {{0.38f, 0.4f}, {-0.8f, -0.3f}}};
  for (const auto& round : kRounds) {
    ShakeCamera();
    for (const Vec2 offset : round) ShowExplosion(kBurst, Origin() + offset);
    co_await Seconds(0.5f);
  }
}

}  // namespace game
