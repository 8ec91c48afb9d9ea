/*
 * Spends the boosters chosen for a level and turns them into effects. In the campaign and boss
 * modes, LoadProfile takes one of each that is both chosen and owned, sets its effect here or in
 * the game, and reports it to the daily quests. Medkits are handled last, as a limit kept by the
 * HUD.
 */
#include "player/PlayerBooster.h"

#include <algorithm>

#include "core/persistence/ProfileManager.h"
#include "gameplay/GameManager.h"
#include "gameplay/GameMode.h"
#include "gameplay/HUDManager.h"
#include "player/BoosterProfile.h"
#include "progression/quests/QuestToasts.h"
#include "progression/rewards/VipData.h"
#include "progression/shop/InAppProfile.h"

namespace game {
namespace {

// MEDKIT is left out because it is not spent at the start; ALLIED_HP_BOOST is not spent here
// either.
constexpr EBooster kUsedAtTheStart[] = {
    EBooster::SKILL, EBooster::DAMAGE,       EBooster::SPEED,      EBooster::MAGNET,
    EBooster::ARMOR, EBooster::CRITICAL_HIT, EBooster::DOUBLE_EXP, EBooster::DOUBLE_COIN,
};
constexpr int kMedkitsWithoutVip = 2;  // a level

}  // namespace

void PlayerBooster::LoadProfile() {
  const GameMode::ModePlay mode = GameMode::Instance().modePlay;
  if (mode != GameMode::Campaign && mode != GameMode::Boss_Mode) return;
  BoosterProfile& owned = *ProfileManager::boosterProfile;
  for (const EBooster booster : kUsedAtTheStart) {
    if (!owned.IsUseItem(booster) || owned.GetItem(booster) <= 0) continue;
    // A negative number also clears the choice, so a second call spends nothing more until the
    // player chooses again.
    owned.ItemAdd(booster, -1);
    Apply(booster);
    DailyQuestManager::Instance().MisionBooster(static_cast<int>(booster), ToastQuest);
  }
  LoadMedkits();
}

void PlayerBooster::Apply(EBooster booster) {
  GameManager& game = Game();
  switch (booster) {
    case EBooster::SKILL:
      skillBooster = 0.3f;
      break;
    case EBooster::DAMAGE:
      DamagedBooster = 0.3f;
      break;
    case EBooster::SPEED:
      speedBooster = 1.3f;
      break;
    case EBooster::MAGNET:
      IsMagnet = true;
      break;
    case EBooster::ARMOR:
      IsArmor = true;
      break;
    case EBooster::CRITICAL_HIT:
      IsCritical = true;
      break;
    case EBooster::DOUBLE_EXP:
      game.isDoubleExp = true;
      break;
    case EBooster::DOUBLE_COIN:
      game.isDoubleCoin = true;
      break;
    default:
      break;
  }
}

void PlayerBooster::LoadMedkits() {
  const VipLevel* vip = ProfileManager::inAppProfile->vipProfile.Current();
  const int most = vip ? vip->dailyReward.MedkitMax : kMedkitsWithoutVip;
  int& left = Game().hudManager->Max_Hp_Booster;
  // -1 means that no limit is set yet; any other value stays, so a second call does not refill it.
  // Without VIP, five owned medkits give 2 and one gives 1.
  if (left == -1) left = std::min(most, ProfileManager::boosterProfile->GetItem(EBooster::MEDKIT));
}

}  // namespace game
