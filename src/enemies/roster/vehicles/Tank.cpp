/*
 * Runs a tank as a loop of numbered states, where the number in state_ is also the clip that
 * plays. ChangeState picks the next state, StartState sets up its facing, weapon and clip, and the
 * loop turns again when a clip ends, a drive arrives or the cannon has found its aim. Clip events
 * fire the rockets and shells, while the flame is lit at the start of its state and put out by
 * Disable.
 */
#include "enemies/roster/vehicles/Tank.h"

#include "enemies/boxes/AttackBox.h"
#include "enemies/machinery/Battlefield.h"
#include "engine/Random.h"
#include "engine/motion/Smoothing.h"
#include "gameplay/GameManager.h"
#include "level/camera/CameraController.h"
#include "weapons/projectiles/BulletEnemy.h"
#include "weapons/projectiles/BulletManager.h"

namespace game {
namespace {

using namespace battlefield;

enum Track { kBody = 0, kAim = 1, kHit = 3 };
constexpr float kShortestDrive = 2;  // units
constexpr float kLongestDrive = 4;
constexpr float kArrived = 0.1f;
constexpr Vec2 kAtEase{3, 3};          // where the cannon first points
constexpr float kAimLag = 0.2f;        // s
constexpr float kFiringLag = 0.3f;     // s
constexpr float kLockDistance = 0.5f;  // units
constexpr int kShell = 8;              // among the enemies' bullets
constexpr float kShellPace = 3;        // times its own speed
constexpr float kFastestShell = 7;     // units/s
constexpr float kRocketDelay = 1;      // s until a rocket hunts
constexpr float kFlameShare = 0.05f;   // of its damage, in each physics step
constexpr float kWeakestFlame = 3;
constexpr int kRockets = 1;  // in an attack, and one more for each step of power
constexpr int kShells = 2;
constexpr int kFlameBursts = 5;

}  // namespace

void Tank::AtCreation() {
  BaseEnemy2::AtCreation();
  launcher_ = {*skeletonAnimation, strBoneGun1_1, strBoneGun1_2};
  if (states_.cannon == kLacks) return;
  cannon_ = {*skeletonAnimation, strBoneGun2_1, strBoneGun2_2};
  boneTarget_ = skeletonAnimation->FindBone(strBoneTarget);
}

// Puts the tank back to its starting pose. state_ becomes idle before ChangeState runs, because a
// leftover aim state would lead straight to the cannon.
void Tank::Init(std::shared_ptr<EnemyDataInfo> enemyDataInfo) {
  BaseEnemy2::Init(std::move(enemyDataInfo));
  Disable();
  targetPos_ = kAtEase;
  veloSmoothTarget_ = {};
  if (boneTarget_) boneTarget_.SetLocalPosition(targetPos_);
  state_ = states_.idle;
  ChangeState();
}

void Tank::ChangeState() {
  if (isDie) return;
  isMove = false;
  // Aiming leads to the cannon state, whatever isAttack says by then. For a kind without a cannon,
  // aim is -1, which state_ never equals.
  if (state_ == states_.aim) {
    state_ = states_.cannon;
  } else {
    state_ = isAttack ? NextAttack() : NextMove();
  }
  BaseEnemy2::ChangeState();
}

int Tank::NextMove() const {
  const float toPlayer = PlayerPosition().x - GetPosition().x;
  // Its gun comes into view first. If it stood there, nothing could hit it.
  const bool isSeen = isInCamera && LevelCamera().viewPos.Spans(pos.x);
  const bool isNear = isSeen && std::abs(toPlayer) <= cacheEnemy->Vision_Max;
  if (!cacheEnemyData->ismove || isNear) return states_.idle;
  return Flip() == (toPlayer < 0) ? states_.forward : states_.backward;
}

void Tank::StartState() {
  BaseEnemy2::StartState();
  // A drive returns before SetFlip, so the tank keeps its last facing, and the cannon state keeps
  // the one taken for aiming.
  if (state_ == states_.forward || state_ == states_.backward) return StartDrive();
  if (state_ != states_.cannon) SetFlip(pos.x > PlayerPosition().x);
  if (state_ == states_.flame) LightFlame();
  if (state_ == states_.aim) SetEmptyAnim(kBody, 0);
  PlayAnim(state_, state_ == states_.aim ? kAim : kBody, /*loop=*/false);
}

void Tank::StartDrive() {
  isMove = true;
  const float distance = RandomReal(kShortestDrive, kLongestDrive);
  // Heads toward the middle but may pass it: with the middle at 10, a tank at 9 that draws 3 stops
  // near 12.
  targetX_ = pos.x <= ArenaCenter().x ? pos.x + distance : pos.x - distance;
  PlayAnim(state_, kBody, /*loop=*/true);
}

void Tank::LightFlame() {
  flameAttack->object().SetPosition(launcher_.position());
  flameAttack->object().SetRotation(AngleOf(launcher_.direction()) - 90);
  // Damage 100 gives 5, while damage 40 would give 2 and is raised to 3.
  flameAttack->Active(std::max(cacheEnemy->Damage * kFlameShare, kWeakestFlame), /*oneHit=*/false);
}

void Tank::UpdateState(float deltaTime) {
  // The cannon check comes first, so the frame in which aiming turns into firing does not move the
  // target bone twice.
  if (state_ == states_.cannon) TrackPlayer(kFiringLag, deltaTime);
  if (state_ == states_.aim && TrackPlayer(kAimLag, deltaTime)) ChangeState();
  if (isMove) Drive(deltaTime);
}

void Tank::Drive(float deltaTime) {
  if (std::abs(pos.x - targetX_) < kArrived) return ChangeState();
  pos.x = MovedToward(pos.x, targetX_, cacheEnemy->Speed * deltaTime);
}

bool Tank::TrackPlayer(float smoothTime, float deltaTime) {
  Vec2 goal = SeenBy(*skeletonAnimation, PlayerOrigin());
  // The goal is in the skeleton's own space, and one behind its origin is pulled to x = 0.
  goal.x = std::max(goal.x, 0.0f);
  targetPos_ = Smoothed(targetPos_, goal, veloSmoothTarget_, smoothTime, kAnySpeed, deltaTime);
  boneTarget_.SetLocalPosition(targetPos_);
  return Distance(targetPos_, goal) < kLockDistance;
}

void Tank::OnEvent(TrackEntry&, const std::string& name) {
  BulletManager& bullets = *Game().bulletManager;
  if (name == "Attack") {
    bullets.CreateRocketBossType1(PlayerAimPoint(), cacheEnemy->Damage * rocketFactor_,
                                  cacheEnemy->Speed, launcher_.direction(), launcher_.position(),
                                  kRocketDelay);
  } else if (name == "Attack2") {
    bullets.CreateBulletEnemy(kShell, cannon_.direction(), cannon_.position(), cacheEnemy->Damage,
                              std::min(cacheEnemy->Speed * kShellPace, kFastestShell), 0);
  }
}

void Tank::OnComplete(TrackEntry& entry) {
  const int ended = NumberOf(entry);
  // Clips on the other tracks end here too. A hit clip does not match state_, so it cannot cut an
  // attack short; a finished aim clip matches but changes nothing, since TrackPlayer ends that
  // state.
  if (ended != state_) return;
  if (ended == states_.die) return object().Switch(false);
  if (ended == states_.idle) return ChangeState();
  if (ended == states_.rockets || ended == states_.cannon || ended == states_.flame)
    GoOnAttacking();
}

void Tank::GoOnAttacking() {
  const int plays = state_ == states_.rockets  ? kRockets
                    : state_ == states_.cannon ? kShells
                                               : kFlameBursts;
  // With modeLv 2, the cannon clip plays 2 + 2 = 4 times. Replays skip StartState, so the tank
  // does not turn between them and a lit flame is left alone.
  if (++attackCount < plays + modeLv) return PlayAnim(state_, kBody, /*loop=*/false);
  attackCount = 0;
  Disable();
  ResetTimeReload();
  SetEmptyAnim(kAim, 0);
  ChangeState();
}

// No gas slows it.
void Tank::Hit() { PlayAnim(states_.hit, kHit, /*loop=*/false); }

void Tank::Die(bool isKorrin) {
  BaseEnemy2::Die(isKorrin);
  Disable();
  // Clears the aim and hit tracks too, so the death clip plays alone; OnComplete switches the
  // object off when it ends.
  SetEmptyAnims(0);
  state_ = states_.die;
  PlayAnim(state_, kBody, /*loop=*/false);
}

void Tank::Disable() {
  if (flameAttack) flameAttack->Deactive();
}

}  // namespace game
