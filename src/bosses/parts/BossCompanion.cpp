/*
 * Gives a boss's helper the first row of its enemy table, with the damage scaled by the game mode,
 * and ends it with a blast unless it has faded out.
 */
#include "bosses/parts/BossCompanion.h"

#include "core/data/ReadTable.h"
#include "fx/ShowExplosion.h"
#include "gameplay/GameMode.h"

namespace game {

void BossCompanion::Init() {
  BaseBoss::Init();
  cacheEnemy = ReadTable<EnemyCharactor>({Data_Encrypt, Data_Decrypt}).enemy.at(0);
  cacheEnemy->Damage *= GameMode::GetMode();
  object().SetParent(nullptr);
  isInit = true;
}

void BossCompanion::Burst() {
  constexpr int kBlast = 5;
  if (skeletonAnimation->color.a > 0) ShowExplosion(kBlast, GetPosition());
  object().Switch(false);
}

}  // namespace game
