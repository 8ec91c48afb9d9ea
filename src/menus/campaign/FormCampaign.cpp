/*
 * Drives the campaign screen, where a map, a difficulty and a level are chosen in that order
 * before the loadout. AtStart ties the markers to level numbers and hooks up the buttons; each
 * Show refreshes the locks and restores a selection. The choices are kept in MenuManager's static
 * ids, which the methods here read back, so an id has to be set before whatever draws from it. A
 * new map returns to normal difficulty and closes the level panel. Button handlers add the click
 * and mostly a tutorial step, then use the same methods as Show.
 */
#include "menus/campaign/FormCampaign.h"

#include <algorithm>
#include <utility>

#include "core/ThisPlatform.h"
#include "core/data/DataLoader.h"
#include "core/data/ELevel.h"
#include "core/persistence/ProfileManager.h"
#include "gameplay/GameMode.h"
#include "menus/campaign/CampaignProfile.h"
#include "menus/campaign/LevelWorldMap.h"
#include "menus/cards/CardCampaign.h"
#include "menus/cards/CardDifficultMode.h"
#include "menus/cards/PowerGauge.h"
#include "menus/effects/EffSelectLevel.h"
#include "menus/loadout/FormLoadout.h"
#include "menus/shell/MenuManager.h"
#include "menus/shell/ReadingOrder.h"
#include "menus/tutorial/TutorialUIManager.h"
#include "online/adverts/AdiveryManager.h"
#include "progression/popups/Dialog2.h"
#include "progression/popups/PopupManager.h"
#include "progression/rewards/PowerManager.h"
#include "tools/autocheck/AutoCheckLevel.h"

namespace game {
namespace {

using Tutorials = TutorialUIManager;

constexpr int kLevels = GameConfig::CAMPAIGN_LEVEL_MAX_INMAP;
constexpr float kZoom = 1.35f;  // of the map around a chosen level
constexpr float kAside = 140;   // interface units that it gives way to the panel on a narrow screen
constexpr Color kDimmed{121 / 255.0f, 127 / 255.0f, 134 / 255.0f, 1};

const MapProfile& LevelOf(int map, int level) {
  return ProfileManager::_CampaignProfile->MapsProfile.at(map * kLevels + level);
}

// A map is open at a difficulty when its first level is unlocked there.
bool IsOpen(int map, int difficulty = GameMode::NORMAL) {
  return ProfileManager::unlockAll || LevelOf(map, 0).GetUnlocked(difficulty);
}

void TellLocked(std::string why) {
  PopupManager::Instance()->ShowDialog(nullptr, Dialog2::kMessage, std::move(why),
                                       GetText(Localization0::Locked));
}

void ShowChosen(CardCampaign& card, bool isChosen) {
  card.object().SetLocalScale(Vec2{1, 1} * (isChosen ? 1.2f : 1));
  card.img_BG->color = card.img_Main->color = isChosen ? Color() : kDimmed;
  card.obj_Map->Switch(isChosen);
}

}  // namespace

void FormCampaign::AtStart() {
  DataLoader::LoadDataCampaign();
  for (int map = 0; map < std::ssize(cardsCampaign); ++map) LayOutMap(map);
  for (const Ref<CardBase>& chest : inforStarGift)
    chest->button->clicked.Add([this, chest] {
      // Read at each click and not at start, so the same button previews a chest or claims it,
      // depending on its state by then.
      if (chest->obj_Open->isSwitchedOn()) {
        BtnClaimStarGift(*chest);
      } else {
        BtnRewardStar(*chest);
      }
    });
}

// A scene only places the markers. What they stand for follows from their order and the tables.
void FormCampaign::LayOutMap(int map) {
  CardCampaign& card = *cardsCampaign[map];
  card.idCard = map;
  card.button->clicked.Add([this, &card] { BtnMap(card); });
  // The map's object has to carry two tweens in this order, the sliding one before the scaling
  // one; ShowTableInfor rewrites the target of the first.
  card.twn_ListLevel = card.obj_Map->FindAll<PresetTween>().at(0);
  card.twn_ListLevelScale = card.obj_Map->FindAll<PresetTween>().at(1);
  card.levelWorldMap = card.obj_Map->FindAllInChildren<LevelWorldMap>();
  for (int level = 0; level < std::ssize(card.levelWorldMap); ++level) {
    LevelWorldMap& marker = *card.levelWorldMap[level];
    marker.Map = map;
    marker.object().Find<Button>()->clicked.Add([this, &marker] { BtnLevel(marker); });
    // Each path leads to the next marker, and the last ordinary level and the special ones get
    // none. A map therefore needs at least kLevels markers, or at() throws.
    marker.LayPath(level + 1 < kLevels ? card.levelWorldMap.at(level + 1) : nullptr,
                   *card.obj_Map->Child("Paths"));
    if (level >= kLevels) continue;  // a special level says itself which it is
    marker.Level = level;
    marker.isStartLevelOfMap = level == 0;
    // The number runs on across maps: with ten levels to a map, level 3 of map 2 would be 23.
    marker.eLevel = map * kLevels + level;
    marker.idBoss = marker.Missions(GameMode::NORMAL).idBoss;
    marker.object().name = Text("Level", StageName(map, level), marker.idBoss < 0 ? "" : "Boss");
    // A negative id means that the level has no boss; its marker keeps the mode and pictures from
    // the scene.
    if (marker.idBoss < 0) continue;
    marker.mode = LevelWorldMap::Boss;
    marker.imgLevelUnlock = sprite_LevelBossUnlock;
    marker.imgLevelLocked = sprite_LevelBossLock;
  }
}

void FormCampaign::Show() {
  FormBase::Show();
  if (AdiveryManager::Instance()) AdiveryManager::Instance()->ShowLevelSelectBanner();
  // Lets ChangeSelectMap run in full even if the stored map is the one to be chosen, or a reopened
  // screen would keep old locks and texts. Once it is cleared, tapping the chosen map again leaves
  // the selection alone.
  isFirst_ = true;
  FitScreen();
  // Comes before the cards are drawn, so that their locks show its outcome.
  GameMode::CheckUnlockDifficulty();
  SelectWhatCameLast(ShowMapCards());
  if (AutoCheckLevel::isAutoCheck) {
    CheckNextLevel();
  } else {
    StartTutorials();
  }
  isFirst_ = false;
}

void FormCampaign::OnClose() {
  if (AdiveryManager::Instance()) AdiveryManager::Instance()->HideLevelSelectBanner();
  FormBase::OnClose();
}

void FormCampaign::ClosePopup(SceneObject& popup) {
  // The chooser also lights up the difficulty card, which has to go dark with it, so it does not
  // take the base's way.
  if (&popup == popupDifficultMode) {
    ShowChooser(false);
  } else {
    FormBase::ClosePopup(popup);
  }
}

void FormCampaign::FitScreen() {
  const bool isWide = ThisPlatform::Length01() > 0.9f;
  const bool isNotched = ThisPlatform::IsIphoneX();
  txt_MapSelect->object().Switch(isWide);
  ReadingOrder::PlaceAcross(*rect_ListMap, isWide ? 849 : 612);
  ReadingOrder::PlaceAcross(*rect_Top, isNotched ? 70 : 0);
  ReadingOrder::PlaceAcross(*rect_Difficult, isNotched ? 70 : 0);
  // The distance is read back from the tween itself, and the absolute value drops any sign that an
  // earlier call gave it, so repeated calls do not add up. A distance of 600 without a notch gives
  // a target of 150 before Across is applied.
  const float outside = std::abs(twn_Infor->from[0]);
  twn_Infor->from[0] = ReadingOrder::Across(outside);
  twn_Infor->to[0] = ReadingOrder::Across(outside - (isNotched ? 500 : 450));
  // An open panel is played again so that it reaches its new place.
  if (popupActiveLevel->isSwitchedOn()) ShowTableInfor(true);
}

// Refreshes each card and returns the last open map, or 0 if none is, for use as the default
// selection.
int FormCampaign::ShowMapCards() {
  int lastOpen = 0;
  for (const Ref<CardCampaign>& card : cardsCampaign) {
    const int map = card->idCard;
    card->_mapProfile = ProfileManager::worldMapProfile.at(map).get();
    // The names of the maps have to follow one another in the enum, beginning at Map_1.
    card->txt_Name->text = GetText(Localization0{static_cast<int>(Localization0::Map_1) + map});
    card->txt_Amount->text = Text(ProfileManager::_CampaignProfile->GetTotalStarInMap(map));
    card->obj_Lock->Switch(!IsOpen(map));
    card->obj_starOfMap->Switch(IsOpen(map));
    if (IsOpen(map)) lastOpen = map;
  }
  return lastOpen;
}

void FormCampaign::Select(int map, int difficulty) {
  ChangeSelectMap(*cardsCampaign.at(map));
  // ChangeSelectMap has already set normal difficulty, so a locked one falls back to it without
  // the message that ChangeDifficultMode would bring up.
  if (IsOpen(map, difficulty)) ChangeDifficultMode(difficulty);
}

void FormCampaign::SelectWhatCameLast(int lastOpenMap) {
  // Copied first, because Select overwrites both ids on its way through normal difficulty. The
  // level's id is not touched by it and can be read later.
  const int map = MenuManager::IDMapSelect;
  const int difficulty = MenuManager::IDDifficultSelect;
  const FormUI last = MenuManager::formLast;
  // Cleared as it is read, so it counts for one opening, and it goes before whatever form came
  // last.
  if (std::exchange(isCampaignContinue, false)) {
    Select(ProfileManager::MapCurrent, GameMode::Instance().MODE);
    ChangeSelectLevel(*SelectedMap().levelWorldMap.at(ProfileManager::LevelCurrent));
  } else if (last == FormUI::UILoadOut) {
    Select(map, difficulty);
    ChangeSelectLevel(*SelectedMap().levelWorldMap.at(MenuManager::IDLevelSelect));
  } else if (last == FormUI::UICharacter || last == FormUI::UIWeapon) {
    // He comes from there to see where fragments are to be had.
    Select(map, difficulty);
    EffectSelectLevelLast(map);
    // One chest for every kLevels stars: with ten levels, 0 to 9 stars open chest 0, 10 to 19
    // chest 1 and anything above chest 2, which the limit also keeps for a full 30.
    const int stars = ProfileManager::_CampaignProfile->GetTotalStarInMapMode(map, difficulty);
    OpenPopupStarGift(std::min(stars / kLevels, 2), difficulty);
  } else {
    Select(lastOpenMap, GameMode::NORMAL);
    EffectSelectLevelLast(lastOpenMap);
  }
}

void FormCampaign::StartTutorials() {
  Tutorials& tutorial = *Menu().tutorial;
  const auto isWon = [](int map) { return LevelOf(map, 0).GetStar(GameMode::NORMAL) > 0; };
  // Gives way to a tutorial already under way and to an open star reward.
  if (!Tutorials::IsRunning(Tutorials::None) || obj_PopupRewardStar->isActive()) return;
  // This tutorial advances when a level is tapped, so the first map has to be on show before it
  // starts.
  if (!isWon(0) && tutorial.IsDue(Tutorials::Tut_FormCampaign_1)) {
    Select(0, GameMode::NORMAL);
    tutorial.StartTutorial(Tutorials::Tut_FormCampaign_1);
  }
  if (inforStarGift[0]->obj_Open->isSwitchedOn()) tutorial.StartIfDue(Tutorials::Tut_RewardStar);
  // Due while the second map is open but its first level has no star at normal difficulty; BtnMap
  // advances it.
  if (LevelOf(1, 0).GetUnlocked(GameMode::NORMAL) && !isWon(1))
    tutorial.StartIfDue(Tutorials::Tut_UnlockMap);
}

void FormCampaign::CheckNextLevel() {
  const int level = AutoCheckLevel::LevelCampaign;
  if (level >= AutoCheckLevel::CheckToLevelCampaign - 1) {
    AutoCheckLevel::LevelCampaign = AutoCheckLevel::CheckToLevelCampaign;
    return Menu().BackForm();
  }
  // With ten levels to a map, level 23 would be marker 3 of map 2.
  Select(level / kLevels, GameMode::NORMAL);
  ChangeSelectLevel(*SelectedMap().levelWorldMap.at(level % kLevels));
  OnStart();
}

CardCampaign& FormCampaign::SelectedMap() const {
  return *cardsCampaign.at(MenuManager::IDMapSelect);
}

void FormCampaign::ChangeSelectMap(CardCampaign& card) {
  if (&card == &SelectedMap() && !isFirst_) return;
  effSelectLevel->Hide();
  MenuManager::IDMapSelect = card.idCard;
  // Forgotten before the difficulty changes, or ShowTableInfor would fill the panel for a level of
  // the map being left.
  marker_ = nullptr;
  for (const Ref<CardCampaign>& other : cardsCampaign) ShowChosen(*other, other == &card);
  txt_MapSelect->text = card.txt_Name->text;
  img_Around->color = card.colorAround;
  obj_Lock->Switch(!IsOpen(card.idCard));
  // The locks have to be set before ChangeDifficultMode, which reads them back from the cards.
  for (int difficulty = 0; difficulty < std::ssize(cardsDifficultMode); ++difficulty)
    cardsDifficultMode[difficulty]->SetLocked(!IsOpen(card.idCard, difficulty));
  ChangeDifficultMode(GameMode::NORMAL);
  // The id already names the new map, so it is that map's tweens that are reset. One left zoomed
  // in is put right when it is next chosen.
  ClosePopupActiveLevel();
}

void FormCampaign::ChangeDifficultMode(int difficulty) {
  const CardDifficultMode& chosen = *cardsDifficultMode.at(difficulty);
  const bool isLocked = chosen.obj_Lock->isSwitchedOn();
  ShowChooser(false);
  // Normal goes through even if locked, so that a closed map can still be looked at. A locked
  // harder one leaves the selection as it was and names the difficulty before it.
  if (isLocked && difficulty != GameMode::NORMAL)
    return TellLocked(GetText(Localization0::You_need_complete_previous_difficulties,
                              {StageName(MenuManager::IDMapSelect, kLevels - 1),
                               cardsDifficultMode[difficulty - 1]->txt_Name->text}));

  MenuManager::IDDifficultSelect = difficulty;
  for (const Ref<CardDifficultMode>& card : cardsDifficultMode)
    card->obj_effectCamera->Switch(card == &chosen);
  for (const Ref<LevelWorldMap>& marker : SelectedMap().levelWorldMap) marker->OnShow(difficulty);
  myCardDifficultMode->img_Main->sprite = chosen.img_Main->sprite;
  myCardDifficultMode->img_BG->sprite = chosen.img_BG->sprite;
  myCardDifficultMode->txt_Name->text = chosen.txt_Name->text;
  myCardDifficultMode->obj_Lock->Switch(isLocked);
  // Only renews the texts for a level that is already chosen, without playing the tweens; with
  // none chosen it does nothing.
  ShowTableInfor(false);
  LoadStarGift();
}

void FormCampaign::ChangeDifficult() {
  // A second tap closes the chooser, and it does not open while the current card is locked.
  ShowChooser(!popupDifficultMode->isSwitchedOn() &&
              !myCardDifficultMode->obj_Lock->isSwitchedOn());
}

void FormCampaign::ShowChooser(bool isShown) {
  popupDifficultMode->Switch(isShown);
  myCardDifficultMode->obj_Active->Switch(isShown);
}

void FormCampaign::ChangeSelectLevel(LevelWorldMap& marker) {
  marker_ = marker;
  marker.object().PutLast();
  // All levels share this one panel. As a child at the marker's origin it travels along when the
  // map slides.
  popupActiveLevel->SetParent(marker.object(), SceneObject::Pose::KeepLocal);
  popupActiveLevel->PutFirst();
  popupActiveLevel->SetLocalPosition({});
  GameMode::Instance().PlayLevel(ELevel{marker.eLevel},
                                 GameMode::Mode{MenuManager::IDDifficultSelect});
  MenuManager::IDLevelSelect = marker.Level;
  effSelectLevel->Show(marker.object(), marker.mode == LevelWorldMap::Boss);
  effSelectLevel->object().PutFirst();
  ShowTableInfor(true);
}

// Points out the level after the last one with a star at the current difficulty: stars on levels 0
// to 3 lead to 4, and none to 0. The loop ends one early, so a finished map stays at its last
// level.
void FormCampaign::EffectSelectLevelLast(int map) {
  int next = 0;
  for (int level = 0; level + 1 < kLevels; ++level)
    if (LevelOf(map, level).GetStar(MenuManager::IDDifficultSelect) > 0) next = level + 1;
  LevelWorldMap& marker = *cardsCampaign.at(map)->levelWorldMap.at(next);
  effSelectLevel->Show(marker.object(), marker.mode == LevelWorldMap::Boss);
  effSelectLevel->object().PutFirst();
  // The tag moves along with the effect, so within the map a single marker carries it.
  for (const Ref<LevelWorldMap>& other : cardsCampaign[map]->levelWorldMap)
    other->object().tag = other == &marker ? "Enter" : "";
}

void FormCampaign::ShowTableInfor(bool turnOnEffect) {
  if (!marker_) return;
  if (turnOnEffect) {
    twn_Infor->object().Switch(true);
    popupActiveLevel->Switch(true);
    const CardCampaign& map = SelectedMap();
    // Sliding the map by the negative, enlarged place brings the marker to the middle: one at
    // (100, -40) gives (-135, 54).
    const Vec2 place = marker_->object().localPosition() * -kZoom;
    // The shift fades as Length01 grows: 140 at 0, 70 at 0.5 and nothing at 1.
    const float aside = ReadingOrder::Across(kAside * (1 - ThisPlatform::Length01()));
    map.twn_ListLevel->to = {place.x - aside, place.y};
    for (const auto& tween : {twn_Infor, twn_Infor2, map.twn_ListLevel, map.twn_ListLevelScale})
      tween->PlayForward();
  }
  const int difficulty = MenuManager::IDDifficultSelect;
  const bool isSpecial = marker_->mode == LevelWorldMap::Special;
  txtLevelTitle->text =
      Text(GetText(isSpecial ? Localization0::Complete_Stage : Localization0::Stage), ' ',
           StageName(marker_->Map, marker_->Level, " - "));
  PopupManager::Instance()->FillCard(*listReward[0], Item::Gold, 0);
  PopupManager::Instance()->FillCard(*listReward[1], Item::Gem, 0);
  // Gems appear only for a boss level that has no star yet at this difficulty.
  listReward[1]->object().Switch(marker_->mode == LevelWorldMap::Boss &&
                                 marker_->Profile().GetStar(difficulty) == 0);
  power->Show(isSpecial ? 0 : PowerManager::TotalPowerRequireCampaign(difficulty, marker_->eLevel));
  ShowStarInfor(marker_->Missions(difficulty));
  obj_BtnStartActive->Switch(ProfileManager::unlockAll ||
                             marker_->Profile().GetUnlocked(difficulty));
}

void FormCampaign::ShowStarInfor(const MissionDataLevel& missions) {
  // The cards set the count, so a level needs at least as many missions as there are cards.
  for (size_t star = 0; star < starInfor.size(); ++star) {
    const MissionData& mission = missions.missionData[star];
    CardBase& card = *starInfor[star];
    card.txt_Description->text = GetText(mission.idDesc, mission.valueDesc);
    card.img_Main->sprite = mission.IsCompleted() ? sprite_StarShow : sprite_StarHide;
    card.obj_Open->Switch(mission.IsCompleted());
    card.obj_Lock->Switch(!mission.IsCompleted());  // it holds what is still to be earned
    card.txt_Amount->text = Text(mission.gold);
    card.txt_Lock->text = Text(mission.Exp);
  }
}

void FormCampaign::ClosePopupActiveLevel() {
  popupActiveLevel->Switch(false);
  const CardCampaign& map = SelectedMap();
  // The same four tweens that ShowTableInfor plays are reset here, so the two lists have to match.
  for (const auto& tween : {twn_Infor, twn_Infor2, map.twn_ListLevel, map.twn_ListLevelScale})
    tween->ResetToStart();
  twn_Infor->object().Switch(false);
}

void FormCampaign::OnStart() {
  const int map = MenuManager::IDMapSelect;
  const int level = MenuManager::IDLevelSelect;
  const int difficulty = MenuManager::IDDifficultSelect;
  // The first level needs no earlier one; level 4 needs a star on level 3 at the same difficulty.
  const bool isReached = level == 0 || LevelOf(map, level - 1).GetStar(difficulty) > 0;
  if (!ProfileManager::unlockAll && (!IsOpen(map) || !isReached))
    return TellLocked(GetText(Localization0::You_must_complete_the_previous_stages));
  // If the map is open but not at this difficulty, the call ends here without a message.
  if (IsOpen(map, difficulty)) ContinueToLoadOut();
}

void FormCampaign::ContinueToLoadOut() {
  const bool isSpecial = GameMode::Instance().modePlay == GameMode::Special_Campaign;
  FormLoadout::PrepareFor(isSpecial ? FormLoadout::Special_Campaign : FormLoadout::Campaign);
  if (isSpecial) {
    // Special levels are numbered from START_LEVEL_SPECIAL, so the third of them loads
    // "Map/LevelS2".
    DataLoader::LoadLevelJsonData(
        Text("Map/LevelS",
             static_cast<int>(ProfileManager::eLevelCurrent) - GameConfig::START_LEVEL_SPECIAL));
  }
  Menu().ChangeForm(FormUI::UILoadOut, FormUI::UICampaign);
}

void FormCampaign::BtnMap(CardCampaign& card) {
  PopupManager::Click();
  Menu().tutorial->Advance(Tutorials::Tut_UnlockMap, 1);
  ChangeSelectMap(card);
  // Has to follow ChangeSelectMap, which hides the effect when the map changes. On the same map it
  // takes the effect back to the next level to play.
  EffectSelectLevelLast(card.idCard);
}

void FormCampaign::BtnLevel(LevelWorldMap& marker) {
  PopupManager::Click();
  ChangeSelectLevel(marker);
  Menu().tutorial->Advance(Tutorials::Tut_FormCampaign_1, 1);
}

void FormCampaign::BtnDifficultMode(int difficulty) {
  PopupManager::Click();
  Menu().tutorial->Advance(Tutorials::Tut_UnlockDifficult, 1);
  ChangeDifficultMode(difficulty);
  // Stars are counted by difficulty, so the next level to play may be another one now. After a
  // refused change the old difficulty still decides.
  EffectSelectLevelLast(MenuManager::IDMapSelect);
}

void FormCampaign::BtnPopupDifficult() {
  PopupManager::Click();
  ChangeDifficult();
}

void FormCampaign::BtnStart() {
  PopupManager::Click();
  OnStart();
}

}  // namespace game
