/*
 * Runs the weapon form: it copies the saved weapons into data_, shows one tab of them as cards and
 * keeps one weapon chosen. ChangeTab picks the weapon to start with and passes its card to
 * ClickToWeapon, which equips the weapon if it is owned and calls ShowChosen to refresh stage,
 * table, buttons and tips. The static indexTab and indexWeapon decide what Chosen returns, so they
 * are set before anything is drawn. The data has to be loaded before a tab is opened, as Show
 * does.
 */
#include "menus/weapons/FormWeapon2.h"

#include "core/persistence/ProfileManager.h"
#include "engine/Utf8.h"
#include "menus/effects/EffectUnlock.h"
#include "menus/growth/GrowthButtons.h"
#include "menus/growth/RankUpPanel.h"
#include "menus/growth/UpgradePanel.h"
#include "menus/preview/PreviewKorrin.h"
#include "menus/preview/PreviewWeapon.h"
#include "menus/shell/MenuManager.h"
#include "menus/shell/ShopTips.h"
#include "online/adverts/AdiveryManager.h"
#include "progression/Prices.h"
#include "progression/popups/Dialog2.h"
#include "progression/popups/PopupManager.h"

namespace game {
namespace {

constexpr float kLayoutWait = 0.04f;  // s until the list has its new length
constexpr float kFullPercent = 100;

// The number that the player sees.
float Shown(PropertiesWeapon::Kind kind, float value, bool isGrenade) {
  switch (kind) {
    case PropertiesWeapon::Damage:
      return std::trunc(value * 10);
    case PropertiesWeapon::Firerate:
      // The value is the time between shots, so a shorter one gives a higher number: 0.25 gives
      // 40. Zero or less can't be divided by and counts as 100.
      return value > 0 ? std::trunc(10 / value) : 100;
    case PropertiesWeapon::Critical:
      return value * kFullPercent;
    case PropertiesWeapon::Range:
      return isGrenade ? std::trunc(value * 100) : value;
    default:
      return value;
  }
}

void ShowProperty(CardAttributeWeapon& line, const PropertiesWeapon& property, bool isGrenade) {
  const auto shown = [&](float value) { return Shown(property.kind, value, isGrenade); };
  const bool isChance = property.kind == PropertiesWeapon::Critical;
  line.txt_Name->text = UpperCase(property.title);
  line.img_Main->sprite = PopupManager::Instance()->spriteIconProperty.at(property.kind);
  line.unit = isChance ? "%" : "";
  line.valueCurrent = shown(property.valueCurrent);
  line.valueNext = shown(property.valueNext);
  // A chance is measured against the full 100 percent, not against the best weapon of the tab.
  line.valueMax = isChance ? kFullPercent : shown(property.valueMax);
  line.valueMineMax = shown(property.valueMineMax);
  line.valueNextRank = shown(property.valueNextRank);
  line.ShowValues();
}

// A gun not yet owned wants the price that unlocks it, an owned one the price of its next rank.
MoneyUpgrade FragmentsFor(const InforWeapon& gun) {
  return gun.isUnlock ? MoneyUpgrade{gun.CurrencyRankUp, gun.costRankUp} : gun.UnlockPrice();
}

}  // namespace

void FormWeapon2::AtCreation() {
  FormGrowth::AtCreation();
  for (int i = 0; i < kTabs; ++i) cardsTab[i]->button->clicked.Add([this, i] { BtnTab(i); });
  for (int i = 0; i < std::ssize(cardsWeapon); ++i) {
    // The card's place in the list is also the weapon's id and its index in data_.
    cardsWeapon[i]->idCard = i;
    cardsWeapon[i]->button->clicked.Add([this, i] { BtnWeapon(*cardsWeapon[i]); });
  }
  buttons->unlockByFrag->OnClick([this] { BtnUnlock(false); });
  buttons->unlockByGem->OnClick([this] { BtnUnlock(true); });
  popUpUpgrade->confirm->OnClick([this] { BtnUpgrade(); });
  popUpRankUp->confirm->OnClick([this] { BtnRankUp(); });
  // Listed with the other popups, so ClosePopup can be asked to end the unlock effect, too.
  Obj_Popup.push_back(effUnlock->object());
}

void FormWeapon2::ClosePopup(SceneObject& popup) {
  if (&popup == &effUnlock->object()) return effUnlock->EndEffectUnlock();
  FormGrowth::ClosePopup(popup);
}

void FormWeapon2::Show() {
  FormBase::Show();
  if (const Ref<AdiveryManager>& adverts = AdiveryManager::Instance())
    adverts->ShowWeaponShopBanner();
  // Forgetting the stage makes ShowChosen set up the preview again, even for the same weapon as
  // last time.
  onStage_.reset();
  ClosePopupUpgrade();
  ReloadDataAll();

  const InforWeapon& first = GetData(0, 0);
  const bool isFirstAffordable =
      !first.IsAtLastLevel() && IsMoney(first.costUpgrade.item) && CanAfford(first.costUpgrade);
  constexpr auto kTutorial = TutorialUIManager::Tut_UpgradeWeapon;
  const bool isDue = isFirstAffordable && MenuManager::Instance()->tutorial->IsDue(kTutorial);
  // The tutorial upgrades the first primary weapon, so its tab takes the place of the one asked
  // for.
  if (isDue || TutorialUIManager::IsRunning(kTutorial))
    MenuManager::indexTabSpecial = ETypeWeapon::PRIMARY;
  ChangeTab(static_cast<int>(MenuManager::indexTabSpecial));
  LeadToUpgrade(isFirstAffordable, Chosen().costUpgrade);
}

void FormWeapon2::OnClose() {
  if (const Ref<AdiveryManager>& adverts = AdiveryManager::Instance())
    adverts->HideWeaponShopBanner();
  // The next opening starts at the primary tab unless another one is asked for by then.
  MenuManager::indexTabSpecial = ETypeWeapon::PRIMARY;
  effUnlock->EndEffectUnlock();
  FormBase::OnClose();
}

// The chosen weapon stays: an open panel must not come to sell another.
void FormWeapon2::ReturnFromShop() {
  ReloadDataAll();
  for (const InforWeapon& weapon : data_[indexTab]) ShowCard(weapon.id);
  ShowChosen();
  RefillPanels();
}

void FormWeapon2::ReloadDataAll() {
  for (int tab = 0; tab < kTabs; ++tab) {
    const auto kind = static_cast<ETypeWeapon>(tab);
    data_[tab].clear();
    for (int id = 0; id < InforWeapon::Count(kind); ++id)
      data_[tab].push_back(InforWeapon::Read(kind, id));
  }
  GetMaxProperty();
}

void FormWeapon2::ReloadData(int tab, int weapon) {
  data_.at(tab).at(weapon) = InforWeapon::Read(static_cast<ETypeWeapon>(tab), weapon);
  GetMaxProperty();
}

// Gives the weapons of a tab their best value as valueMax, row by row. It needs at least one
// weapon in each tab, and the same rows in the same order for all weapons of a tab. It also runs
// after a single weapon is reloaded, because that one may have changed the best value.
void FormWeapon2::GetMaxProperty() {
  for (std::vector<InforWeapon>& weapons : data_) {
    for (size_t row = 0; row < weapons.front().properties.size(); ++row) {
      const auto top = [row](const InforWeapon& weapon) {
        return weapon.properties[row].valueMineMax;
      };
      const auto [least, most] = std::ranges::minmax_element(weapons, {}, top);
      // For a firing interval the lowest value is the best: of 0.2 and 0.25, 0.2 is taken.
      const bool isInterval = least->properties[row].kind == PropertiesWeapon::Firerate;
      const float best = top(isInterval ? *least : *most);
      for (InforWeapon& weapon : weapons) weapon.properties[row].valueMax = best;
    }
  }
}

void FormWeapon2::BtnTab(int index) {
  PopupManager::Click();
  ChangeTab(index);
}

void FormWeapon2::ChangeTab(int index) {
  const std::vector<InforWeapon>& weapons = GetArrayData(index);
  // Both indices are set before the cards are drawn, since ShowCard reads the tab from here. The
  // weapon stays 0 if none in the tab is equipped.
  indexTab = index;
  indexWeapon = 0;
  for (int i = 0; i < kTabs; ++i) cardsTab[i]->obj_Active->Switch(i == index);
  for (const Ref<CardWeapon>& card : cardsWeapon)
    card->object().Switch(card->idCard < std::ssize(weapons));
  for (const InforWeapon& weapon : weapons) {
    ShowCard(weapon.id);
    if (weapon.isEquiped) indexWeapon = weapon.id;
  }
  ClickToWeapon(*cardsWeapon[indexWeapon]);
  inforFrag->object().Switch(IsGunTab());
  obj_Passives->Switch(IsGunTab());
  StartRoutine(ScrollListCardWeapon());
}

Routine FormWeapon2::ScrollListCardWeapon() {
  const float last = std::max<float>(std::ssize(data_[indexTab]) - 1, 1);
  // The first card gives 1 and the last 0; the second of five gives 1 - 1/4 = 0.75. With a single
  // weapon, last is held at 1 to avoid dividing by zero.
  const Vec2 place{0, 1 - indexWeapon / last};
  scrollbarWepon->SetProgress(place);
  co_await Seconds(kLayoutWait);
  // Set once more, because the list may still have had the length of the previous tab the first
  // time.
  scrollbarWepon->SetProgress(place);
}

void FormWeapon2::ShowCard(int id) {
  const InforWeapon& weapon = GetData(indexTab, id);
  CardWeapon& card = *cardsWeapon.at(id);
  weapon.Now().ShowOn(card);
  ShowRankEffect(card, weapon.TotalRank());
  card.obj_Lock->Switch(!weapon.isUnlock);
  card.obj_Equiped->Switch(weapon.isEquiped && Tab() != ETypeWeapon::SPECIAL);
  card.objProgressFragment->Switch(IsGunTab() && !weapon.IsAtLastLevel());
  const MoneyUpgrade wanted = FragmentsFor(weapon);
  if (IsGunTab()) card.ShowFragments(PopupManager::Owned(wanted.item), wanted.value);
}

void FormWeapon2::ShowRankEffect(CardWeapon& card, int rank) const {
  card.ShowRankEffect(IsGunTab() ? aniRank.at(rank) : "");
}

void FormWeapon2::BtnWeapon(const CardWeapon& card) {
  PopupManager::Click();
  ClickToWeapon(card);
}

void FormWeapon2::ClickToWeapon(const CardWeapon& card) {
  indexWeapon = card.idCard;
  if (Chosen().isUnlock) EquipWeapon(indexWeapon);
  for (const Ref<CardWeapon>& one : cardsWeapon) one->obj_Active->Switch(one == &card);
  ShowChosen();
}

// Special guns are found in the fight, so none of them is saved as equipped.
void FormWeapon2::EquipWeapon(int indexWeaponNew) {
  // For special guns this mark in data_ is all that is kept here, and ChangeTab uses it to find
  // the choice again.
  for (InforWeapon& weapon : data_[indexTab]) weapon.isEquiped = weapon.id == indexWeaponNew;
  if (Tab() == ETypeWeapon::SPECIAL) return;
  if (Tab() == ETypeWeapon::PRIMARY) ProfileManager::rifleGunCurrentId->setValue(indexWeaponNew);
  if (Tab() == ETypeWeapon::KNIFE) ProfileManager::meleCurrentId->setValue(indexWeaponNew);
  if (Tab() == ETypeWeapon::GRENADE) ProfileManager::grenadeCurrentId->setValue(indexWeaponNew);
  for (const Ref<CardWeapon>& card : cardsWeapon)
    card->obj_Equiped->Switch(card->idCard == indexWeaponNew);
}

void FormWeapon2::ShowChosen() {
  // An empty onStage_ differs from any value, so this also holds after the reset in Show. The rank
  // counts too: a rank-up renews the preview, while a level gained within the same rank leaves it
  // alone.
  if (onStage_ != std::array{indexTab, indexWeapon, Chosen().rankUpped}) ShowOnStage();
  LoadTableInfor();
  OpenUnlockOrUpgrade();
  CheckTipsAll();
}

void FormWeapon2::ShowOnStage() {
  const InforWeapon& weapon = Chosen();
  PreviewKorrin& soldier = preview->Soldier();
  if (!onStage_) {  // he carries a gun also while he throws
    const int inUse = *ProfileManager::rifleGunCurrentId;
    soldier.OnSetSkinByRank(ETypeWeapon::PRIMARY, inUse, GetData(0, inUse).rankUpped);
  }
  soldier.OnSetSkinByRank(Tab(), indexWeapon, weapon.rankUpped);
  preview->OnShow(Tab(), indexWeapon, weapon.levelWeapon, weapon.rankUpped);
  onStage_ = {indexTab, indexWeapon, weapon.rankUpped};
}

void FormWeapon2::LoadTableInfor() {
  const InforWeapon& weapon = Chosen();
  for (size_t i = 0; i < attributes.size(); ++i) {
    const bool hasRow = i < weapon.properties.size();
    attributes[i]->object().Switch(hasRow);
    if (hasRow) ShowProperty(*attributes[i], weapon.properties[i], Tab() == ETypeWeapon::GRENADE);
  }
  ShowPlate(weapon.Now());
}

void FormWeapon2::CheckTipsAll() {
  for (int tab = 0; tab < kTabs; ++tab) cardsTab[tab]->obj_Open->Switch(CheckTipsListWeapon(tab));
}

// Goes through the whole tab without stopping at the first tip, because each card of the open tab
// needs its own. For the other tabs just the result counts, for the mark on the tab.
bool FormWeapon2::CheckTipsListWeapon(int indexTabCheck) {
  bool hasAny = false;
  for (const InforWeapon& weapon : GetArrayData(indexTabCheck)) {
    const bool hasTip = CheckTipsUnlockOrUpgrade(indexTabCheck, weapon.id);
    if (indexTabCheck == indexTab) cardsWeapon[weapon.id]->obj_Tip->Switch(hasTip);
    hasAny |= hasTip;
  }
  return hasAny;
}

bool FormWeapon2::CheckTipsUnlockOrUpgrade(int indexTabCheck, int indexWeaponCheck) {
  const std::vector<bool> tips =
      ShopTips::CheckTipWeapon(static_cast<ETypeWeapon>(indexTabCheck), indexWeaponCheck);
  // The buttons speak for the chosen weapon alone, so the check of another one must not touch
  // them.
  if (indexTabCheck == indexTab && indexWeaponCheck == indexWeapon) {
    buttons->unlockByFrag->tip->Switch(tips[ShopTips::UnlockByFragments]);
    buttons->unlockByGem->tip->Switch(tips[ShopTips::UnlockByGems]);
    buttons->upgrade->tip->Switch(tips[ShopTips::Upgrade]);
    buttons->rankUp->tip->Switch(tips[ShopTips::RankUp]);
  }
  return tips[ShopTips::Any];
}

void FormWeapon2::FillUpgradePanel() {
  const Standing now = Chosen().Now();
  popUpUpgrade->Fill(now, {.level = now.level + 1, .power = Chosen().powerNext}, attributes);
  ShowRankEffect(*popUpUpgrade->card, now.rank);
}

void FormWeapon2::FillRankUpPanel() {
  const Standing now = Chosen().Now();
  // A gun at level 10 stays at 10 and gets the next rank; a grenade goes to level 11 with it.
  const Standing next{now.name, Chosen().spriteWeaponNext, IsGunTab() ? now.level : now.level + 1,
                      now.rank + 1};
  popUpRankUp->Fill(now, next, attributes);
  popUpRankUp->ShowFragments(FragmentsWanted());
  ShowRankEffect(*popUpRankUp->cardOld, now.rank);
  // For a gun, the next rank still has to be an index of aniRank, so at most 4.
  ShowRankEffect(*popUpRankUp->cardNew, next.rank);
}

MoneyUpgrade FormWeapon2::FragmentsWanted() const { return FragmentsFor(Chosen()); }

void FormWeapon2::BtnInforPassive(int index) {
  const InforWeapon& gun = Chosen();
  PopupManager::Instance()->ShowDialog(
      {}, Dialog2::kMessage, SpellOut(gun.passiveDesc.at(index)).value_or(""),
      Text(gun.nameWeapon, " (", GetText(Localization0::Passive), " ", index + 1, ")"));
}

}  // namespace game
