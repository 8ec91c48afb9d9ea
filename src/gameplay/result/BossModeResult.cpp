/*
 * Works out and grants the prizes of a boss fight, then plays them back on the result screen.
 * SettleWin fills the three cards firstWin_, gold_ and gems_; IEShowBossmodeWin reads them later
 * and grants nothing, so SettleWin has to run first on the same object. How often a prize was
 * given is kept in the profile's BossModeReward, which decides what a repeated win still brings.
 */
#include "gameplay/result/BossModeResult.h"

#include "core/data/DataLoader.h"
#include "core/persistence/ProfileManager.h"
#include "gameplay/CardInforResult.h"
#include "gameplay/ClockText.h"
#include "gameplay/GameManager.h"
#include "gameplay/GameMode.h"
#include "gameplay/result/PopupWinLost.h"
#include "level/boss_mode/BossModeProfile.h"
#include "progression/quests/Mission.h"
#include "progression/rewards/VipData.h"
#include "progression/shop/InAppProfile.h"
#include "rtl_text/Localization.h"

namespace game {
namespace {

constexpr float kStep = 0.5f;  // s between two things that appear
constexpr std::string_view kReason = "_BossModeWin";
constexpr int kLaterWinsGet = 5;  // times less gold
constexpr float kGemChance = 0.2f;
constexpr float kGemChanceADifficulty = 0.1f;

const BossModeData::BossModeDataChild& Fight() {
  return DataLoader::bossModeData.boss.at(static_cast<int>(ProfileManager::bossCurrent));
}

const VipProfile& Vip() { return ProfileManager::inAppProfile->vipProfile; }
bool VipGetsDouble() { return Vip().Current() && Vip().Current()->dailyReward.isX2RewardBossMode; }

// Blades, grenades, guns and soldiers.
bool IsEquipment(Item item) { return static_cast<int>(item) > 16 && static_cast<int>(item) <= 36; }

}  // namespace

void BossModeResult::SettleWin() {
  BossModeReward& paid =
      ProfileManager::bossModeProfile->bossReward.at(static_cast<int>(ProfileManager::bossCurrent));
  int gold = Fight().power.at(GameMode::Instance().modeBossMode) / 2;
  // Has to read the state before GrantFirstWin sets it to kPaid, or the first win would be cut
  // too. A power of 1000 gives 500 gold at first and 100 later, before the collected coins are
  // added.
  if (paid.StateReward != BossModeReward::kNeverWon) gold /= kLaterWinsGet;
  if (paid.StateReward != BossModeReward::kPaid) GrantFirstWin(paid);
  gold_ = {Item::Gold, gold + Game().COIN_COLLECTED};
  screen_.Grant(gold_.item, gold_.amount, kReason);
  GrantGems(paid);
}

void BossModeResult::GrantFirstWin(BossModeReward& paid) {
  const auto [item, amount] = Fight().reward;
  // Equipment keeps its amount even for a VIP. Other items double, say from 10 to 20, and only
  // then does the card carry the VIP level.
  const bool isDoubled = VipGetsDouble() && !IsEquipment(item);
  firstWin_ = isDoubled ? Card{item, 2 * amount, Vip().level()} : Card{item, amount};
  paid.StateReward.setValue(BossModeReward::kPaid);
  screen_.Grant(firstWin_.item, firstWin_.amount, kReason);
}

void BossModeResult::GrantGems(BossModeReward& paid) {
  const int difficulty = GameMode::Instance().modeBossMode;
  // A difficulty value of 2 gives 0.2 + 0.1 * 2 = 0.4. The count of earlier gem rewards is kept
  // for each difficulty and blocks the draw once it reaches timesGetGem.
  const float chance = kGemChance + kGemChanceADifficulty * static_cast<float>(difficulty);
  if (paid.GetTimesGemReward(difficulty) >= Fight().timesGetGem || RandomReal(0, 1) > chance)
    return;
  paid.AddTimesGemReward(difficulty);
  gems_ = {Item::Gem, (VipGetsDouble() ? 2 : 1) * BossModeReward::kBonusGems, Vip().level()};
  screen_.Grant(gems_.item, gems_.amount, kReason);
}

Routine BossModeResult::IEShowBossmodeWin() {
  co_await Seconds(kStep);
  screen_.listResult->CreateObj(1);
  CardInforResult& line = *screen_.listResult->listObjs.at(0)->Find<CardInforResult>();
  line.ShowValue(GetText(Localization0::Time_Comsuming), "Hud/clock");
  co_await Seconds(kStep);
  screen_.PlayTyping();
  PopupWinLost::CountUp(*line.txt_Value, Game().mMission->TimeGamePlay, ClockText);
  co_await Seconds(kStep);
  const std::array cards{firstWin_, gold_, gems_};
  for (const Card& card : cards) {
    // Skipped before the wait, so a missing prize leaves no pause.
    if (card.amount == 0) continue;
    co_await Seconds(kStep);
    screen_.PlayScore();
    screen_.Reveal(card.item, card.amount, card.vipLevel);
  }
  // Holds the routine open for one more second after the last card.
  co_await Seconds(2 * kStep);
}

Routine BossModeResult::IEShowBossmodeLost() { co_await Seconds(kStep); }

}  // namespace game
