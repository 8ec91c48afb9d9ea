/*
 * Sets up trial games: it picks scenes, gives the profiles the power, guns and grenades that a
 * trial asks for, and then starts the scene in a Playthrough. StartLevel and StartBoss share one
 * order: the Playthrough is made, the state in ProfileManager and GameMode is set, and Start comes
 * last, so that the scene begins with those values. While a game runs, KeepSoldierGoing gets him
 * through revives.
 */
#include "tools/levels/LevelTrial.h"

#include <algorithm>
#include <cstdint>
#include <limits>
#include <stdexcept>
#include <string>
#include <vector>

#include "core/Bootstrap.h"
#include "core/ParseText.h"
#include "core/data/ELevel.h"
#include "core/data/GameConfig.h"
#include "core/persistence/ProfileManager.h"
#include "core/persistence/SettingProfile.h"
#include "engine/FileStore.h"
#include "engine/Text.h"
#include "engine/data/SceneFiles.h"
#include "gameplay/Difficulty.h"
#include "gameplay/GameMode.h"
#include "gameplay/GameState.h"
#include "gameplay/result/PopupRescue.h"
#include "level/InLevel.h"
#include "player/KorrinProfile.h"
#include "player/PlayerData.h"
#include "player/PlayerMain.h"
#include "progression/popups/PopupManager.h"
#include "progression/rewards/PowerManager.h"
#include "tools/ArmedGround.h"
#include "tools/BossFight.h"
#include "tools/Playthrough.h"
#include "tools/Thumbs.h"
#include "tools/levels/Mishaps.h"
#include "weapons/profiles/GrenadeProfile.h"
#include "weapons/profiles/WeaponProfile.h"

namespace game {
namespace {

// Copies the progress of the first rifle, so that power reached before this call carries over.
// Ranks are counted from each gun's own base: with a base of 3 and a first rifle that went up 2,
// this one gets rank 5. A rifle also becomes the current one, while a special gun has to be
// dropped for him by KeepInHands.
void Own(const GunKind& kind) {
  const WeaponProfile& first = *ProfileManager::weaponsRifle[0];
  WeaponProfile& gun =
      *(kind.isSpecial ? ProfileManager::weaponsSpecial : ProfileManager::weaponsRifle).at(kind.id);
  gun.SetGunBuy(true);
  gun.SetRankUpped(gun.GetRankBase() + first.GetRankUpped());
  gun.SetLevelUpgrade(first.GetLevelUpgrade());
  if (!kind.isSpecial) ProfileManager::rifleGunCurrentId->setValue(kind.id);
}

// Special guns run out of bullets.
void KeepInHands(const GunKind& kind) {
  constexpr int kBetweenLooks = 60;  // frames: he must have time to pick it up
  if (IsGameRunning() && LocalSoldier().isGunDefault &&
      World::Current().frameNumber() % kBetweenLooks == 0)
    DropGun(kind);
}

}  // namespace

std::vector<std::string> LevelScenes() {
  std::vector<std::string> scenes = SceneFiles(OpenContent()).Names();
  std::erase_if(scenes, [](const std::string& scene) {
    return !LevelOfScene(scene) && !scene.starts_with("Sample");
  });
  // Samples have no level and get the largest int as their key, which puts them last. The sort is
  // stable, so they keep the order in which Names gave them.
  std::ranges::stable_sort(scenes, {}, [](const std::string& scene) {
    const auto level = LevelOfScene(scene);
    return level ? static_cast<int>(*level) : std::numeric_limits<int>::max();
  });
  return scenes;
}

std::vector<std::string> CampaignScenes() {
  std::vector<std::string> scenes = LevelScenes();
  std::erase_if(scenes, [](const std::string& scene) { return !LevelOfScene(scene); });
  return scenes;
}

// "10-12" gives "Level 10", "Level 11" and "Level 12". Without a dash, last equals first and one
// level comes out. If either part is no number, the whole text is taken as a scene's name, dash
// and all. A range that runs backwards gives an empty list.
std::vector<std::string> ChosenScenes(const std::string& choice) {
  if (choice.empty()) return CampaignScenes();
  const size_t dash = choice.find('-');
  const auto first = ParseNumber<std::int32_t>(choice.substr(0, dash));
  const auto last =
      dash == std::string::npos ? first : ParseNumber<std::int32_t>(choice.substr(dash + 1));
  if (!first || !last) return {choice};
  std::vector<std::string> scenes;
  for (int level = *first; level <= *last; ++level) scenes.push_back(Text("Level ", level));
  return scenes;
}

void HealSoldier() {
  // The check for HP keeps this from bringing back a dead soldier, which is left to the revive.
  if (IsGameRunning() && LocalSoldier().HP > 0)
    LocalSoldier().HP = LocalSoldier()._PlayerData->HPMax();
}

void KeepSoldierGoing() {
  const Ref<GameManager>& game = GameManager::Instance();
  if (!game || !game->StateManager) return;
  PopupRescue& offer = *game->StateManager->popupRescue;
  if (offer.object().isActive()) {
    // The price is credited before the revive, so the offer can be taken however little gold he
    // has.
    PopupManager::SaveReward(Item::Gold, offer.GoldRevive);
    offer.TotalReviveWithGem = 1;  // so that there is a next offer
    offer.ReviveWithGold();
  } else if (game->isRescue) {
    HealSoldier();
  }
}

// Takes the larger of the given factor and the soldier's own growth. If his option 0 were 100 at
// level 0 and 250 at the gun's level, the growth would be 2.5: a factor of 2 is then raised to
// 2.5, and a factor of 3 stays.
void KeepUpWithGun(float factor) {
  const KorrinProfile& soldier = *ProfileManager::korrins[0];
  const int gunLevel = ProfileManager::weaponsRifle[0]->GetLevelUpgrade();
  ReachHealth(
      std::max(factor, soldier.GetOptionByLevel(0, gunLevel) / soldier.GetOptionByLevel(0, 0)));
}

void PrepareLevel(const std::string& scene, GameMode::Mode mode, int ahead) {
  Bootstrap::CatchUp();
  // A scene without a level, such as a sample, is played as the level with the value 0.
  const ELevel played = LevelOfScene(scene).value_or(ELevel{});
  GameMode::Instance().PlayLevel(played, mode);
  const int level = static_cast<int>(played);
  constexpr int kLevels = GameConfig::CAMPAIGN_LEVEL_MAX;
  int reached = level + ahead;
  int difficulty = mode;
  // From the last level, kLevels - 1, with ahead = 2, reached is kLevels + 1 and becomes level 1
  // of the next difficulty. On SUPER_HARD nothing follows, so the min below holds it at the last
  // level.
  if (reached >= kLevels && mode < GameMode::SUPER_HARD) {
    reached -= kLevels;
    ++difficulty;
  }
  ReachPower(PowerManager::TotalPowerRequireCampaign(difficulty, std::min(reached, kLevels - 1)));
  // Has to follow ReachPower, since it reads the level of the first gun. The factor is that of the
  // level played, not of the one reached.
  KeepUpWithGun(CampaignFactor(mode, level));
}

std::unique_ptr<Playthrough> StartLevel(const std::string& scene, int seed,
                                        std::shared_ptr<InputSource> player,
                                        const Conditions& conditions) {
  // Thumbs goes around Mishaps, which goes around the player, so thumbs also carry out the
  // mishaps.
  if (conditions.hasMishaps) player = std::make_shared<Mishaps>(std::move(player), seed);
  if (conditions.thumbsOn) player = std::make_shared<Thumbs>(std::move(player), seed);
  auto game = std::make_unique<Playthrough>(seed, std::move(player), conditions.screen);
  PrepareLevel(scene, conditions.mode, conditions.ahead);
  if (conditions.thumbsOn)
    ProfileManager::settingProfile->TypeControl.setValue(static_cast<int>(*conditions.thumbsOn));
  ProfileManager::grenadesProfile.at(0)->TotalBomb.setValue(conditions.grenades);
  if (const GunKind* gun = conditions.gun) {
    // Comes after PrepareLevel because it copies what the first rifle has by then. The lambda
    // below keeps the bare pointer, so the GunKind must outlive the game.
    Own(*gun);
    if (gun->isSpecial) game->beforeFrame = [gun] { KeepInHands(*gun); };
  }
  game->Start(scene);
  return game;
}

std::unique_ptr<Playthrough> StartBoss(const BossKind& kind, int seed,
                                       std::shared_ptr<InputSource> player,
                                       const Conditions& conditions) {
  // Of the conditions, the mode and the screen are used here, and a gun is refused before anything
  // is built.
  if (conditions.gun) throw std::invalid_argument("bosses are fought with the first gun");
  auto game = std::make_unique<Playthrough>(seed, std::move(player), conditions.screen);
  PrepareBossFight(kind, conditions.mode);
  game->Start(std::string(kind.scene));
  return game;
}

}  // namespace game
