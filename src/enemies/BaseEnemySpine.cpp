/*
 * Turns the clip names of a template into clips and plays them as the enemy's state changes.
 * AtCreation finds the skeleton, InitEnemy resets it and looks the clips up, and the setters then
 * start them through Play. Body, attack and hit have separate tracks, so an attack does not cut
 * off the walk.
 */
#include "enemies/BaseEnemySpine.h"

#include "enemies/ETypeEnemy.h"
#include "enemies/EnemyManager.h"
#include "enemies/LineBloodEnemy.h"
#include "engine/World.h"
#include "engine/physics/Body.h"

namespace game {
namespace {

constexpr float kTurnTime = 0.5f;  // s between two turns
enum Track { kBody, kAttack, kHit };

}  // namespace

void BaseEnemySpine::AtCreation() { FindParts(skeletonAnimation); }

void BaseEnemySpine::InitEnemy(const EnemyCharactor& DataEnemy, int Level) {
  BaseEnemy::InitEnemy(DataEnemy, Level);
  // Two turn times back, 1 s, so the first SetFlip is past its 0.5 s wait and takes effect.
  timeWaitingFlip_ = LevelTime() - 2 * kTurnTime;
  if (!skeletonAnimation) return;
  skeletonAnimation->color = {};
  skeletonAnimation->flipX = true;
  skeletonAnimation->ClearAll();
  InitSpine();
}

void BaseEnemySpine::InitSpine() {
  DeadAnim = FindAnimation(deadAnim);
  IdleAnim = FindAnimation(idleAnim);
  WalkAnim = FindAnimation(walkAnim);
  AttackAnim = FindAnimation(attackAnim);
  ParachuterAnim = FindAnimation(parachuterAnim);
}

const Clip* BaseEnemySpine::FindAnimation(std::string_view name) const {
  return name.empty() ? nullptr : skeletonAnimation->data->FindClip(name);
}

void BaseEnemySpine::Play(int track, const Clip* clip, bool isLooping) {
  if (clip) skeletonAnimation->Play(track, *clip, isLooping);
}

void BaseEnemySpine::SetDie() {
  // An enemy already in DIE keeps the death clip it has instead of starting it again.
  if (State != DIE) {
    skeletonAnimation->Clear(kBody);
    Play(kBody, DeadAnim);
  }
  BaseEnemy::SetDie();
}

void BaseEnemySpine::SetAttack() {
  BaseEnemy::SetAttack();
  Play(kAttack, AttackAnim);
}

void BaseEnemySpine::SetHit() { Play(kHit, FindAnimation(hitAnim)); }

void BaseEnemySpine::SetFlip(bool isFlip) {
  if (LevelTime() - timeWaitingFlip_ < kTurnTime) return;
  timeWaitingFlip_ = LevelTime();
  skeletonAnimation->flipX = isFlip;
}

void BaseEnemySpine::SetParachuter(float gravity) {
  if (std::exchange(isParachuter, true)) return;
  const ETypeEnemy kind{ID};
  const bool isTank = kind >= ETypeEnemy::TANK_1 && kind <= ETypeEnemy::TANK_3;
  // BaseHuman::Collided sets it again on touching ground; once play has begun,
  // BaseHumanLv2::OnUpdateAI does nothing more until then.
  if (!isTank) isInit = false;  // until it has landed
  if (rigidbody2D() && kind != ETypeEnemy::HELICOPTER) rigidbody2D()->gravityScale = gravity;
  if (meshRenderer) meshRenderer->Switch(true);
  Play(kBody, IdleAnim);
  // The looping clip follows the idle one on the same track.
  if (ParachuterAnim) skeletonAnimation->Queue(kBody, *ParachuterAnim, /*isLooping=*/true);
  if (!lineBloodEnemy) return;
  lineBloodEnemy->object().Switch(true);
  lineBloodEnemy->Reset();
}

Routine BaseEnemySpine::PreloadSkeletonData() {
  while (!skeletonAnimation->data) co_await NextFrame();
  preloadSekeletonSuccess = true;
  ++EnemyManager::Instance()->CountEnemyPreloadDataSuccess;
}

}  // namespace game
