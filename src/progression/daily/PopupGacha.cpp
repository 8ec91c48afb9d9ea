/*
 * Lets the player pick a crate, open it for nothing, for a video or for a crate he owns, and see
 * what came out. A press goes through SpinGacha, which asks CostOf for the price, to Open, which
 * pays, draws and grants at once; ShowAnimReward only plays the opening afterwards. The free state
 * is kept in the preferences: PayFor moves it on from free to video to waiting, and CountDown
 * brings it back to free. CheckButtonSpin redraws the button and the counts after such changes.
 */
#include "progression/daily/PopupGacha.h"

#include <algorithm>
#include <cmath>

#include "core/FactoryObject.h"
#include "core/data/DataLoader.h"
#include "core/persistence/ProfileManager.h"
#include "core/persistence/UserProfile.h"
#include "engine/Utf8.h"
#include "fx/AudioClick.h"
#include "menus/shell/CardBase.h"
#include "menus/shell/MenuManager.h"
#include "online/adverts/AdiveryManager.h"
#include "progression/Prices.h"
#include "progression/daily/GachaChildSpine.h"
#include "progression/daily/ListInforGacha.h"
#include "progression/daily/TimePlay.h"
#include "progression/popups/PopupBuy.h"
#include "progression/popups/PopupManager.h"
#include "progression/popups/PopupParts.h"
#include "progression/quests/DailyQuestManager.h"

namespace game {
namespace {

constexpr int kDraws = 3;
constexpr int kFreeWait = 300;     // s of play
constexpr float kOpeningTime = 2;  // s
constexpr float kStripSpeed = 50;  // interface units a second
constexpr float kStripStep = 165;  // from card to card
constexpr Color kEpicName{1, 0.92156863f, 0.015686275f, 1};

// The common crate is free, then free for a video, then free again after a wait.
enum FreeState { kFree, kFreeByVideo, kWaiting };
// The state is saved as its number, so the order of FreeState must stay as it is.
constexpr std::string_view kFreeState = "tessaly.zandor.quillet.formgacha.statebuttonfree";

void SetFreeState(FreeState state) {
  World::Current().preferences.Set(kFreeState, static_cast<int>(state));
}
Item CrateOf(int kind) { return PopupManager::ConvertToIndexItem(ItemConvert::Gacha, kind); }
int CratesOwned(int kind) { return ProfileManager::userProfile->GetTotalGacha(kind); }
const Asset<Sprite>& PictureOf(Item item) {
  return PopupManager::Instance()->sprite_Item.at(static_cast<size_t>(item));
}

}  // namespace

// Starts on the common crate with the box of odds shut, as the box may still have been open when
// the popup was last closed.
void PopupGacha::Show() {
  WidePopup::Show();
  ClickToGacha(kCommon);
  DisableInforBox();
}

void PopupGacha::OnClose() {
  if (!isOpening_) WidePopup::OnClose();
}

void PopupGacha::BtnClickToGacha(int kind) {
  PopupManager::Click();
  ClickToGacha(kind);
}

void PopupGacha::ClickToGacha(int kind) {
  idGachaSelect = kind;
  txtGachaName->text = PopupManager::NameOfItem(CrateOf(kind));
  txtGachaName->color = gachaNameColors.at(kind);
  for (int i = 0; i < std::ssize(gachaChild); ++i) gachaChild[i]->SetStatus(i == kind);

  const ListInforGacha crate(DataLoader::dataGacha.at(kind));
  listComponnetGacha->CreateObj(static_cast<int>(crate.inforDisplay.size()));
  // Item and amount come from two lists read by the same index, so inforSpin needs at least as
  // many entries as inforDisplay.
  for (size_t i = 0; i < crate.inforDisplay.size(); ++i) {
    CardBase& card = *listComponnetGacha->listObjs[i]->Find<CardBase>();
    PopupManager::Instance()->FillCard(card, crate.inforDisplay[i], crate.inforSpin[i].amount);
    card.txt_Amount->text = Text('x', card.value);
  }
  CheckButtonSpin();
}

// A free opening goes first, then an owned crate, and a video is asked for only when no common
// crate is left. Other kinds give Crate even when none is owned, so callers must check the count
// themselves.
PopupGacha::Cost PopupGacha::CostOf(int kind) {
  if (kind != kCommon) return Cost::Crate;
  const int state = World::Current().preferences.GetInt(kFreeState);
  if (state == kFree || ProfileManager::userProfile->gachaFreeProfile) return Cost::Nothing;
  if (CratesOwned(kind) > 0) return Cost::Crate;
  return state == kFreeByVideo ? Cost::Video : Cost::Waiting;
}

void PopupGacha::CheckButtonSpin() {
  shownOwned_ = CratesOwned(idGachaSelect);
  txt_AmountGacha->text = Text(shownOwned_);
  for (int kind = 0; kind < std::ssize(gachaChild); ++kind)
    gachaChild[kind]->Show(CratesOwned(kind) > 0);
  CheckGachaFree();
}

void PopupGacha::CheckGachaFree() {
  const Cost cost = CostOf(idGachaSelect);
  txtButtonSpin->text =
      UpperCase(GetText(cost == Cost::Crate ? Localization0::Open : Localization0::Free));
  // Crate alone doesn't mean that one is owned, hence the count; Waiting keeps the button dead
  // until CountDown ends the wait.
  btn_Spin->interactable = cost == Cost::Crate ? shownOwned_ > 0 : cost != Cost::Waiting;
  obj_EffectBtnSpin->Switch(btn_Spin->interactable);
  objImgVideo->Switch(cost == Cost::Video);
  txtTimeFree->object().Switch(cost == Cost::Waiting);
  if (btn_Spin->interactable) {
    twn_ScaleBtnPlus->ResetToStart();
  } else {
    twn_ScaleBtnPlus->PlayFromStart();
  }
}

void PopupGacha::SpinGacha() {
  const int kind = idGachaSelect;
  const Cost cost = CostOf(kind);
  if (isOpening_ || cost == Cost::Waiting || (cost == Cost::Crate && CratesOwned(kind) == 0))
    return;
  if (cost != Cost::Video) return Open(kind, cost);
  AdiveryManager::ShowVideo(&AdiveryManager::ShowRewardedFreeGacha,
                            [self = Ref(*this), kind](bool isWatched) {
                              // Nothing is paid or granted if the video was not watched to its end
                              // or the popup has closed meanwhile. The kind is the one at the
                              // press, whatever is selected now.
                              if (isWatched && self && self->isActive)
                                self->Open(kind, Cost::Video);
                            });
}

// Only the charge of a crate can fail, and Open then stops before the draw. A video opening
// restarts the timer that CountDown reads, so the wait runs from here.
bool PopupGacha::PayFor(int kind, Cost cost) {
  if (cost == Cost::Crate) {
    return Charge({{CrateOf(kind), 1}}, "Popup_Gacha_Use");
  } else if (cost == Cost::Video) {
    SetFreeState(kWaiting);
    TimePlay::Restart(TimePlay::timeGachaFree);
  } else {
    // One free opening uses up both grounds for it, the flag in the profile and the free state.
    ProfileManager::userProfile->gachaFreeProfile.setValue(false);
    SetFreeState(kFreeByVideo);
  }
  return true;
}

void PopupGacha::Open(int kind, Cost cost) {
  if (!PayFor(kind, cost)) return;
  const ListInforGacha crate(DataLoader::dataGacha.at(kind));
  std::vector<InforReward> lines;
  for (int draw = 0; draw < kDraws; ++draw) {
    const InforGacha& drawn = crate.GetRewardGacha();
    lines.push_back({drawn.item, drawn.amount});
  }
  // The purse is held before the grant and let go in ShowAnimReward once the opening has played;
  // the two calls belong together.
  HoldPurse(true);
  GrantAll(lines, Text("Gacha:", kind));
  DailyQuestManager::Instance().MissionGacha();
  CheckButtonSpin();
  StartRoutine(ShowAnimReward(kind, std::move(lines)));
}

// The lines are already granted, so this only tells of them. While it plays, isOpening_ bars
// closing and a second press. The kind is passed in because another crate may be selected during
// the opening.
Routine PopupGacha::ShowAnimReward(int kind, std::vector<InforReward> lines) {
  isOpening_ = true;
  ShowOnly(objReward, kind);
  AudioClick::Instance()->OnOpenBox();
  co_await Seconds(kOpeningTime);
  ShowOnly(objReward, -1);
  isOpening_ = false;
  HoldPurse(false);
  PopupManager::Instance()->ShowCongratulation(lines, true, [this] { OfferAgain(); });
}

void PopupGacha::OfferAgain() {
  CheckButtonSpin();
  PopupManager::Instance()->StartRoutine(HideUntilPause(0, btn_Spin->object()));
}

void PopupGacha::EachFrame() {
  ScrollStrip();
  if (shownOwned_ != CratesOwned(idGachaSelect)) CheckButtonSpin();  // another popup gave some
  // The label is on only while the selected crate's cost is Waiting. If the wait runs out while
  // another crate is selected, the state turns free once the common one is picked again.
  if (txtTimeFree->object().isSwitchedOn()) CountDown();
}

// Moves the cards left in an endless loop. The remainder keeps each within half a length of the
// middle: with 4 cards the length is 660, and at scroll 100 the last card, at 495 - 100 = 395,
// wraps to -265. The cards that are switched on must come first in the list.
void PopupGacha::ScrollStrip() {
  const auto& cards = listComponnetGacha->listObjs;
  const auto count = std::ranges::count_if(cards, &SceneObject::isSwitchedOn);
  const float length = kStripStep * static_cast<float>(count);
  scrolled_ = std::fmod(scrolled_ + kStripSpeed * kFrameTime, length);
  for (int i = 0; i < count; ++i)
    UiRect::Of(*cards[i]).SetAnchoredPosition(
        {std::remainder(kStripStep * static_cast<float>(i) - scrolled_, length), 0});
}

// After 120 s of play 180 are left. The text is written only when the second changes. At zero the
// state turns free, and CheckButtonSpin hides the label, which stops further calls from EachFrame.
void PopupGacha::CountDown() {
  const int left = kFreeWait - TimePlay::timeGachaFree;
  if (std::exchange(shownWait_, left) != left)
    txtTimeFree->text = Text(GetText(Localization0::Free_in), ' ', MinutesAndSeconds(left));
  if (left > 0) return;
  SetFreeState(kFree);
  CheckButtonSpin();
}

void PopupGacha::BuyGacha() {
  const Item crate = CrateOf(idGachaSelect);
  MenuManager::Instance()->popupBuy->Show(
      PopupBuy::ItemType::Gacha, idGachaSelect, crate, PopupManager::NameOfItem(crate),
      PictureOf(crate), DataLoader::dataGacha.at(idGachaSelect).cost, CratesOwned(idGachaSelect),
      -1, true, [this] { OfferAgain(); });
}

void PopupGacha::ShowInforBox() {
  const bool isEpic = idGachaSelect == kEpic;
  objInfor->Switch(true);
  txtName->text = PopupManager::NameOfItem(CrateOf(idGachaSelect));
  txtName->color = isEpic ? kEpicName : Color{1, 1, 1, 1};
  imgBox->sprite = PictureOf(CrateOf(idGachaSelect));
  ShowOdds(isEpic ? PercentBox2 : PercentBox1);
  listComponnetGacha->object().Switch(false);
}

// Adds up the weights of a group's items and shows their share of the whole. Both ends of a range
// count, so 11 to 30 weighs 20, and with a last endWeight of 100 the label reads 20%. This relies
// on the ranges running on from 1 without gaps, the highest last.
void PopupGacha::ShowOdds(const Groups& groups) {
  const ListInforGacha crate(DataLoader::dataGacha.at(idGachaSelect));
  for (size_t i = 0; i < groups.size(); ++i) {
    std::vector<InforReward> lines;
    int weight = 0;
    for (const InforGacha& content : crate.inforSpin) {
      if (!std::ranges::count(groups[i], NameOf(content.item))) continue;
      lines.push_back({content.item, content.amount});
      weight += content.endWeight - content.startWeight + 1;
    }
    Label& label = *txtPercentItem.at(i);
    label.text = Text(std::lround(100.0 * weight / crate.inforSpin.back().endWeight), '%');
    FillCards(label.object().parent()->FindAllInChildren<CardBase>(), lines);
  }
}

void PopupGacha::DisableInforBox() {
  objInfor->Switch(false);
  listComponnetGacha->object().Switch(true);
}

}  // namespace game
