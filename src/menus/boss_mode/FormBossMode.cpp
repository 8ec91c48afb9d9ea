/*
 * Runs the boss selection screen. The first Show builds a card for each boss kind that the mode
 * has; later ones keep the cards, refresh their locks and pick one again. Picking goes through
 * ChangeBossActive, which falls back to normal difficulty, and ChangeDifficultMode, which redraws
 * locks, power and the start button. A harder difficulty therefore has to be set after the boss.
 * OnBattle tests the locks itself, hands the choice to GameMode and moves on to the loadout.
 */
#include "menus/boss_mode/FormBossMode.h"

#include "bosses/BossKinds.h"
#include "core/ThisPlatform.h"
#include "core/data/DataLoader.h"
#include "core/data/ELevel.h"
#include "core/data/SpriteBoss.h"
#include "core/persistence/ProfileManager.h"
#include "engine/Utf8.h"
#include "engine/data/SceneFiles.h"
#include "engine/ui/ScrollView.h"
#include "gameplay/GameMode.h"
#include "gameplay/result/MatchTitle.h"
#include "level/boss_mode/BossModeProfile.h"
#include "menus/cards/CardBossMode.h"
#include "menus/cards/CardDifficultMode.h"
#include "menus/cards/PowerGauge.h"
#include "menus/loadout/FormLoadout.h"
#include "menus/shell/MenuManager.h"
#include "menus/shell/ReadingOrder.h"
#include "menus/tutorial/TutorialUIManager.h"
#include "progression/Prices.h"
#include "progression/popups/Dialog2.h"
#include "progression/popups/PopupManager.h"
#include "progression/rewards/PowerManager.h"
#include "rtl_text/Localization.h"
#include "tools/autocheck/AutoCheckLevel.h"

namespace game {
namespace {

constexpr float kNotch = 70;  // interface units
constexpr int kCardsInView = 7;
constexpr Color kShadow{33 / 255.0f, 33 / 255.0f, 33 / 255.0f, 1};
constexpr Color kDimmed{0.4f, 0.4f, 0.45f, 1};
constexpr Color kBlack{0, 0, 0, 1};
constexpr Localization0 kDifficulties[] = {Localization0::Normal, Localization0::Hard,
                                           Localization0::Crazy};
constexpr auto kTutorial = TutorialUIManager::Tut_FormBossMode_1;

// The enum's value is the row's index, so the table has to follow the order of the enum.
const BossModeData::BossModeDataChild& RowOf(EBoss boss) {
  return DataLoader::bossModeData.boss.at(static_cast<int>(boss));
}

bool IsUnlocked(EBoss boss, int difficulty) {
  return ProfileManager::bossModeProfile->bossProfiles.at(static_cast<int>(boss))
      .CheckUnlock(difficulty);
}

// One that is not yet beaten is only a shadow.
void ShowLock(CardBossMode& card) {
  const bool isOpen = IsUnlocked(card.boss, GameMode::NORMAL);
  card.obj_Lock->Switch(!isOpen);
  card.img_Main->color = isOpen ? Color() : kDimmed;
  card.sprite_Boss->img_BossBase->color = isOpen ? Color() : kShadow;
  for (const auto& [skeleton, clipOn, clipOff] : card.sprite_Boss->UISpriteBoss) {
    skeleton->Play(0, isOpen ? clipOn : clipOff, /*isLooping=*/true);
    // Locked skeletons turn black, except the bunker's, which takes the same grey as the base
    // picture behind it.
    skeleton->color = isOpen ? Color() : card.boss == EBoss::War_Bunker ? kShadow : kBlack;
  }
}

// The big picture hangs under another parent than the card, so it has to be switched separately.
void Mark(CardBossMode& card, bool isSelected) {
  card.obj_Active->Switch(isSelected);
  card.sprite_Boss->object().Switch(isSelected);
}

void Tell(Localization0 title, std::string text) {
  PopupManager::Instance()->ShowDialog(nullptr, Dialog2::kMessage, std::move(text), GetText(title));
}

}  // namespace

void FormBossMode::FitScreen() {
  ReadingOrder::PlaceAcross(*rect_Top, ThisPlatform::IsIphoneX() ? kNotch : 0);
}

void FormBossMode::Show() {
  FormBase::Show();
  // Has to come before the cards are built, because AddCard reads each boss's row.
  DataLoader::LoadDataBossMode();
  FitScreen();
  txt_MyPower->text = Text(PowerManager::TotalPower());
  if (cardsBoss.empty())
    for (const BossKind& kind : BossKinds())
      if (kind.inMode) AddCard(kind);
  for (const Ref<CardBossMode>& card : cardsBoss) ShowLock(*card);
  // An automatic run picks its own boss and goes straight on to battle, so the usual selection,
  // scrolling and tutorial are skipped.
  if (AutoCheckLevel::isAutoCheck) return CheckNextBoss();

  SelectAsLeft();
  ScrollToSelected();
  Menu().tutorial->StartIfDue(kTutorial);
  Menu().tutorial->Advance(kTutorial, 1);
}

void FormBossMode::AddCard(const BossKind& kind) {
  CardBossMode& card =
      *CreateFromTemplate("Menus/BossCard", obj_cardsBossFather)->Find<CardBossMode>();
  // Taken before the card is added, so the id equals its index in cardsBoss; selection and
  // scrolling rely on that.
  card.idCard = static_cast<int>(cardsBoss.size());
  card.key = card.object().name = kind.Title();
  card.boss = *kind.inMode;
  card.nameDisplay = NameOf(card.boss);
  const auto& row = RowOf(card.boss);
  card.unlockMap = row.unlockMap;
  card.unlockLevel = row.unlockLevel;
  card.power_0 = row.power[0];
  card.power_1 = row.power[1];
  card.power_2 = row.power[2];
  card.txt_Lock->text = Text(row.unlockMap, '.', row.unlockLevel);
  card.sprite_Boss =
      CreateFromTemplate("Menus/BossPicture", tran_spritesBossFather)->Find<SpriteBoss>();
  card.img_Main->sprite = world().resources.Load<Sprite>(PortraitOf(card.boss));
  card.sprite_Boss->img_BossBase->sprite = card.img_Main->sprite;
  // The reference names the component itself and not the vector's element, so it stays good when
  // cardsBoss grows.
  card.button->clicked.Add([this, &card] { ChangeBossActive(card); });
  cardsBoss.push_back(card);
}

// The boss comes first, since choosing him resets the difficulty to normal; only a harder one then
// needs a second step.
void FormBossMode::Select(int card, int difficulty) {
  ChangeBossActive(*cardsBoss.at(card));
  if (difficulty != GameMode::NORMAL) ChangeDifficultMode(difficulty);
}

// Tries three sources in turn: the boss fought last, the card left for the loadout, and the last
// unlocked card. Both flags are cleared as they are read, so they count for one opening;
// isNextBoss has an effect only together with isRestartBoss.
void FormBossMode::SelectAsLeft() {
  const int difficulty = GameMode::Instance().modeBossMode;
  const bool goesOn = std::exchange(isNextBoss, false);
  const int last = static_cast<int>(cardsBoss.size()) - 1;
  if (std::exchange(isRestartBoss, false)) {
    // With five cards, the boss on card 2 leads to card 3 if isNextBoss was set, while card 4
    // stays at 4. If no card has this boss, the rules below decide.
    for (const Ref<CardBossMode>& card : cardsBoss)
      if (card->boss == ProfileManager::bossCurrent)
        return Select(std::min(card->idCard + goesOn, last), difficulty);
  }
  if (MenuManager::formLast == FormUI::UILoadOut) return Select(indexCardBossActive, difficulty);
  // Keeps the highest unlocked card even if there are locked ones before it, and card 0 if none is
  // open.
  int lastOpen = 0;
  for (const Ref<CardBossMode>& card : cardsBoss)
    if (IsUnlocked(card->boss, GameMode::NORMAL)) lastOpen = card->idCard;
  Select(lastOpen, GameMode::NORMAL);
}

// To the middle of the view, as far as the list's ends allow.
void FormBossMode::ScrollToSelected() {
  // With 12 cards, 5 lie beyond the view: card 5 gives (5 - 3) / 5 = 0.4, cards up to 3 give 0 and
  // cards from 8 on give 1. The minimum of 1 avoids a division by zero when seven cards fit
  // exactly.
  const int beyondView = std::max(static_cast<int>(cardsBoss.size()) - kCardsInView, 1);
  const float progress = Clamp01(static_cast<float>(indexCardBossActive - kCardsInView / 2) /
                                 static_cast<float>(beyondView));
  // A list that is read from the right runs the other way, so its progress is mirrored.
  scrollbarBoss->SetProgress({ReadingOrder::IsFromRight() ? 1 - progress : progress, 0});
}

void FormBossMode::CheckNextBoss() {
  // The run ends at the set limit or at the last card, whichever comes first. The index is only
  // read here, not advanced.
  const int end = std::min<int>(AutoCheckLevel::CheckToLevelBossMode, cardsBoss.size());
  if (AutoCheckLevel::LevelBossMode >= end) {
    AutoCheckLevel::isAutoCheck = false;
    return Menu().BackForm();
  }
  Select(AutoCheckLevel::LevelBossMode, GameMode::NORMAL);
  OnBattle();
}

void FormBossMode::ChangeBossActive(CardBossMode& card) {
  // Selected() goes by the index, so the old card has to be unmarked before the index changes.
  // Choosing the same card again unmarks and then marks it.
  Mark(Selected(), false);
  indexCardBossActive = card.idCard;
  Mark(card, true);
  txt_NameBoss->text = UpperCase(card.nameDisplay);
  txt_LevelUnlock->text = card.txt_Lock->text;
  // Reads the locks and power of the selected card, so the index has to be set by now.
  ChangeDifficultMode(GameMode::NORMAL);
  LoadDropList();
}

void FormBossMode::ChangeDifficultMode(int difficulty) {
  PopupManager::Click();
  // Stored even if the difficulty is locked: the player can see the power it takes, while the
  // start button goes off.
  indexDifficultMode = difficulty;
  for (int i = 0; i < std::ssize(cardsDifficultMode); ++i) {
    cardsDifficultMode[i]->SetLocked(!IsOpenAt(i), i == difficulty);
    cardsDifficultMode[i]->obj_Active->Switch(i == difficulty);
    cardsDifficultMode[i]->obj_effectCamera->Switch(i == difficulty && IsOpenAt(i));
    cardBonus[i]->img_Lock->object().Switch(i != difficulty);
  }
  // A boss that is locked altogether brings no message here, so the player can browse the cards
  // undisturbed; OnBattle tells him instead.
  if (IsOpenAt(GameMode::NORMAL) && !IsOpenAt(difficulty))
    Tell(Localization0::Locked, ShowBossNote(difficulty));
  LoadPowerBoss();
  CheckButtonStart();
}

CardBossMode& FormBossMode::Selected() const { return *cardsBoss.at(indexCardBossActive); }

// A harder difficulty counts as open only if normal is open too.
bool FormBossMode::IsOpenAt(int difficulty) const {
  return IsUnlocked(Selected().boss, GameMode::NORMAL) && IsUnlocked(Selected().boss, difficulty);
}

void FormBossMode::LoadPowerBoss() {
  const CardBossMode& card = Selected();
  const int needed = std::array{card.power_0, card.power_1, card.power_2}.at(indexDifficultMode);
  txt_BossPower->text = Text(needed);
  // Power equal to what is needed counts as enough.
  txt_BossPower->color = PowerManager::TotalPower() < needed ? kLacking : PowerGauge::kEnough;
}

void FormBossMode::CheckButtonStart() { obj_BtnActive->Switch(IsOpenAt(indexDifficultMode)); }

void FormBossMode::LoadDropList() {
  const PopupManager& popups = *PopupManager::Instance();
  const auto& row = RowOf(Selected().boss);
  const BossModeReward& paid =
      ProfileManager::bossModeProfile->bossReward.at(static_cast<int>(Selected().boss));
  // The guaranteed reward disappears from the list once it has been paid.
  objGuarantee->Switch(paid.StateReward < BossModeReward::kPaid);
  popups.FillCard(*cardGuarantee, row.reward.id, row.reward.value);
  // Each difficulty shows how often its gems were earned out of the row's limit: 1 of 3 on hard
  // reads "Hard (1/3)" in English.
  for (int i = 0; i < std::ssize(cardBonus); ++i) {
    popups.FillCard(*cardBonus[i], Item::Gem, BossModeReward::kBonusGems);
    cardBonus[i]->txt_Description->text =
        Text(GetText(kDifficulties[i]), " (", paid.GetTimesGemReward(i), '/', row.timesGetGem, ')');
  }
}

// The table counts maps and levels from 1 but StageName from 0, so a row with 2 and 5 is passed on
// as 1 and 4.
std::string FormBossMode::HowToUnlock(int difficulty) const {
  return GetText(Localization0::Challenge_Boss_in_level_to_unlock,
                 {StageName(Selected().unlockMap - 1, Selected().unlockLevel - 1, " - "),
                  GetText(kDifficulties[difficulty])});
}

std::string FormBossMode::ShowBossNote(int difficulty) const {
  const bool isHarder = difficulty == GameMode::HARD || difficulty == GameMode::SUPER_HARD;
  return isHarder ? HowToUnlock(difficulty) : "";
}

void FormBossMode::OnBattle() {
  // CheckNextBoss comes here without the button, so the locks are tested here as well. The boss's
  // own lock is told before that of the difficulty, and unlockAll passes over both.
  if (!ProfileManager::unlockAll) {
    if (!IsOpenAt(GameMode::NORMAL))
      return Tell(Localization0::Warning, HowToUnlock(GameMode::NORMAL));
    if (!IsOpenAt(indexDifficultMode))
      return Tell(Localization0::Locked, ShowBossNote(indexDifficultMode));
  }
  Menu().tutorial->Advance(kTutorial, 5);
  PopupManager::Click();
  GameMode::Instance().PlayBoss(Selected().boss, GameMode::Mode{indexDifficultMode});
  FormLoadout::PrepareFor(FormLoadout::BossMode);
  Menu().ChangeForm(FormUI::UILoadOut, FormUI::UIBossMode);
}

}  // namespace game
