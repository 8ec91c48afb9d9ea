#include "tools/BossFight.h"

#include "bosses/frame/BossFrame.h"
#include "core/Bootstrap.h"
#include "core/data/DataLoader.h"
#include "core/persistence/ProfileManager.h"
#include "engine/World.h"
#include "progression/rewards/PowerManager.h"
#include "weapons/profiles/WeaponProfile.h"

namespace game {
namespace {

constexpr int kLevelsInRank = 10;
constexpr int kLastLevel = 29;

}  // namespace

void ReachPower(int power) {
  WeaponProfile& gun = *ProfileManager::weaponsRifle[0];
  for (int level = 1; level <= kLastLevel && PowerManager::TotalPower() < power; ++level) {
    gun.SetRankUpped(gun.GetRankBase() + level / kLevelsInRank);
    gun.SetLevelUpgrade(level);
  }
}

void PrepareBossFight(const BossKind& kind, GameMode::Mode mode) {
  Bootstrap::CatchUp();
  DataLoader::LoadDataBossMode();
  if (!kind.inMode) {
    GameMode::Instance() = {.modePlay = GameMode::Campaign, .MODE = mode};
    return ReachPower(PowerManager::TotalPowerRequireCampaign(mode, kind.campaignLevel));
  }
  GameMode::Instance() = {.modePlay = GameMode::Boss_Mode, .modeBossMode = mode};
  ProfileManager::bossCurrent = *kind.inMode;
  ReachPower(DataLoader::bossModeData.boss.at(static_cast<int>(*kind.inMode)).power.at(mode));
}

Ref<BossFrame> BossOfScene() {
  for (const Ref<BossFrame>& boss : World::Current().FindAll<BossFrame>())
    if (boss->isInit) return boss;
  return nullptr;
}

}  // namespace game
