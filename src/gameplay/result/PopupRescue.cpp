/*
 * Runs the offer to revive, from the price to the moment play resumes. Show picks the offer, and
 * Open lays it out and starts a clock that EachFrame runs down to Cancel and game over. The
 * methods share isRunning_, which is true while the player may decide: a shop, a video, a payment
 * or Cancel clears it, which stops the clock and makes further presses do nothing. GoOn sets it
 * again after a shop or an unwatched video, while a payment or a watched video leads through
 * StartCountDown to ReviveSuccess.
 */
#include "gameplay/result/PopupRescue.h"

#include <algorithm>
#include <array>

#include "core/data/GameConfig.h"
#include "core/persistence/ProfileManager.h"
#include "engine/World.h"
#include "engine/draw/Painter.h"
#include "engine/ui/Fingers.h"
#include "engine/ui/Image.h"
#include "fx/AudioManager.h"
#include "gameplay/GameMode.h"
#include "gameplay/GameState.h"
#include "gameplay/HUDManager.h"
#include "level/jetpack/TrapJetpack.h"
#include "level/traps/JetpackManager.h"
#include "online/adverts/AdiveryManager.h"
#include "online/adverts/AdmobManager.h"
#include "online/analytics/FireBaseManager.h"
#include "player/PlayerMain.h"
#include "progression/Prices.h"
#include "progression/popups/PopupManager.h"
#include "progression/quests/Mission.h"
#include "progression/rewards/VipData.h"
#include "progression/shop/InAppProfile.h"
#include "progression/shop/InappPopup.h"
#include "progression/shop/SaleManager.h"

namespace game {
namespace {

constexpr float kTimeToDecide = 5;  // s
constexpr int kCountDown = 3;       // s from the payment until play goes on
constexpr int kGoldPerMap = 1000;
constexpr int kGoldElsewhere = 2000;
constexpr int kGems = 5;
constexpr Color kPrice{1, 0.9f, 0.5f, 1};
// Parts of all health that he wakes up with.
constexpr float kHealthForGold = 0.8f;
constexpr float kHealthForGems = 1;
constexpr float kHealthForVideo = 1;

// -1 outside the campaign
int MapIndex() {
  if (GameMode::Instance().modePlay != GameMode::Campaign) return -1;
  // Whole division, so the maps count from 0.
  return Game().Level / GameConfig::CAMPAIGN_LEVEL_MAX_INMAP;
}

std::string Location() {
  // Indexed by the number of modePlay, so the names must keep the order of that enum; at() throws
  // for a mode beyond the list.
  constexpr std::array kModes{"Campaign",         "Boss_Mode", "Endless",
                              "Special_Campaign", "PvpMode",   "CoOpMode"};
  return Text("Revive_Mode:", kModes.at(GameMode::Instance().modePlay));
}

// The first map costs 1000 and the third, index 2, costs 3000. Outside the campaign the price is
// fixed.
int GoldPrice() { return MapIndex() < 0 ? kGoldElsewhere : kGoldPerMap * (MapIndex() + 1); }

}  // namespace

void PopupRescue::AtCreation() {
  for (const TextLocalization& text : listTextLocalization) text.Show();
}

void PopupRescue::Show() {
  GoldRevive = GoldPrice();
  FireBaseManager::Instance().LogEvent(
      MapIndex() < 0 ? "ShowRevive_Other" : Text("ShowRevive_Campaign_Map_", MapIndex()));
  if (!isShowGold_) {
    isShowGold_ = true;
    const VipLevel* vip = ProfileManager::inAppProfile->vipProfile.Current();
    // Without VIP this is 0, so a second death opens no offer.
    TotalReviveWithGem = vip ? vip->dailyReward.AddReviveWithGem : 0;
    Open(true);
  } else if (TotalReviveWithGem > 0) {
    // Counted when the offer opens, whether or not he then pays.
    --TotalReviveWithGem;
    Open(false);
  }
}

void PopupRescue::Open(bool forGold) {
  object().Switch(true);
  txtTimeDelay->text.clear();
  txtGold->text = Text(GoldRevive);
  objOffer->Switch(SaleManager::Instance().ValueSale() > 0);
  // ShowWhatHeCanPay reads from TH1 which offer is up, so this must be set before GoOn.
  TH1->Switch(forGold);
  TH2->Switch(!forGold);
  time_countdown_ = kTimeToDecide;
  world().Get<Fingers>().Rest();  // he may be firing still
  GoOn();
}

// Also after a shop or a video, with the time that was left.
void PopupRescue::GoOn() {
  // Read anew each time, because a visit to the shop may have changed what he owns and with it the
  // colours of the buttons.
  txtCoin->text = Text(PopupManager::Owned(Item::Gold));
  txtMS->text = Text(PopupManager::Owned(Item::Gem));
  ShowWhatHeCanPay();
  objChild->Switch(true);
  isRunning_ = true;
}

// One button is green: the price, or the video for whoever is short of it.
void PopupRescue::ShowWhatHeCanPay() {
  const auto paint = [this](const Button& button, std::string_view look) {
    button.object().Find<Image>()->sprite = world().resources.Load<Sprite>(Text("UI/Button", look));
  };
  const bool forGold = TH1->isSwitchedOn();
  const bool canPay = forGold ? PopupManager::Owned(Item::Gold) >= GoldRevive
                              : PopupManager::Owned(Item::Gem) >= kGems;
  (forGold ? txtGold : txtGem)->color = canPay ? kPrice : kLacking;
  paint(forGold ? *objButtonGold : *objButtonGem, canPay ? "Green" : "Grey");
  paint(*objButtonVideo, canPay ? "Blue" : "Green");
  // The price shines only if he can pay and no video is ready; otherwise the video does.
  objEffectVideo->Switch(!canPay || AdmobManager::Instance().IsVideoReady());
  objEffectGold->Switch(!objEffectVideo->isSwitchedOn());
}

void PopupRescue::ShowShop(INAPP_TYPE type) {
  // Clearing the flag holds the clock, and a second press finds it cleared and opens no second
  // shop. The callback goes on with the offer whatever its argument says.
  if (!std::exchange(isRunning_, false)) return;
  objChild->Switch(false);
  PopupManager::Instance()->ShowInapp(type, [self = Ref(*this)](bool) { self->GoOn(); });
}

void PopupRescue::ShowPopupCoin() { ShowShop(INAPP_TYPE::COINS); }
void PopupRescue::ShowPopupMS() { ShowShop(INAPP_TYPE::MS); }

void PopupRescue::EachFrame() {
  if (!isRunning_) return;
  time_countdown_ -= FrameTime();
  // Cut to whole seconds, so 4.9 reads 4; the maximum keeps a long last frame from showing a
  // number below 0.
  txtTimeCountdown->text = Text(std::max(static_cast<int>(time_countdown_), 0));
  if (time_countdown_ <= 0) Cancel();
}

void PopupRescue::Cancel() {
  if (!isRunning_) return;  // he has paid
  isRunning_ = false;
  object().Switch(false);
  Game().StateManager->GameOverNow();
}

void PopupRescue::ReviveWithGold() {
  if (!isRunning_) return;
  // isRunning_ must still be true here, or ShowShop would return at once.
  if (PopupManager::Owned(Item::Gold) < GoldRevive) return ShowPopupCoin();
  // If the charge fails, the offer stays up and its clock runs on. After a charge StartCountDown
  // clears isRunning_, so a further press cannot pay twice.
  if (!Charge({{Item::Gold, GoldRevive}}, Location())) return;
  FireBaseManager::Instance().LogEvent(Text("Revive_Gold_", MapIndex()));
  StartCountDown(kHealthForGold);
}

void PopupRescue::ReviveWithGem() {
  if (!isRunning_) return;
  if (PopupManager::Owned(Item::Gem) < kGems) return ShowPopupMS();
  if (!Charge({{Item::Gem, kGems}}, Location())) return;
  StartCountDown(kHealthForGems);
}

void PopupRescue::ReviveWithVideo() {
  // Cleared before the video starts, so that the time to decide does not run out while he watches.
  if (!std::exchange(isRunning_, false)) return;
  AdiveryManager::ShowVideo(
      &AdiveryManager::ShowRewardedRescue, [self = Ref(*this)](bool isWatched) {
        if (!isWatched) return self->GoOn();
        FireBaseManager::Instance().LogEvent(Text("Revive_Video_", MapIndex()));
        self->StartCountDown(kHealthForVideo);
      });
}

void PopupRescue::StartCountDown(float percent) {
  isRunning_ = false;
  // Hides the offer but keeps the popup's own object active, since txtTimeDelay still has to show
  // the seconds.
  objChild->Switch(false);
  StartRoutine(IECountDown(percent));
}

Routine PopupRescue::IECountDown(float percent) {
  for (int left = kCountDown; left > 0; --left) {
    txtTimeDelay->text = Text(left);
    co_await Seconds(1);
  }
  ReviveSuccess(percent);
}

void PopupRescue::ReviveSuccess(float percent) {
  GameManager& game = Game();
  // Does nothing if play is already running, so the player is not revived a second time.
  if (game.StateManager->EState == EGamePlay::RUNNING) return;
  game.StateManager->SetGameRuning();  // closes the offer
  // True once no offer for gems remains: after the gold revival for a player without VIP, but for
  // a VIP with 2 such offers only after the second of them.
  game.isRescue = TotalReviveWithGem <= 0;
  game.mMission->isRevive = true;
  game.hudManager->ShowControl();
  game.audioManager->Background();
  game.player->OnRevive(percent);
  if (game.isJetpackMode && JetpackManager::Instance()->trapJetpack)
    JetpackManager::Instance()->trapJetpack->Reset();
}

}  // namespace game
