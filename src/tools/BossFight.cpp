/*
 * Prepares the saved profiles for a boss fight and finds the boss once the scene runs. A kind with
 * a place in the boss mode is set up from that mode's data, others from their campaign level.
 * Either way the fight is chosen first, and then health and power are raised step by step, up to
 * the first level that suffices.
 */
#include "tools/BossFight.h"

#include "bosses/BossManager.h"
#include "bosses/frame/BossFrame.h"
#include "core/Bootstrap.h"
#include "core/data/DataLoader.h"
#include "core/persistence/ProfileManager.h"
#include "engine/World.h"
#include "gameplay/Difficulty.h"
#include "gameplay/GameManager.h"
#include "player/KorrinProfile.h"
#include "progression/rewards/PowerManager.h"
#include "weapons/profiles/WeaponProfile.h"

namespace game {
namespace {

// Level 9 gives rank 0, level 10 rank 1 and level 29 rank 2.
constexpr int kLevelsInRank = 10;
constexpr int kLastLevel = 29;

}  // namespace

void ReachPower(int power) {
  WeaponProfile& gun = *ProfileManager::weaponsRifle[0];
  // A power that is already enough changes nothing; one that level 29 doesn't reach leaves the gun
  // at 29.
  for (int level = 1; level <= kLastLevel && PowerManager::TotalPower() < power; ++level) {
    gun.SetRankUpped(gun.GetRankBase() + level / kLevelsInRank);
    gun.SetLevelUpgrade(level);
  }
}

void ReachHealth(float factor) {
  KorrinProfile& soldier = *ProfileManager::korrins[0];
  const float wanted = factor * soldier.GetOptionByLevel(0, 0);
  for (int level = 1; level <= kLastLevel && soldier.HP() < wanted; ++level) {
    soldier.RankUpped.setValue(level / kLevelsInRank);
    soldier.LevelUpgrade.setValue(level);
  }
}

void PrepareBossFight(const BossKind& kind, GameMode::Mode mode) {
  Bootstrap::CatchUp();
  // Has to come before `bossModeData` is read below.
  DataLoader::LoadDataBossMode();
  if (!kind.inMode) {
    GameMode::Instance().PlayLevel(ELevel{kind.campaignLevel}, mode);
    ReachHealth(CampaignFactor(mode, kind.campaignLevel));
    return ReachPower(PowerManager::TotalPowerRequireCampaign(mode, kind.campaignLevel));
  }
  GameMode::Instance().PlayBoss(*kind.inMode, mode);
  ReachHealth(BossModeStep(mode));
  ReachPower(DataLoader::bossModeData.boss.at(static_cast<int>(*kind.inMode)).power.at(mode));
}

bool IsBossPlaced() {
  // Needs a level with a boss manager; `FightingBoss` can also be asked without one.
  const BossManager& bosses = *Game().bossManager;
  return bosses.Boss || bosses.Boss32;
}

Ref<BossFrame> BossOfScene() {
  for (const Ref<BossFrame>& boss : World::Current().FindAll<BossFrame>())
    if (boss->isInit) return boss;
  return nullptr;
}

Ref<BaseEnemy> FightingBoss() {
  const Ref<BossManager>& bosses = Game().bossManager;
  return bosses ? bosses->Opponent() : nullptr;
}

}  // namespace game
