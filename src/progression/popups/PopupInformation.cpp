/*
 * Shows what an item needs, how much of it the player owns and where to get more. `SourcesOf` maps
 * the item to places, and `Show` switches on their cards; `ShowWarning` does the same with a
 * reason for the lack. `BtnInfor` closes this popup and opens the chosen place, in several cases
 * with `ShowGains` as the closing callback, so that the coins and the form behind are brought up
 * to date.
 */
#include "progression/popups/PopupInformation.h"

#include "menus/shell/FormBase.h"
#include "menus/shell/MenuManager.h"
#include "menus/shell/TopBar.h"
#include "progression/daily/PopupGacha.h"
#include "progression/daily/PopupGift.h"
#include "progression/daily/PopupLuckySpin.h"
#include "progression/popups/PopupManager.h"
#include "progression/shop/InappPopup.h"

namespace game {
namespace {

constexpr Color kWarning{1, 0.92156863f, 0.015686275f, 1};

// Whatever is neither gold nor gems is taken for a fragment.
Localization0 LackOf(Item item) {
  if (item == Item::Gold) return Localization0::Not_enough_Golds_to_Upgrade;
  if (item == Item::Gem) return Localization0::Not_enough_Gems_to_Unlock;
  return Localization0::Not_enough_Fragments_to_Unlock_RankUp;
}

// Or the form would go on counting, and selling, as if he had come back with nothing.
void ShowGains() {
  MenuManager& menu = *MenuManager::Instance();
  menu.topUI->ShowCoin();
  menu.formCurrent->ReturnFromShop();
}

// The callback is set at each opening, because a popup keeps the one from its last opener.
void Open(PopupBase& source) {
  source.OnClosed = ShowGains;
  source.Show();
}

}  // namespace

// The order within a list has no effect: each value is an index into `card_ListInfor`, and the
// cards keep their own places.
std::vector<PopupInformation::Source> PopupInformation::SourcesOf(Item item) {
  switch (item) {
    case Item::Gold:
    case Item::Gem:
      return {Packs, LuckySpin, StarChests, ItemShop, Gifts};
    case Item::M4A1_Fragment:
    case Item::Machine_Gun_Fragment:
      return {Crates, Packs, LuckySpin, StarChests, ItemShop};
    case Item::Ice_Gun_Fragment:
    case Item::Sniper_Fragment:
    case Item::MGL_140_Fragment:
    case Item::Spread_Gun_Fragment:
    case Item::Flame_Gun_Fragment:
    case Item::Laser_Gun_Fragment:
    case Item::Rocket_Fragment:
    case Item::Fc10_Gun_Fragment:
      return {Crates, Packs, StarChests, ItemShop};
    case Item::Thunder_Shot_Fragment:
    case Item::Yoo_na_Fragment:
    case Item::Dvornikov_Fragment:
      return {Crates, Packs, ItemShop};
    case Item::John_D_Fragment:
      return {Crates, Packs, LuckySpin, ItemShop};
    case Item::Ct9_Gun_Fragment:
      return {Crates, Packs};
    // An item without a case is logged and gets no sources, so the popup opens with no place to go
    // to.
    default:
      Log::Error("Lỗi loại Item");
      return {};
  }
}

void PopupInformation::Show(Item itemTarget, int amountNeed) {
  Show();
  txtNote->text = GetText(Localization0::Collect_Fragments_to_Unlock_RankUp);
  // Goes back to the first map and difficulty, so that a choice from an earlier item is not
  // carried over.
  indexMap_StarGift = indexDifficult_StarGift = 0;
  // The popup is used again for other items, so the cards of the last one must go before the new
  // ones are switched on.
  for (const Ref<CardBase>& card : card_ListInfor) card->object().Switch(false);
  for (const Source source : SourcesOf(itemTarget))
    card_ListInfor.at(source)->object().Switch(true);
  const bool isMoney = itemTarget == Item::Gold || itemTarget == Item::Gem;
  // One card serves both uses, so its name is written at every showing: the shop for gold and
  // gems, packs for fragments.
  card_ListInfor[Packs]->txt_Name->text =
      GetText(isMoney ? Localization0::Shop : Localization0::Packs);
  PopupManager::Instance()->FillCard(*card_Solo, itemTarget, amountNeed);
  card_Solo->txt_Name->text = PopupManager::NameOfItem(itemTarget);
  card_Solo->txt_Description->text =
      Text(GetText(Localization0::Available), ": ", PopupManager::Owned(itemTarget));
}

void PopupInformation::ShowWarning(Item itemTarget, int amountNeed, const std::string& note) {
  Show(itemTarget, amountNeed);
  // Written after `Show`, which puts its own note there. An empty `note` falls back to a text
  // chosen by the item.
  txtNote->text = note.empty() ? GetText(LackOf(itemTarget)) : note;
  txtNote->color = kWarning;
  object().PutLast();
}

void PopupInformation::BtnInfor(int source) {
  PopupManager& popups = *PopupManager::Instance();
  MenuManager& menu = *MenuManager::Instance();
  // Closes first, so this popup's own `OnClosed` has run before another window opens. `card_Solo`
  // is still read below to learn which item was wanted.
  OnClose();
  switch (source) {
    case Crates:
      menu.CloseFormPopup();  // the crates would open behind it
      popups.ShowGacha();
      // Set after `ShowGacha`, so that this is the callback left in place when the crates close.
      popups.mPopupGacha->OnClosed = ShowGains;
      return;
    case Packs:
      // Gems and gold each open their own part of the shop; anything else opens the packs and then
      // asks for one with that item.
      if (card_Solo->item == Item::Gem) return popups.ShowInapp(INAPP_TYPE::MS, nullptr);
      if (card_Solo->item == Item::Gold) return popups.ShowInapp(INAPP_TYPE::COINS, nullptr);
      popups.ShowInapp(INAPP_TYPE::PACKS, nullptr);
      return popups.mInappPopup->OfferPackWith(card_Solo->item);
    case LuckySpin:
      return Open(menu.Need(menu.popupLuckySpin));
    case StarChests:
      return OpenStarChests();
    case ItemShop:
      return popups.ShowShopItem(ShowGains);
    case Gifts:
      return Open(menu.Need(menu.popupGift));
  }
}

void PopupInformation::OpenStarChests() const {
  // The selection is static and must be made before `ChangeForm`, so that it is in place when the
  // campaign form opens.
  MenuManager::IDMapSelect = indexMap_StarGift;
  MenuManager::IDDifficultSelect = indexDifficult_StarGift;
  MenuManager::IDLevelSelect = 0;
  MenuManager::Instance()->ChangeForm(FormUI::UICampaign, FormUI::Menu);
}

}  // namespace game
