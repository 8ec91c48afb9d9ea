/*
 * Runs a walking bomb from its entry to its blast. OnUpdate walks it ahead, makes it run once
 * Detects finds the player, and lights the fuse when he is within attackDistance. From then on
 * OnUpdate does nothing, and OnComplete counts the loops of the fuse until Explosive. Derived
 * kinds supply the states, the distance and the answer to markers.
 */
#include "enemies/roster/creatures/LivingBomb.h"

#include "core/data/LayerInt.h"
#include "core/data/TagString.h"
#include "enemies/HurtKorrins.h"
#include "engine/physics/Body.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Collision.h"
#include "fx/FxManager.h"
#include "gameplay/GameState.h"
#include "level/InLevel.h"
#include "level/camera/CameraController.h"
#include "player/PlayerMain.h"

namespace game {
namespace {

constexpr float kRunFactor = 2;
constexpr int kFuseLoops = 3;
constexpr float kBlastRadius = 1.5f;  // units
constexpr int kBlastEffect = 1;
constexpr float kBlastScale = 0.75f;

}  // namespace

void LivingBomb::Init(std::shared_ptr<EnemyDataInfo> record) {
  cacheEnemyData = std::move(record);
  BeginLife(StrengthAt(cacheEnemyData->level), GetPosition());
  Enlist();
  object().SetLayer(LayerInt::ENEMY);
  _detectedKorrin = false;
  _count = 0;
  // Facing the middle of the view makes it walk in from whichever side it was placed on.
  Face(LevelCamera().Position().x);
  Enter(ways_.walks, /*loop=*/true);
}

void LivingBomb::OnUpdate(float deltaTime) {
  // With the fuse lit it stands still, since this return skips the movement below.
  if (!isInit || !IsGameRunning() || _state == kAttack) return;
  if (_detectedKorrin && DistanceToPlayer() <= ways_.attackDistance) return LightFuse();
  if (!_detectedKorrin && !IsJumping() && Detects()) {
    _detectedKorrin = true;
    Enter(ways_.runs, /*loop=*/true);
  }
  const float speed = cacheEnemy->Speed * (_detectedKorrin ? kRunFactor : 1);
  if (!StandsStill()) object().SetPosition(GetPosition() + Vec2{Ahead() * speed * deltaTime, 0});
  // It is dropped for being out of sight only after it has been seen, so one that starts outside
  // the view has time to walk in.
  if (hasShow && !skeletonAnimation->isVisible()) return object().Switch(false);
  hasShow |= skeletonAnimation->isVisible() && LevelCamera().IsInView(object());
}

bool LivingBomb::Detects() const {
  const Vec2 way = LocalSoldier().GetPosition() - GetPosition();
  const CameraController::Orientation level = LevelCamera().orientaltion;
  if (level == CameraController::NONE) return true;
  // The distance counts along the level's axis alone. With maxDetectedX at 5 in a VERTICAL level,
  // a player 4 units above and 9 aside is detected.
  return std::abs(level == CameraController::VERTICAL ? way.y : way.x) <= maxDetectedX;
}

// Nothing hits it any more.
void LivingBomb::LightFuse() {
  isInCamera = false;
  object().SetLayer(LayerInt::FALLEN);
  Enter(kAttack, /*loop=*/true);
}

void LivingBomb::Hit(float /*damage*/) {
  if (HP > 0) return;
  SetDie();
  // A fuse that burns already is left alone, as entering the state again would restart its clip.
  if (_state != kAttack) LightFuse();
}

void LivingBomb::OnComplete() {
  // The fuse clip loops and completes once a loop, so the third completion sets off the blast.
  if (_state == kAttack && ++_count == kFuseLoops) Explosive();
}

void LivingBomb::Explosive() {
  object().Switch(false);
  HurtKorrins(GetPosition(), kBlastRadius, cacheEnemy->Damage, EWeapon::NONE,
              &BaseCharactor::GetPosition);
  Game().fxManager->ShowFxNoSpine01(kBlastEffect, GetPosition(), {kBlastScale, kBlastScale});
}

void LivingBomb::TriggerEntered(Collider& other) {
  const std::string& tag = other.object().tag;
  // In a gulf it vanishes without a blast, whether it meets the gulf as a trigger or, in Collided,
  // as a solid body.
  if (tag == TagString::GULF) return object().Switch(false);
  const bool isMarker =
      tag == TagString::FOUND_WALL || tag == TagString::FOUND_JUMP || tag == TagString::FOUND_GULF;
  if (isMarker && isInit && _state != kAttack) ReachMarker();
}

void LivingBomb::Collided(const Collision& collision) {
  if (collision.other.object().tag == TagString::GULF) object().Switch(false);
}

}  // namespace game
