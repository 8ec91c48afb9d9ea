/*
 * Fills one row of the daily quest list and carries the player to the place where the quest can be
 * done. Show stores the destination that OnGoPopup later reads, so it has to run before the go
 * button is of use. SetState is separate and chooses the button and whether the progress is
 * visible.
 */
#include "progression/quests/ui/QuestRow.h"

#include "menus/main_menu/FormMainMenu.h"
#include "menus/shell/MenuManager.h"
#include "progression/popups/PopupManager.h"
#include "progression/popups/PopupParts.h"
#include "progression/quests/DailyQuestProfile.h"
#include "progression/shop/InappPopup.h"

namespace game {

void QuestRow::Show(const DailyQuestManager::InforQuest& quest,
                    DailyQuestManager::Progress progress, EIDPopup idPopup) {
  IDPopup = idPopup;
  txtMission->text = quest.Desc();
  txtGo->text = GetText(Localization0::Go);
  txtClaim->text = GetText(Localization0::Claim);
  PopupManager::Instance()->FillCard(*itemReward, quest.item, quest.amount);
  // With a total of 3 and a requirement of 5 the label reads "3/5", and the bar is filled from the
  // same pair.
  txtTotal->text = Text(progress.total, '/', progress.requirement);
  imgLine->fillAmount = PartOf(progress.total, progress.requirement);
}

void QuestRow::SetState(int state) {
  // The state serves as the index into objClaim, so the order of that list in the scene must match
  // the state numbers.
  ShowOnly(objClaim, state);
  objProgress->Switch(state != DailyQuestProfile::COMPLETED);
}

void QuestRow::OnGoPopup() {
  // Open popups are cleared first, so that the destination does not open beneath or among them.
  MenuManager::Instance()->ClearPopUpStack();
  FormMainMenu& menu = *MenuManager::Instance()->formMainMenu;
  // The lambda captures nothing and looks the main menu up again when the shop closes, so it does
  // not depend on this row still existing.
  const auto openShop = [](INAPP_TYPE tab) {
    PopupManager::Instance()->ShowInapp(
        tab, [](bool) { MenuManager::Instance()->formMainMenu->ShowBadges(); });
  };
  // A destination without a case here only clears the popups and leaves the player where that puts
  // him.
  switch (IDPopup) {
    case EIDPopup::CAMPAIGN:
      return menu.OnCampaign();
    case EIDPopup::BOSSMODE:
      return menu.OnBossMode();
    case EIDPopup::ENDLESS:
      return menu.OnEndless();
    case EIDPopup::INAPP_GEM:
      return openShop(INAPP_TYPE::MS);
    case EIDPopup::INAPP_GOLD:
      return openShop(INAPP_TYPE::COINS);
    case EIDPopup::LUCKY_SPIN:
      return menu.OnShowLuckySpin();
    case EIDPopup::ONLINE_REWARD:
      return menu.OnShowGift();
    case EIDPopup::SHOP_WEAPON:
      return menu.OnShowShop();
    case EIDPopup::SHOP_CHARACTER:
      return menu.OnShowCharacter();
    case EIDPopup::LUCKY_GACHA:
      return menu.OnShowGacha();
    case EIDPopup::PvP:
      return menu.BtnPVP();
  }
}

}  // namespace game
