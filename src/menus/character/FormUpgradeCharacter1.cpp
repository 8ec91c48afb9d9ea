/*
 * Runs the screen where soldiers are viewed, unlocked, upgraded and ranked up. The choice is kept
 * in indexCharSelected, and Chosen reads that soldier's profile from ProfileManager. Select
 * changes the choice and then Redraw rebuilds cards, figures, offers and tips from the profiles,
 * so nothing shown is stored twice. The purchase handlers check first, pay next, then change the
 * profile and redraw. A soldier's number is his index in the profiles, cards, skills and models
 * alike, so these must keep the same order.
 */
#include "menus/character/FormUpgradeCharacter1.h"

#include "core/ThisPlatform.h"
#include "core/persistence/InforCharactor.h"
#include "core/persistence/ProfileManager.h"
#include "core/persistence/SettingProfile.h"
#include "fx/AudioClick.h"
#include "menus/campaign/CampaignProfile.h"
#include "menus/cards/CardChar.h"
#include "menus/character/NV_UI.h"
#include "menus/demos/DemoSpecialSkillManager.h"
#include "menus/effects/EffectUpgrade.h"
#include "menus/growth/GrowthButtons.h"
#include "menus/growth/RankUpPanel.h"
#include "menus/growth/UpgradePanel.h"
#include "menus/shell/CharacterTips.h"
#include "menus/shell/MenuManager.h"
#include "menus/shell/ReadingOrder.h"
#include "online/adverts/AdiveryManager.h"
#include "player/KorrinProfile.h"
#include "progression/Prices.h"
#include "progression/popups/Dialog2.h"
#include "progression/popups/PopupManager.h"
#include "progression/quests/DailyQuestManager.h"

namespace game {
namespace {

// Levels count from 0, and this one is the last that can be reached.
constexpr int kLastLevel = GameConfig::KORRIN_LEVEL_MAX_2;
// Rank r covers the levels from r * kLevelsOfRank up to the one before (r + 1) * kLevelsOfRank.
constexpr int kLevelsOfRank = GameConfig::KORRIN_LEVEL_RANKUP;
// Counted as RankUpped, which goes 0, 1, 2; RankBase is added for display alone.
constexpr int kLastRank = 2;
constexpr Color kGrey{0.5f, 0.5f, 0.5f, 1};
constexpr float kSquareScale = 0.78f;   // of both sides on a screen of 4:3
constexpr float kNotch = 70;            // interface units
constexpr float kSoldierX = -0.8f;      // on the stage
constexpr float kUpgradePause = 0.65f;  // s without buttons
constexpr float kRankUpPause = 0.6f;    // s
constexpr float kBurstScale = 0.5f;

bool IsOwned(int soldier) { return ProfileManager::InforChars.at(soldier)->IsUnLocked; }

Item ItemOf(int soldier) {
  return PopupManager::ConvertToIndexItem(ItemConvert::Character, soldier);
}

// The price at a level is what it costs to leave that level for the next, so callers pass the
// present level, not the wanted one.
MoneyUpgrade PriceAt(const KorrinProfile& soldier, int level) {
  return {soldier.GetItemID(level), soldier.ValueUpgrade(level)};
}

// Gathers what the cards and panels show of a soldier. One who is not owned counts as level 0
// whatever his profile holds, and the rank shown is his base rank plus the rank-ups bought.
Standing StandingOf(int id) {
  const KorrinProfile& soldier = *ProfileManager::korrins.at(id);
  return {soldier.name, PopupManager::Instance()->sprite_Item.at(static_cast<int>(ItemOf(id))),
          IsOwned(id) ? soldier.LevelUpgrade.Data() : 0, soldier.RankBase + soldier.RankUpped,
          soldier.Power()};
}

}  // namespace

KorrinProfile& FormUpgradeCharacter1::Chosen() const {
  return *ProfileManager::korrins.at(indexCharSelected);
}

// The place in listCardChar becomes the card's idCard, by which profiles are found later. The
// click handlers look the card up by index when they run, so i is captured by value.
void FormUpgradeCharacter1::AtCreation() {
  FormGrowth::AtCreation();
  for (int i = 0; i < std::ssize(listCardChar); ++i) {
    listCardChar[i]->idCard = i;
    listCardChar[i]->button->clicked.Add([this, i] { BtnCharacter(*listCardChar[i]); });
  }
  buttons->unlockByFrag->OnClick([this] { BtnUnlockCharByGold(); });
  buttons->unlockByGem->OnClick([this] { BtnUnlockCharByGem(); });
  popUpUpgrade->confirm->OnClick([this] { BtnUpgradeCharacter(); });
  popUpRankUp->confirm->OnClick([this] { BtnRankUpCharacter(); });
}

// The choice has to be made before LeadToUpgrade, whose price comes from Chosen().
void FormUpgradeCharacter1::Show() {
  FormBase::Show();
  if (const Ref<AdiveryManager>& adverts = AdiveryManager::Instance())
    adverts->ShowCharacterShopBanner();
  FitScreen();
  MenuManager::Instance()->obj_Characters->Switch(true);

  const bool isFirstAffordable = CharacterTips::CanUpgrade(*ProfileManager::korrins[0]);
  constexpr auto kTutorial = TutorialUIManager::Tut_UpgradeCharacter;
  // The tutorial is asked about only when the first soldier's upgrade can be paid for.
  const bool isDue = isFirstAffordable && MenuManager::Instance()->tutorial->IsDue(kTutorial);
  // The tutorial works on soldier 0, so he is put on view. Select does not touch the saved IDChar,
  // so this leaves the one who fights unchanged; otherwise the saved soldier is shown.
  Select(isDue || TutorialUIManager::IsRunning(kTutorial)
             ? 0
             : ProfileManager::settingProfile->IDChar.Data());
  LeadToUpgrade(isFirstAffordable, PriceAt(Chosen(), Chosen().LevelUpgrade));
}

// Both sides and the soldiers shrink together. Halfway between the shortest and the longest screen
// the scale is 0.78 + 0.22 / 2 = 0.89, and the soldiers stand at -0.8 * 0.89 = -0.712, so they
// keep their place relative to the sides.
void FormUpgradeCharacter1::FitScreen() {
  const Vec2 scale = Vec2{1, 1} * Lerp(kSquareScale, 1, ThisPlatform::Length01());
  rect_Left->object().SetLocalScale(scale);
  rect_Right->object().SetLocalScale(scale);
  ReadingOrder::PlaceAcross(*rect_Left, ThisPlatform::IsIphoneX() ? kNotch : 0);
  SceneObject& soldiers = *MenuManager::Instance()->obj_Characters;
  soldiers.SetLocalScale(scale);
  soldiers.SetLocalPosition({kSoldierX * scale.x, 0});
}

void FormUpgradeCharacter1::OnClose() {
  if (const Ref<AdiveryManager>& adverts = AdiveryManager::Instance())
    adverts->HideCharacterShopBanner();
  FormBase::OnClose();
}

// Amounts owned may have changed in the shop. The redraw comes first because the panels are filled
// from the attribute lines that it renews.
void FormUpgradeCharacter1::ReturnFromShop() {
  ClickToCharacter(*listCardChar[indexCharSelected]);
  RefillPanels();
}

void FormUpgradeCharacter1::BtnCharacter(const CardChar& card) {
  PopupManager::Click();
  ClickToCharacter(card);
}

// An owned soldier becomes the one who fights; one not owned is merely viewed. IDChar is set
// before Select so that the redraw already marks the right card as active.
void FormUpgradeCharacter1::ClickToCharacter(const CardChar& card) {
  if (IsOwned(card.idCard)) ProfileManager::settingProfile->IDChar.setValue(card.idCard);
  Select(card.idCard);
}

// The index is set first, as Redraw reads the soldier through it. The model is switched on before
// Show gives him his gun and starts his clips.
void FormUpgradeCharacter1::Select(int soldier) {
  indexCharSelected = soldier;
  const auto& models = MenuManager::Instance()->MainCharacters;
  for (int i = 0; i < std::ssize(models); ++i) models[i]->object().Switch(i == soldier);
  models.at(soldier)->Show();
  Redraw();
}

// Has to run after a change of choice, level or rank, since the widgets keep no link to the
// profiles.
void FormUpgradeCharacter1::Redraw() {
  ShowAvatarCharacters();
  ShowInforChar();
  CheckTips();
}

void FormUpgradeCharacter1::ShowAvatarCharacters() {
  for (const Ref<CardChar>& card : listCardChar) {
    const Standing soldier = StandingOf(card->idCard);
    card->img_Main->sprite = soldier.picture;
    card->txt_Name->text = soldier.name;
    card->img_Boder->color = soldier.RankColor();
    card->img_IconRank->sprite = soldier.RankIcon();
    card->obj_Lock->Switch(!IsOwned(card->idCard));
    // Open marks the soldier on view and Active the one who fights. They differ while a soldier
    // who is not owned is being looked at.
    card->obj_Open->Switch(card->idCard == indexCharSelected);
    card->obj_Active->Switch(card->idCard == ProfileManager::settingProfile->IDChar);
  }
}

void FormUpgradeCharacter1::ShowInforChar() {
  ShowPlate(StandingOf(indexCharSelected));
  ShowAttributes();
  ShowSkills();
  ShowOffers();

  // The same bar counts towards the unlocking at first and towards the next rank once he is owned.
  // It is hidden at the last level.
  const MoneyUpgrade wanted = FragmentsWanted();
  const int owned = PopupManager::Owned(wanted.item);
  obj_Frag->Switch(Chosen().LevelUpgrade < kLastLevel);
  txt_CostFrag->text = Text(owned, "/", wanted.value);
  img_ProcessFrag->fillAmount = FillOf(owned, wanted.value);
}

// Gives each attribute line the value now, after one more level, at the end of the next rank and
// at this soldier's maximum. At the last level the next value is that of the same level.
void FormUpgradeCharacter1::ShowAttributes() {
  const KorrinProfile& soldier = Chosen();
  // With ranks of 10 levels, RankUpped 0 gives (1 + 1) * 10 - 1 = 19 and RankUpped 1 gives 29.
  // RankUpped 2 also gives 29, because the next rank is held at kLastRank.
  const int endOfNextRank = (std::min(soldier.RankUpped + 1, kLastRank) + 1) * kLevelsOfRank - 1;
  for (int option = 0; option < std::ssize(attributes); ++option) {
    CardAttributeWeapon& line = *attributes[option];
    line.valueCurrent = soldier.GetOption(option);
    line.valueNext =
        soldier.GetOptionByLevel(option, std::min(soldier.LevelUpgrade + 1, kLastLevel));
    line.valueNextRank = soldier.GetOptionByLevel(option, endOfNextRank);
    line.valueMineMax = soldier.GetMaxOption(option);
    // The highest maximum among the soldiers, so it is the same whoever is chosen. It starts from
    // 0 again because the line object is reused between redraws.
    line.valueMax = 0;
    for (const auto& anyone : ProfileManager::korrins)
      line.valueMax = std::max(line.valueMax, anyone->GetMaxOption(option));
    line.ShowValues();
  }
}

void FormUpgradeCharacter1::ShowSkills() {
  const Skill& skill = skills.at(indexCharSelected);
  img_Skill->sprite = skill.icon;
  img_Skill->color = IsOwned(indexCharSelected) ? Color() : kGrey;
  txt_SkillName->text = GetText(skill.name);
  txt_Skill->text = GetText(skill.description);
  // The first passive comes with the first rank-up and the second with the second.
  txt_Passive1->color = Chosen().RankUpped >= 1 ? color_Enable : kGrey;
  txt_Passive2->color = Chosen().RankUpped >= 2 ? color_Enable : kGrey;
}

// Clears the offers, then makes those of one case: unlocking, the maximum reached, a level, or a
// rank. The order of the tests matters, as the later ones take it that he is owned and below the
// maximum.
void FormUpgradeCharacter1::ShowOffers() {
  const KorrinProfile& soldier = Chosen();
  const int level = soldier.LevelUpgrade;
  buttons->OfferNothing();
  txt_ConditionUnlock->text = Text(soldier.StarUnlock);
  txt_ConditionUnlock->object().Switch(!IsOwned(indexCharSelected) && LacksStars());
  if (!IsOwned(indexCharSelected)) {
    buttons->unlockByFrag->Offer(FragmentsWanted());
    // Stars bar the way with fragments; the offer for gems stands without them.
    buttons->unlockByFrag->ShowLocked(LacksStars());
    buttons->unlockByGem->Offer({Item::Gem, soldier.GemUnlock});
  } else if (level >= std::min<int>(kLastLevel, std::ssize(soldier.PriceUpgrade) - 1)) {
    buttons->obj_Maximum->Switch(true);
  } else if (level + 1 < (soldier.RankUpped + 1) * kLevelsOfRank) {
    buttons->upgrade->Offer(PriceAt(soldier, level));
  } else {
    buttons->rankUp->Offer(FragmentsWanted(), GemsOfRankUp());
  }
}

void FormUpgradeCharacter1::CheckTips() {
  const std::vector<bool> tips = CharacterTips::GetLisEnableTips();
  // Entry 0 of the list is not a soldier's, so soldier 0 reads entry 1.
  for (const Ref<CardChar>& card : listCardChar) card->obj_Note->Switch(tips.at(card->idCard + 1));
  buttons->upgrade->tip->Switch(CharacterTips::CanUpgrade(Chosen()));
  buttons->rankUp->tip->Switch(CharacterTips::CanRankUp(Chosen()));
  buttons->unlockByGem->tip->Switch(CanAfford({Item::Gem, Chosen().GemUnlock}));
  buttons->unlockByFrag->tip->Switch(CanAfford(FragmentsWanted()) && !LacksStars());
}

// Having exactly the number asked for is enough: 30 stars meet a demand of 30.
bool FormUpgradeCharacter1::LacksStars() const {
  return ProfileManager::_CampaignProfile->GetTotalStar() < Chosen().StarUnlock;
}

// Means the price of unlocking until he is owned and that of the next rank afterwards, so it must
// be read before a purchase changes either state.
MoneyUpgrade FormUpgradeCharacter1::FragmentsWanted() const {
  const KorrinProfile& soldier = Chosen();
  if (!IsOwned(indexCharSelected)) return {soldier.CurrencyUnlock, soldier.GoldUnlock};
  // RankUpped 0 and 1 pick the prices of the first and second rank-up. At 2 the index stays at 1,
  // so the bar and the tips can still ask without running past the second price.
  return {soldier.CurrencyRankUp, soldier.CostRankUp.at(std::min<int>(soldier.RankUpped, 1))};
}

MoneyUpgrade FormUpgradeCharacter1::GemsOfRankUp() const {
  return {Item::Gem, GemsForSoldierRank(Chosen().RankUpped)};
}

// The panel sets the present standing beside one that differs in level and power; name, picture
// and rank are not given again.
void FormUpgradeCharacter1::FillUpgradePanel() {
  const Standing now = StandingOf(indexCharSelected);
  popUpUpgrade->Fill(now, {.level = now.level + 1, .power = Chosen().Power(now.level + 1)},
                     attributes);
}

// The level stays the same on both sides, as a rank-up raises the rank alone and so opens further
// levels.
void FormUpgradeCharacter1::FillRankUpPanel() {
  const Standing now = StandingOf(indexCharSelected);
  popUpRankUp->Fill(now, {now.name, now.picture, now.level, now.rank + 1}, attributes);
  popUpRankUp->ShowFragments(FragmentsWanted());
}

void FormUpgradeCharacter1::BtnSkill() {
  PopupManager::Click();
  DemoSpecialSkillManager::Instance()->Show(skills.at(indexCharSelected).demo);
}

// The price is taken at the present level, before that is raised. Nothing happens unless the
// button is offering, which ShowOffers decides, so this cannot pass the end of a rank.
void FormUpgradeCharacter1::BtnUpgradeCharacter() {
  PopupManager::Click();
  KorrinProfile& soldier = Chosen();
  const MoneyUpgrade price = PriceAt(soldier, soldier.LevelUpgrade);
  if (!buttons->upgrade->IsOffered()) return;
  if (IsMoney(price.item) && !Pay({price}, "UpgradeChar")) return;
  soldier.LevelUpgrade.setValue(soldier.LevelUpgrade + 1);
  DailyQuestManager::Instance().MissionCharacterShop();

  AudioClick::Instance()->OnUpgrade();
  // The new level may be the last of its rank, and then this swaps the upgrade offer for the
  // rank-up.
  Redraw();
  AfterUpgrade(kUpgradePause);
}

void FormUpgradeCharacter1::BtnRankUpCharacter() {
  PopupManager::Click();
  if (!buttons->rankUp->IsOffered()) return;
  // Gems and fragments go into one payment, and a refusal leaves the rank alone. Both prices
  // depend on RankUpped, so they are worked out before it rises.
  if (!Pay({GemsOfRankUp(), FragmentsWanted()}, Text(object().name, "_RankUpFrag"))) return;
  Chosen().RankUpped.setValue(Chosen().RankUpped + 1);

  AudioClick::Instance()->OnBumb();
  Redraw();
  obj_EffectRankUpChar->object().Switch(true);
  obj_EffectRankUpChar->Play(0, "update");
  ClosePopupRankUp();
  // The buttons are kept away for a moment after the redraw has put the next offer on them.
  StartRoutine(EffectButtonUpgrade(kRankUpPause, buttons->object()));
}

// Asks for no stars, unlike the way with fragments. The test for ownership keeps a repeated press
// from paying again.
void FormUpgradeCharacter1::BtnUnlockCharByGem() {
  PopupManager::Click();
  if (IsOwned(indexCharSelected)) return;
  if (Pay({{Item::Gem, Chosen().GemUnlock}}, Text("UnlockCharacter:", indexCharSelected)))
    Enlist(Text(object().name, "UnlockByGem"));
}

void FormUpgradeCharacter1::BtnUnlockCharByGold() {
  PopupManager::Click();
  if (IsOwned(indexCharSelected)) return;
  // The stars are checked before paying, so a player who lacks them is told the number and keeps
  // his fragments.
  if (LacksStars()) {
    PopupManager::Instance()->ShowDialog(
        {}, Dialog2::kMessage, GetText(Localization0::Require_Stars, {Text(Chosen().StarUnlock)}),
        GetText(Localization0::Locked));
    return;
  }
  const MoneyUpgrade price = FragmentsWanted();
  if (Pay({price}, Text(object().name, "_UnlockByFrag:", indexCharSelected)))
    Enlist(Text(object().name, "_UnlockBy", NameOf(price.item)));
}

// The common end of both ways to unlock, run once the price is paid. The reward is saved before
// ClickToCharacter, which makes a soldier the one who fights only if he is owned.
void FormUpgradeCharacter1::Enlist(std::string_view location) {
  PopupManager::SaveReward(ItemOf(indexCharSelected), 1, location);
  Chosen().LevelUpgrade.setValue(0);
  DailyQuestManager::Instance().MissionCharacterShop();
  ClickToCharacter(*listCardChar[indexCharSelected]);

  AudioClick::Instance()->OnBumb();
  effUpgrade->ShowUpgrade(obj_EffectRankUpChar->object(), kBurstScale);
}

Routine FormUpgradeCharacter1::EffectButtonUpgrade(float time, Ref<SceneObject> button) {
  return HideFor(time, std::move(button));
}

}  // namespace game
