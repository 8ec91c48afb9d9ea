#include "menus/growth/FormGrowth.h"

#include "engine/ui/Fingers.h"
#include "menus/effects/EffectUpgrade.h"
#include "menus/growth/GrowthButtons.h"
#include "menus/growth/RankUpPanel.h"
#include "menus/growth/UpgradePanel.h"
#include "menus/shell/MenuManager.h"
#include "progression/Prices.h"
#include "progression/popups/PopupInformation.h"
#include "progression/popups/PopupManager.h"

namespace game {
namespace {

enum TutorialCard { kOnUpgradeButton = 1, kOnConfirmButton, kPraise };

constexpr float kBurstScale = 0.5f;
constexpr float kRestBeforeRankUp = 1;  // s without a touch

TutorialUIManager& Guide() { return *Menu().tutorial; }

}  // namespace

void FormGrowth::AtCreation() {
  buttons->upgrade->OnClick([this] { BtnPopupUpgrade(); });
  buttons->rankUp->OnClick([this] { BtnPopupRankUp(); });
  popUpUpgrade->close->clicked.Add([this] { ClosePopupUpgrade(); });
  popUpRankUp->close->clicked.Add([this] { ClosePopupRankUp(); });
  inforFrag->clicked.Add([this] { BtnInforFrag(); });
  Obj_Popup = {popUpUpgrade->object(), popUpRankUp->object()};
  obj_ListTut = {buttons->upgrade->object(), popUpUpgrade->confirm->object()};
}

// The shop may have taken the form's place while its buttons were hidden for a moment.
void FormGrowth::WhenSwitchedOn() { buttons->object().Switch(true); }

void FormGrowth::ShowPlate(const Standing& chosen) const {
  chosen.ShowOn(*txt_Name, *img_BGName, *img_Rank, *txt_Power);
}

void FormGrowth::BtnPopupUpgrade() {
  PopupManager::Click();
  popUpUpgrade->object().Switch(true);
  RefillPanels();
  Guide().Advance(tutorial_, kOnConfirmButton);
}

void FormGrowth::BtnPopupRankUp() {
  PopupManager::Click();
  popUpRankUp->object().Switch(true);
  RefillPanels();
}

void FormGrowth::RefillPanels() {
  if (popUpUpgrade->isActive()) {
    FillUpgradePanel();
    popUpUpgrade->confirm->OfferLike(*buttons->upgrade);
  }
  if (popUpRankUp->isActive()) {
    FillRankUpPanel();
    popUpRankUp->confirm->OfferLike(*buttons->rankUp);
  }
}

void FormGrowth::ClosePopupUpgrade() { popUpUpgrade->object().Switch(false); }

void FormGrowth::ClosePopupRankUp() { popUpRankUp->object().Switch(false); }

void FormGrowth::BtnInforFrag() {
  const MoneyUpgrade wanted = FragmentsWanted();
  MenuManager::Instance()->popupInformation->Show(wanted.item, wanted.value);
}

// A tutorial that points at what cannot be bought would hold the player there.
void FormGrowth::LeadToUpgrade(bool isFirstAffordable, MoneyUpgrade priceOfChosen) {
  if (!buttons->upgrade->IsOffered() || !CanAfford(priceOfChosen)) {
    if (TutorialUIManager::IsRunning(tutorial_)) Guide().CloseTutorial();
    return;
  }
  if (isFirstAffordable) Guide().StartIfDue(tutorial_);
  Guide().Advance(tutorial_, kOnUpgradeButton);
}

// The panel stays for the next level. At the end of a rank it gives way to the other one.
void FormGrowth::AfterUpgrade(float pause) {
  effUpgrade->ShowUpgrade(popUpUpgrade->card->object(), kBurstScale);
  Guide().Advance(tutorial_, kPraise);
  if (buttons->upgrade->IsOffered()) {
    RefillPanels();
    StartRoutine(HideFor(pause, popUpUpgrade->confirm->object()));
    world().Get<Fingers>().EndPause();
    return;
  }
  ClosePopupUpgrade();
  if (!buttons->rankUp->IsOffered()) return;
  BtnPopupRankUp();
  // It lies under the same finger, and takes gems.
  StartRoutine(HideUntilPause(kRestBeforeRankUp, popUpRankUp->confirm->object()));
}

}  // namespace game
