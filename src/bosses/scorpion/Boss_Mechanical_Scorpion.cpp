/*
 * Runs a boss that rolls in and then mixes attacks with runs and rests. RollIn moves it until the
 * target is near and the boss in view; after that the base's update drives the states. NextState
 * picks by distance, health and view, OnStartState sets pace, speed and hit box, and OnUpdateState
 * moves the boss. A state ends by Advance, on a clip's end, an arrival, a roll's hit or a charge
 * out of view. A run begun out of view sets isRunAndGun_, which favours the gun next.
 */
#include "bosses/scorpion/Boss_Mechanical_Scorpion.h"

#include <algorithm>
#include <cmath>

#include "enemies/boxes/AttackBox.h"
#include "engine/Random.h"
#include "engine/motion/Smoothing.h"
#include "engine/physics/Collider.h"
#include "level/camera/Arena.h"

namespace game {
namespace {

using enum BossState::Role;
using enum BossState::Playing;
using enum Boss_Mechanical_Scorpion::EState;

constexpr BossState kStates[] = {
    {"1", kAside},
    {"attack_1", kAttack, kLoops},
    {"attack_3", kAttack, kOnce, {"attack3"}},
    {"attack_2-1"},
    {"attack_2-2", kAttack, kLoops},
    {"attack_2-3"},
    {"attack_4-1"},
    {"attack_4-2", kAttack, kLoops, {"attack4"}},
    {"attack_4-3"},
    {"death", kAside},
    {"hit", kAside},
    {"idle"},
    {"run", kMove, kLoops},
    {"stun1"},
    {"stun2", kMove, kLoops},
    {"stun3"},
};

constexpr BossSettings kSettings{.states = kStates, .flinch = "hit", .quest = BossQuest{1, 1}};

constexpr float kNear = 6;  // units: from its target as it rolls in, later from the arena's middle
constexpr Vec2 kAboveBodyBone{0, 0.7f};
constexpr float kStretchedOut = 3.8f;  // units, what can be hit
constexpr float kRolledUp = 2.2f;
constexpr float kRestlessBelow = 0.6f;  // of its health
constexpr float kAcceleration = 10;     // units/s²
constexpr float kChargeSpeed = 3;       // of its row's
constexpr float kFirstShove = 0.2f;     // of the clip's pace
constexpr float kHaste = 1.3f;          // of the clip's pace
constexpr float kStingTime = 0.2f;      // s
constexpr int kBullet = 7;
constexpr float kBulletSpeed = 3;  // of its row's

}  // namespace

Boss_Mechanical_Scorpion::Boss_Mechanical_Scorpion() : BossOnFoot(kSettings) {}

void Boss_Mechanical_Scorpion::InitBoss() {
  FaceTarget();
  Enter(_1);
  skeletonAnimation->Play(0, "attack_2-2", /*isLooping=*/true);
}

// Goes by the state at the moment of the call, so an attack must ask while its state lasts. A
// row's damage of 10 gives 20 for Attack_Khe and Attack_Lan_2, 6 for Attack_Gun_2 and 10
// otherwise.
float Boss_Mechanical_Scorpion::GetDamage() const {
  float ratio = 1;
  if (state() == Attack_Khe || state() == Attack_Lan_2) ratio = 2;
  if (state() == Attack_Gun_2) ratio = 0.6f;
  return Whole(ratio * cacheEnemy->Damage);
}

int Boss_Mechanical_Scorpion::NextState() {
  // Attacks can end by a clip, a hit or leaving the view, so the boxes are shut here, where those
  // ways meet.
  attackBoxCauTuyet->Deactive();
  attackBoxKhe->Deactive();
  attackBoxLan->Deactive();
  const EState next = ChooseState();
  return static_cast<int>(HP <= MaxHP() / 2 && Enrage() ? Stun_1 : next);
}

Boss_Mechanical_Scorpion::EState Boss_Mechanical_Scorpion::ChooseState() {
  switch (state()) {
    case Attack_Lan_1:
    case Attack_Lan_2:
    case Attack_Gun_1:
    case Attack_Gun_2:
    case Stun_1:
    case Stun_2:
      // The parts of an attack or a stun follow one another by number, so they must stay adjacent
      // in EState.
      return EState{stateNumber() + 1};
    case Attack_Gun_3:
      // A finished burst is what clears the flag. A run from out of view thus leads through the
      // three gun states to another Run, and that one, if begun in view, to ChooseAttack.
      return std::exchange(isRunAndGun_, false) ? Run : RunOrIdle();
    case Run:
      if (!isRunAndGun_) return ChooseAttack();
      return RandomBelow(0, 4) < 3 ? Attack_Gun_1 : Attack_Khe;
    case Idle:
    case Stun_3:
      return ChooseAttack();
    default:
      return RunOrIdle();
  }
}

Boss_Mechanical_Scorpion::EState Boss_Mechanical_Scorpion::RunOrIdle() const {
  if (!isInCamera) return Run;
  if (HP < kRestlessBelow * MaxHP()) return ChooseAttack();
  return RandomBelow(0, 2) == 0 ? Run : Idle;
}

// Repeats in a table are weights: below 2 units Attack_Lan_1 has three chances in four, below 4
// Attack_CauTuyet has them, and from 4 on all four attacks are even.
Boss_Mechanical_Scorpion::EState Boss_Mechanical_Scorpion::ChooseAttack() const {
  constexpr EState kWithinTwo[] = {Attack_Lan_1, Attack_Lan_1, Attack_Lan_1, Attack_Khe};
  constexpr EState kWithinFour[] = {Attack_CauTuyet, Attack_CauTuyet, Attack_CauTuyet, Attack_Khe};
  constexpr EState kFar[] = {Attack_CauTuyet, Attack_Lan_1, Attack_Khe, Attack_Gun_1};
  const float distance = DistanceToTarget();
  return (distance < 2 ? kWithinTwo : distance < 4 ? kWithinFour : kFar)[RandomBelow(0, 4)];
}

void Boss_Mechanical_Scorpion::UpdateBoss(float deltaTime) {
  if (!isBegin_) return RollIn(deltaTime);
  BossOnFoot::UpdateBoss(deltaTime);
  // Comes after the base's update, so that the collider and the aim points match where the body is
  // now.
  FollowBody();
}

void Boss_Mechanical_Scorpion::RollIn(float deltaTime) {
  WalkBy(Facing() * 2 * cacheEnemy->Speed * deltaTime);
  if (DistanceToTarget() >= kNear || !isInCamera) return;
  isBegin_ = true;
  Expose(true);
  Enter(Idle);
}

Vec2 Boss_Mechanical_Scorpion::BodyPosition() const {
  return BoneOf(boneBody).position() + kAboveBodyBone;
}

void Boss_Mechanical_Scorpion::FollowBody() {
  constexpr std::array kAimPoints{0.0f, 0.5f, -0.5f};  // units beside its middle
  const Vec2 body = BodyPosition();
  // The offset is in the object's own space, hence the inverse of its pose.
  boxCollider->offset = object().pose().Inverse().Point(body);
  boxCollider->size.x = state() == Attack_Lan_2 ? kRolledUp : kStretchedOut;
  for (size_t i = 0; i < kAimPoints.size(); ++i)
    tfTarget.at(i)->SetPosition(body + Vec2{kAimPoints[i], 0});
}

void Boss_Mechanical_Scorpion::OnStartState() {
  float& pace = skeletonAnimation->timeScale;
  pace = 1;
  speedMove_ = 0;
  switch (state()) {
    case Attack_CauTuyet:
      FaceTarget();
      pace = kFirstShove;
      attackBoxCauTuyet->object().SetPosition(BoneOf(boneSnowBall).position());
      attackBoxCauTuyet->Active(GetDamage(), /*oneHit=*/true);
      break;
    case Attack_Khe:
      FaceTarget();
      if (isEnraged()) pace = kHaste;
      break;
    case Attack_Lan_1:
    case Attack_Gun_1:
      FaceTarget();
      break;
    case Attack_Lan_2:
      // A hit ends the roll; the check keeps a call that comes later from cutting another state
      // short.
      attackBoxLan->Active(GetDamage(), /*oneHit=*/true, [this] {
        if (state() == Attack_Lan_2) Advance();
      });
      break;
    case Run:
      pace = kHaste;
      ChooseSpot();
      break;
    case Stun_1:
      targetX_ = std::clamp(X(), Arena::Middle() - kNear, Arena::Middle() + kNear);
      break;
    default:
      break;
  }
  BossOnFoot::OnStartState();
}

void Boss_Mechanical_Scorpion::OnUpdateState(float deltaTime) {
  switch (state()) {
    case Attack_CauTuyet:
      // Gains 1 per second, so from 0.2 the clip reaches its full pace after 0.8 s.
      skeletonAnimation->timeScale = MovedToward(skeletonAnimation->timeScale, 1, deltaTime);
      return Charge(*attackBoxCauTuyet, BoneOf(boneSnowBall).position(), deltaTime);
    case Attack_Lan_2:
      return Charge(*attackBoxLan, BodyPosition(), deltaTime);
    case Run:
      return RunOn(deltaTime);
    case Stun_1:  // out of view it bounces back, so that it is seen
      WalkTo(targetX_, kChargeSpeed * cacheEnemy->Speed * deltaTime);
      return;
    default:
      sting_.Step(deltaTime);
  }
}

// Speeds up by 10 units/s² to about three times the row's speed: a row's 2 gives 6 units/s after
// some 0.6 s. Leaving the view ends the charge; after Attack_CauTuyet, RunOrIdle then answers Run,
// which brings the boss back.
void Boss_Mechanical_Scorpion::Charge(AttackBox& box, Vec2 place, float deltaTime) {
  if (speedMove_ < kChargeSpeed * cacheEnemy->Speed) speedMove_ += kAcceleration * deltaTime;
  box.object().SetPosition(place);
  WalkBy(Facing() * speedMove_ * deltaTime);
  if (!isInCamera) Advance();
}

void Boss_Mechanical_Scorpion::ChooseSpot() {
  const float middle = Arena::Middle();
  const float side = X() >= middle ? 1 : -1;
  isRunAndGun_ |= !isInCamera;
  // With the middle at 0, a boss in view at x = 4 heads for somewhere between 1 and -1. Out of
  // view it returns to 2 to 4 units from the middle, on its own side.
  targetX_ = isInCamera ? X() - side * RandomReal(3, 5) : middle + side * RandomReal(2, 4);
  speedMove_ = cacheEnemy->Speed;
  Flip(X() < targetX_);
}

void Boss_Mechanical_Scorpion::RunOn(float deltaTime) {
  const bool isThere = WalkTo(targetX_, speedMove_ * deltaTime);
  const bool meetsTarget = isInCamera && DistanceToTarget() < 1;
  const bool isBack = isRunAndGun_ && std::abs(X() - Arena::Middle()) <= kNear;
  if (isThere || meetsTarget || isBack) Advance();
}

void Boss_Mechanical_Scorpion::OnClipEvent(const std::string& name) {
  if (name == "rung")
    LevelCamera().Shake(state() == Attack_Khe ? CameraController::GrenadePlayer
                                              : CameraController::Explosion);
  if (name == "attack3") sting_.Begin(*attackBoxKhe, BoneOf(boneAttack3), GetDamage(), kStingTime);
  if (name == "attack4")
    FireBullet(kBullet, BoneOf(boneGun).position(), {Facing(), 0}, GetDamage(),
               kBulletSpeed * cacheEnemy->Speed);
  // Holds a run still until "on" comes; a charge begins to gather speed again at once.
  if (name == "off") speedMove_ = 0;
  if (name == "on") speedMove_ = cacheEnemy->Speed;
  if (state() == Attack_CauTuyet) PlayStateSound();
}

void Boss_Mechanical_Scorpion::OnClipEnd() {
  if (state() == Attack_Lan_2) return PlayStateSound();
  if (state() == Attack_CauTuyet || state() == Run) return;
  // Goes on firing until loops() reaches 3 at level 0, or 5 at level 1.
  if (state() == Attack_Gun_2 && loops() <= 2 * _level + 2) return;
  Advance();
}

void Boss_Mechanical_Scorpion::Fall() { EnterNow(Death); }

Routine Boss_Mechanical_Scorpion::DeathSequence() {
  constexpr float kBetweenBlasts = 0.2f;  // s
  const Vec2 back = BoneOf(boneBody).position() + Vec2{0, 1.5f};
  // Read before the first wait, so the blasts keep to these places. Each is followed by 0.2 s, and
  // the level ends 0.8 s after the first.
  const std::array places{BoneOf(boneGun).position(), back, back, GetPosition() + Vec2{0, 1}};
  for (const Vec2 place : places) {
    Blast(place);
    co_await Seconds(kBetweenBlasts);
  }
  EndLevel();
}

}  // namespace game
