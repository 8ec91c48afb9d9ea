/*
 * Decides what the result screen offers after a game and carries it out: a video that pays extra
 * gold, a sale popup, a request for a rating. SetGoldVideoBonus draws the bonus and keeps it in
 * CoinVideoReward, and PayBonus pays that amount once the video has been watched, so the draw must
 * come before OnDoubleGold. Sales pass through the event saleIsDue: OnShowSale picks the kind and
 * raises it, and OpenSale builds the popup if AtCreation has bound it.
 */
#include "gameplay/result/ResultOffers.h"

#include <algorithm>
#include <boost/describe/enum_to_string.hpp>

#include "core/data/GameConfig.h"
#include "core/persistence/ProfileManager.h"
#include "engine/data/SceneFiles.h"
#include "engine/ui/Row.h"
#include "gameplay/GameManager.h"
#include "gameplay/UIMiniMap.h"
#include "gameplay/result/PopupWinLost.h"
#include "online/adverts/AdiveryManager.h"
#include "online/promotion/CrossAdsManager.h"
#include "progression/Prices.h"
#include "progression/popups/Dialog2.h"
#include "progression/popups/PopupManager.h"
#include "progression/popups/UnaskedPopups.h"
#include "progression/shop/InAppManager.h"
#include "progression/shop/SaleManager.h"
#include "progression/shop/sales/BestSaleCalculator.h"
#include "progression/shop/sales/PopupDailySale.h"
#include "progression/shop/sales/PopupStarterPack.h"

namespace game {
namespace {

constexpr float kGap = 14;              // units at both sides of the video's button
constexpr float kLeastProgress = 0.3f;  // part of a lost level that he must have got beyond
constexpr float kChanceOfGemMark = 0.5f;
constexpr float kChanceOfGems = 0.2f;  // where the mark is shown
constexpr int kGems = 5;
constexpr int kGamesPerSale = 3;
constexpr int kLevelsToRate[] = {2, 11, 15};
constexpr std::string_view kRated = "com.mirodane.kelvastor2.rategame";

// Where there is no map it gives 0, which DrawBonus takes as too little progress, so a lost
// campaign level then earns no bonus.
float Progress() {
  const auto map = World::Current().FindFirst<UIMiniMap>(SceneObject::Reach::All);
  return map ? map->percent_distance_completed : 0;
}

}  // namespace

// It is looked up at each call and dereferenced at once, so this component must sit on the same
// object as a PopupWinLost.
PopupWinLost& ResultOffers::screen() const { return *object().Find<PopupWinLost>(); }

// 0: there is none.
int ResultOffers::DrawBonus() const {
  switch (screen().state) {
    case EndMission::CampaignLost:
      if (Progress() <= kLeastProgress) return 0;
      [[fallthrough]];
    // With the default fields, level 10 gives a base of 500 + 40 * 10 = 900, and the draw runs
    // from 900 up to 1800.
    case EndMission::CampaignWin: {
      const int base = goldBase + goldBonusEachLevel * Game().Level;
      return RandomBelow(base, 2 * base);
    }
    case EndMission::BossModeLost:
    // Won or lost, a boss pays around the base instead of above it: for a bossCurrent of 3 the
    // base is 620 and the draw runs from 310 up to 930.
    case EndMission::BossModeWin: {
      const int base =
          goldBase + goldBonusEachLevel * static_cast<int>(ProfileManager::bossCurrent);
      return RandomBelow(base / 2, base * 3 / 2);
    }
    default:
      return 0;
  }
}

void ResultOffers::SetGoldVideoBonus() {
  // The mark promises nothing yet. It appears half of the time, and PayBonus draws again where it
  // is shown, so gems come with about one video in ten (0.5 * 0.2).
  objDropGem->Switch(RandomReal(0, 1) <= kChanceOfGemMark);
  CoinVideoReward = DrawBonus();
  txtCoinVideoReward->text = Text('+', CoinVideoReward);
  btn_Bonus->Switch(CoinVideoReward > 0);
  // The room is the button's width and a gap at both sides: a button 200 wide pushes the rewards
  // 228 to the right. Without a bonus the padding stays as it was.
  if (CoinVideoReward > 0)  // the rewards stand beside it
    screen().listReward->object().Find<Row>()->padding.left =
        UiRect::Of(*btn_Bonus).Width() + 2 * kGap;
}

void ResultOffers::OnDoubleGold() {
  CrossAdsManager::Instance().HideFloatAds();
  if (isReceived)
    return PopupManager::Instance()->ShowDialog(
        nullptr, Dialog2::kMessage,
        GetText(Localization0::You_have_already_received_golds, {Text(CoinVideoReward)}),
        GetText(Localization0::Alert));
  // Switched off before the video starts, so that a second tap cannot ask for another one. It
  // comes back only if the video was not watched to its reward.
  btn_Bonus->Switch(false);
  AdiveryManager::ShowVideo(&AdiveryManager::ShowRewardedDoubleReward,
                            [self = Ref(*this)](bool isWatched) {
                              // The answer arrives later, when the result screen may already be
                              // gone; the Ref tells whether it still exists.
                              if (!self) return;
                              if (isWatched) {
                                self->PayBonus();
                              } else {
                                self->btn_Bonus->Switch(true);
                              }
                            });
}

void ResultOffers::PayBonus() {
  // Marks the bonus as paid and tests the old value in one step, so a repeated answer pays nothing
  // more.
  if (std::exchange(isReceived, true)) return;
  const bool hasGems = objDropGem->isSwitchedOn() && RandomReal(0, 1) <= kChanceOfGems;
  screen().PlayScore();
  screen().obj_NoItem->Switch(false);
  // Gold and gems take the same path. Without gems the second entry still goes through Grant and
  // Reveal, with an amount of 0.
  for (const InforReward& bonus :
       {InforReward{Item::Gold, CoinVideoReward}, {Item::Gem, hasGems ? kGems : 0}}) {
    screen().Grant(bonus.item, bonus.amount,
                   Text("_BonusVideo_", boost::describe::enum_to_string(screen().state, "")));
    screen().Reveal(bonus.item, bonus.amount, -1, /*isForVideo=*/true);
  }
}

// Two results out of three return false and leave the count running. On the third the count starts
// again, and a sale from the server goes first, then the pack if none has been shown this session,
// then a random daily sale.
bool ResultOffers::OnShowSale() {
  if (PopupWinLost::CountCompleted < kGamesPerSale) return false;
  PopupWinLost::CountCompleted = 0;
  if (hasSaleFromServer) {
    // CountSaleSesion is not touched here, so a server sale does not use up the session's pack.
    saleIsDue(Sale::FromServer);
  } else if (int& shown = SaleManager::Instance().CountSaleSesion; shown <= 0) {
    OnShowSalePack();
    ++shown;
  } else {
    OnShowDailySaleRandom();
  }
  return true;
}

// A kind that is not listed raises no event.
void ResultOffers::OnShowSalePack() {
  switch (SaleManager::Instance().OnShowSalePack()) {
    case SaleManager::TYPE_SALE::Double_Gem:
      return saleIsDue(Sale::DoubleGem);
    case SaleManager::TYPE_SALE::StarterPack_1:
      return saleIsDue(Sale::StarterPack);
    case SaleManager::TYPE_SALE::DailySale:
      return saleIsDue(Sale::Daily);
  }
}

void ResultOffers::AtCreation() {
  hasSaleFromServer = SaleManager::Instance().HasSaleServerToday();
  // Decided once, at creation: where selling is not allowed, saleIsDue is still raised, but
  // OpenSale does not hear it.
  if (UnaskedPopups::MaySell()) saleIsDue.Add(this, &ResultOffers::OpenSale);
}

template <class Popup>
Popup& ResultOffers::MakeSale() {
  // One sale at a time: the earlier popup is destroyed before its Ref is overwritten. sale_ keeps
  // the new one as a plain PopupBase, which lets CloseSale close it whatever its kind.
  if (sale_) sale_->object().Destroy();
  const Ref<Popup> popup = CreateFromTemplate(Popup::kTemplate, PopupManager::Instance()->mCanvas)
                               ->template Find<Popup>();
  sale_ = popup;
  return *popup;
}

void ResultOffers::OpenSale(Sale sale) {
  switch (sale) {
    case Sale::FromServer:
      return MakeSale<BestSaleCalculator>().OnShow();
    case Sale::DoubleGem:
      return MakeSale<PopupDailySale>().OnShowDoubleGem();
    case Sale::StarterPack:
      return MakeSale<PopupStarterPack>().OnShowPack(true);
    case Sale::Daily:
      return MakeSale<PopupDailySale>().OnShowDailySale();
    case Sale::DailyRandom:
      return MakeSale<PopupDailySale>().OnShowDailySaleRandom();
  }
}

bool ResultOffers::CloseSale() {
  if (!sale_ || !sale_->isActive) return false;
  sale_->OnClose();
  return true;
}

bool ResultOffers::ShowPopupRate() {
  const int level = Game().Level;
  // A refusal counts for one level only. Refusing at level 2 sets the key ending in LEVEL_3, so
  // the question returns at level 11, while kRated ends it for good.
  const std::string refused = Text(kRated, "LEVEL_", level + 1);
  Preferences& preferences = world().preferences;
  if (!InAppManager::Store()) return false;  // nor is there a page to rate the game on
  if (!std::ranges::count(kLevelsToRate, level)) return false;
  if (preferences.GetInt(kRated) != 0 || preferences.GetInt(refused) != 0) return false;
  // `refused` is copied because the popup answers after this method has returned; the preferences
  // are held by reference and must still exist then.
  PopupManager::Instance()->ShowRatePopup([&preferences, refused](bool isOk) {
    if (isOk) GameConfig::OpenRateURL();
    preferences.Set(isOk ? kRated : refused, 1);
  });
  return true;
}

}  // namespace game
