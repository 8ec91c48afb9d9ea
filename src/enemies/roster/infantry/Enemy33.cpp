/*
 * Sets up a shooting soldier and turns the events of his clips into actions. OnUpdate leaves the
 * behaviour to OnUpdateAI and keeps the head collider in step with his look and state, while
 * HandleEvent fires the bullet and HandleComplete ends the ice and death clips.
 */
#include "enemies/roster/infantry/Enemy33.h"

#include "enemies/FadeAway.h"
#include "enemies/MapSkin.h"
#include "enemies/roster/infantry/OneRowTable.h"
#include "engine/physics/Collider.h"
#include "gameplay/GameManager.h"
#include "weapons/projectiles/BulletManager.h"

namespace game {
namespace {

constexpr int kBullet = 11;

}  // namespace

void Enemy33::AtCreation() {
  BaseHumanLv2::AtCreation();
  GunTipBone = skeletonAnimation->FindBone("Gun_tip01");
  GunTipBone2 = skeletonAnimation->FindBone("Gun_tip02");
  skeletonAnimation->clipEvent.Add(this, &Enemy33::HandleEvent);
  skeletonAnimation->clipCompleted.Add(this, &Enemy33::HandleComplete);
}

void Enemy33::Init(std::shared_ptr<EnemyDataInfo> enemyDataInfo) {
  cacheEnemyData = std::move(enemyDataInfo);
  OnInitEnemy(cacheEnemyData->level, cacheEnemyData->pos_x, cacheEnemyData->pos_y);
}

void Enemy33::OnInitEnemy(int Level, float pos_x, float pos_y) {
  FillOneRowTable(table_, *data, Level);
  // The table is filled for the given level, so the row asked for is 0 and not the level.
  OnInit(table_, 0, {pos_x, pos_y});
  WearMapSkin(*skeletonAnimation);
  TargetCurrent = GetTarget();
  circleColliderHead->Switch(true);
  cacheEnemyData->ismove = false;
  // Until this is set OnUpdate returns at once.
  isInit = true;
}

void Enemy33::OnUpdate(float) {
  if (!isInit) return;
  // The head's collider does not turn with the picture, so its x offset changes sign with the
  // look.
  circleColliderHead->offset = {Flip() ? CircleHeadCache.x : -CircleHeadCache.x, CircleHeadCache.y};
  circleColliderHead->Switch(State != DIE);
  OnUpdateAI();
  if (State == DIE) FadeAway(*skeletonAnimation);
}

void Enemy33::Shoot(float pos_x, float pos_y) {
  // The bullet flies level in the direction of his look and is not aimed at the player's height.
  Game().bulletManager->CreateBulletEnemy(kBullet, {Flip() ? -1.0f : 1.0f, 0}, {pos_x, pos_y},
                                          DAMAGE_SCALE * cacheEnemy->DamageLv2,
                                          cacheEnemy->Speed_BulletLv2, /*angle=*/0);
}

void Enemy33::HandleEvent(TrackEntry&, const std::string& name) {
  if (name == "shoot") Shoot(GunTipBone.position().x, GunTipBone.position().y);
}

void Enemy33::HandleComplete(TrackEntry& entry) {
  // The hit by ice lasts as long as its clip.
  if (&entry.clip() == IceAnim) isHitIcle = false;
  // The fade in OnUpdate runs until a clip whose name starts this way completes, and then he is
  // switched off.
  if (entry.name().starts_with("Death0")) object().Switch(false);
}

}  // namespace game
