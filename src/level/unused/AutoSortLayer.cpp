/*
 * Chooses drawing orders from contacts. The collision callbacks feed Sort, which sets an enemy's
 * order at once but on a soldier only stores a flag. EachFrame turns the local soldier's flag into
 * his order, and does nothing until the game has been seen running once.
 */
#include "level/unused/AutoSortLayer.h"

#include "core/data/TagString.h"
#include "enemies/BaseEnemy.h"
#include "enemies/Owner.h"
#include "engine/SceneObject.h"
#include "engine/physics/CharacterController.h"
#include "engine/physics/Collider.h"
#include "gameplay/GameState.h"
#include "level/InLevel.h"
#include "player/PlayerMain.h"

namespace game {
namespace {

constexpr int kBehindParapet = -2;
constexpr int kSoldierInFront = 19;
constexpr int kEnemyInFront = 6;

}  // namespace

void AutoSortLayer::EachFrame() {
  isInit |= IsGameRunning();
  if (!isInit) return;
  PlayerMain& soldier = LocalSoldier();
  // A soldier in the air is drawn in front even while the flag is still set.
  const bool isBehind = soldier._controller->isGrounded() && soldier.isDetectedGround;
  soldier.skeletonAnimation->sortingOrder = isBehind ? kBehindParapet : kSoldierInFront;
}

void AutoSortLayer::Sort(const Collider& who, bool standsHere) {
  if (const Ref<PlayerMain> soldier = who.object().Find<PlayerMain>())
    soldier->isDetectedGround = standsHere;
  const Ref<BaseEnemy> enemy = FindOwner<BaseEnemy>(who);
  if (enemy && enemy->meshRenderer && TagOf(who) == TagString::ENEMY)
    enemy->meshRenderer->sortingOrder = standsHere ? kBehindParapet : kEnemyInFront;
}

}  // namespace game
