/*
 * Lets the player page through the VIP levels and collect the one-time gift of each. vipLevel is
 * the index of the page on view, not the player's own level, and ShowVipPanel redraws everything
 * from it. Opening, paging and claiming all end in that redraw, so a change to the ladder has to
 * come before it.
 */
#include "progression/rewards/VipPopup.h"

#include "core/data/DataLoader.h"
#include "core/persistence/ProfileManager.h"
#include "menus/shell/MenuManager.h"
#include "menus/tutorial/CardTutorial.h"
#include "menus/tutorial/TutorialUI.h"
#include "menus/tutorial/TutorialUIManager.h"
#include "online/analytics/FireBaseManager.h"
#include "progression/popups/PopupManager.h"
#include "progression/popups/PopupParts.h"
#include "progression/rewards/VipBar.h"
#include "progression/rewards/VipPopupDescript.h"
#include "progression/shop/InAppProfile.h"

namespace game {
namespace {

constexpr auto kVipTutorial = TutorialUIManager::Tut_LevelUpVip;

VipProfile& Ladder() { return ProfileManager::inAppProfile->vipProfile; }

std::vector<InforReward> GiftOf(int level) {
  const VipReward& gift = DataLoader::vipData.Levels.at(level).nowReward;
  return LinesOf(gift.items, gift.amounts);
}

}  // namespace

void VipPopup::Show() {
  WidePopup::Show();
  // The ladder gives -1 for a player without a level, and he starts on the first page.
  vipLevel = std::max(Ladder().level(), 0);
  FireBaseManager::LogMarketing(FireBaseManager::VIPGET_MARKETING, vipLevel);
  txtNote->text = GetText(Localization0::You_will_get_40_vip_points_for_every_spent);
  ShowVipPanel();
  if (TutorialUIManager::IsRunning(kVipTutorial)) LeadTutorial();
}

void VipPopup::LeadTutorial() {
  TutorialUIManager& tutorial = *MenuManager::Instance()->tutorial;
  const auto& cards = tutorial.listTutorialUI.at(kVipTutorial)->cardsTutorial;
  // The tutorial cards get their targets from this popup, which has to happen before Advance moves
  // the tutorial on to the next step.
  cards.at(1)->obj_Target = obj_ListTextDailyBenefits;
  cards.at(2)->obj_Target = btn_GetReward->object();
  tutorial.Advance(kVipTutorial, 1);
}

void VipPopup::OnClose() {
  // A second close does nothing, so isClosed runs once for each opening, and before the base class
  // closes the popup.
  if (!isActive) return;
  if (isClosed) Guarded("VipPopup", [this] { isClosed(true); });
  WidePopup::OnClose();
}

void VipPopup::ShowVip(int index) {
  PopupManager::Click();
  // The index must lie within the table of levels, since the panel looks it up with at().
  vipLevel = index;
  ShowVipPanel();
}

void VipPopup::CheckReward() {
  // Goes over the badges rather than the levels; the position of a badge is the index of its
  // level.
  for (int level = 0; level < std::ssize(imgThongBaos); ++level) ActiveThongBao(level);
}

void VipPopup::ActiveThongBao(int level) {
  imgThongBaos.at(level)->Switch(Ladder().CanClaim(level));
}

void VipPopup::ShowCurrentInfo() { vipBar->Show(); }

void VipPopup::ShowBtnVip() { ShowOnly(imgBtnVips, vipLevel); }

void VipPopup::ShowVipPanel() {
  CheckReward();
  ShowCurrentInfo();
  ShowBtnVip();
  vipDes->Show(DataLoader::vipData.Levels.at(vipLevel));
  // The icons have an entry for no level in front, hence the + 1: page 0 uses icon 1.
  imgLevel->sprite = PopupManager::Instance()->spriteVip.at(vipLevel + 1);
  FillCards(cardsOfGift, GiftOf(vipLevel));
  // The button follows whether the gift can be claimed now, while the received mark follows
  // whether a gift is still there. They are separate questions to the ladder.
  btn_GetReward->interactable = Ladder().CanClaim(vipLevel);
  obj_EffectBtnGetReward->Switch(btn_GetReward->interactable);
  imgReceived->Switch(!Ladder().HasGift(vipLevel));
}

void VipPopup::GetVipReward() {
  // Asked again here and not left to the button, so that a repeated call does not pay twice.
  if (!Ladder().CanClaim(vipLevel)) return;
  PopupManager::Click();
  // Received before the redraw, so that the button, the badges and the received mark already show
  // the new state.
  Ladder().ReceiveGift(E_VipGiftStyle::Rewards, vipLevel);
  ShowVipPanel();
  PopupManager::Instance()->ShowCongratulation(GiftOf(vipLevel), true);
  // The gift is already paid and shown here; only the tutorial steps need the menu, and they are
  // skipped where there is none.
  if (!MenuManager::Instance()) return;
  MenuManager::Instance()->tutorial->Advance(kVipTutorial, 3);
  MenuManager::Instance()->tutorial->MarkDone(kVipTutorial);
}

}  // namespace game
