/*
 * Flies a small saucer in a loop: glide to a point, hover, play two attack clips, pick a new point
 * nearby. OnUpdate ends the gliding, hovering and dying; OnComplete ends the attacks. Whoever
 * calls the InitEnemy with a flag must set cacheEnemyData first, and targetMove too if the flag is
 * true. A fatal hit leaves the loop for Death.
 */
#include "bosses/ufo/MiniBoss5_2.h"

#include "bosses/parts/Flight.h"
#include "enemies/machinery/Battlefield.h"
#include "engine/motion/Smoothing.h"
#include "engine/physics/Collider.h"
#include "engine/skeleton/Bone.h"
#include "fx/ShowExplosion.h"
#include "gameplay/GameState.h"
#include "weapons/projectiles/BulletManager.h"

namespace game {
namespace {

using namespace battlefield;

enum Track { kBody, kHit };

constexpr Rect kRange{{-5, -1}, {5, 3}};  // units from the middle of the arena
constexpr float kHop = 2;                 // units to its next point, at most
constexpr float kLag = 0.5f;              // s
constexpr float kDeathTime = 0.8f;        // s
constexpr float kFastestShot = 10;        // units/s
constexpr int kBehindUfo = 4;
constexpr int kBeforeUfo = 7;
constexpr int kBlast = 6;

// The clamp comes last and so has the final word: a point 7 units right of the middle comes back
// at 5.
Vec2 InRange(Vec2 place) {
  const Vec2 way = AboveGround(place) - ArenaCenter();
  return ArenaCenter() + Vec2{std::clamp(way.x, kRange.min.x, kRange.max.x),
                              std::clamp(way.y, kRange.min.y, kRange.max.y)};
}

}  // namespace

void MiniBoss5_2::Init(std::shared_ptr<EnemyDataInfo> record) {
  cacheEnemyData = std::move(record);
  BeginLife(cacheEnemyData->level);
  isMiniBoss_ = false;
  velocity_ = {};
  skeletonAnimation->flipX = false;
  skeletonAnimation->sortingOrder = kBeforeUfo;
  // It keeps to the half where it starts: with the middle at 10, a saucer at 4 heads for 7 to 9.
  const float side = GetPosition().x <= ArenaCenter().x ? -1 : 1;
  targetMove = InRange({ArenaCenter().x + side * RandomReal(1, 3), GetPosition().y});
  Enter(EState::Run);
}

void MiniBoss5_2::InitEnemy(bool isMiniBoss, std::function<void(MiniBoss5_2&)> DeathAction) {
  // Init picks a target of its own and clears isMiniBoss_, so the given point is kept across Start
  // and both are set afterwards.
  const Vec2 given = targetMove;
  Start(cacheEnemyData);
  if (DeathAction) hideCallback = [this, DeathAction] { DeathAction(*this); };
  SetListed(*this, true);
  if (!isMiniBoss) return;
  isMiniBoss_ = true;
  targetMove = given;
  skeletonAnimation->sortingOrder = kBehindUfo;
}

void MiniBoss5_2::Enter(EState state, float seconds) {
  state_ = state;
  timeLeft_ = seconds;
  PlayAnim(static_cast<int>(state), kBody, state == EState::Idle || state == EState::Run);
  if (state == EState::Attack1 || state == EState::Attack2) Face(PlayerPosition().x);
}

void MiniBoss5_2::OnUpdate(float deltaTime) {
  timeLeft_ -= deltaTime;
  if (state_ == EState::Death && timeLeft_ <= 0) return object().Switch(false);
  if (state_ == EState::Idle && timeLeft_ <= 0) return Enter(EState::Attack1);
  if (state_ != EState::Run) return;
  // The velocity carries over between frames; Init clears it, so a new life starts at rest.
  object().SetPosition(Smoothed(GetPosition(), targetMove, velocity_, kLag, kAnySpeed, deltaTime));
  if (!flight::ReachedToTarget(GetPosition(), targetMove)) return;
  // One that the UFO launched flies behind the hull until it reaches its first point.
  skeletonAnimation->sortingOrder = kBeforeUfo;
  Enter(EState::Idle, idleTime);
}

// The event is the name of the muzzle that fires.
void MiniBoss5_2::OnEvent(const std::string& name) {
  const Vec2 muzzle = skeletonAnimation->FindBone(name).position();
  Game().bulletManager->CreateBulletFlash(cacheEnemy->Damage,
                                          std::min(2 * cacheEnemy->Speed, kFastestShot), muzzle,
                                          PlayerOrigin() - muzzle);
}

void MiniBoss5_2::OnComplete(int state) {
  // The Hit clip has its own track and can end during an attack; this keeps it from moving the
  // loop on.
  if (EState{state} != state_) return;
  if (state_ == EState::Attack1) return Enter(EState::Attack2);
  if (state_ != EState::Attack2) return;
  MakeNewTarget();
  Enter(EState::Run);
}

void MiniBoss5_2::MakeNewTarget() {
  targetMove = InRange(GetPosition() + Vec2{RandomReal(-kHop, kHop), RandomReal(-kHop, kHop)});
}

void MiniBoss5_2::Hit(float /*damage*/) {
  if (!JustDied()) return PlayAnim(static_cast<int>(EState::Hit), kHit);
  // It leaves the list and loses its collider at once, while Death runs for 0.8 s before OnUpdate
  // switches it off.
  SetDie();
  SetListed(*this, false);
  bodyCollider2D->Switch(false);
  ShowExplosion(kBlast, GetPosition());
  Enter(EState::Death, kDeathTime);
  CalculatorToDie(/*isKorrinKill=*/!isMiniBoss_, /*isTrucker=*/false);
}

}  // namespace game
