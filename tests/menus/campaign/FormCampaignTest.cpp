/*
 * Clicks through the campaign form and checks its locks, chests, layout and the choice that it
 * hands to the loadout and the fight. Progress is given with WinLevels before the form starts, and
 * results are mostly read by looking for a label with exactly the expected text.
 */
#include "menus/campaign/FormCampaign.h"

#include "core/data/DataLoader.h"
#include "engine/LogCapture.h"
#include "engine/data/SceneFiles.h"
#include "gameplay/GameMode.h"
#include "menus/campaign/LevelWorldMap.h"
#include "menus/campaign/MapProfile.h"
#include "menus/loadout/FormLoadout.h"
#include "menus/shell/MenuManager.h"
#include "tests/menus/MenuTest.h"
#include "tools/Screens.h"

namespace game {
namespace {

using FormCampaignTest = MenuTest;

TEST_F(FormCampaignTest, WhatIsLockedSaysWhy) {
  session.Start("UICampaign");
  Click({"Level1-2Boss", "Level/Start"});
  EXPECT_TRUE(Shows(GetText(Localization0::You_must_complete_the_previous_stages)));
  Click({"Ok", "Difficulty/Chosen", "Chooser/Hard"});
  // Hard opens only behind the last stage of the map on normal, so the message is filled with that
  // stage and that difficulty.
  EXPECT_TRUE(Shows(GetText(Localization0::You_need_complete_previous_difficulties,
                            {"1-12", GetText(Localization0::Normal)})));
  Click({"Ok", "Maps/Desert"});
  // The tap on the second map must not have moved the form, nor the refused difficulty have stuck.
  EXPECT_FALSE(session.Find("Level2-1"));
  EXPECT_EQ(Scene(), "UICampaign");
  EXPECT_EQ(MenuManager::IDDifficultSelect, 0);
}

TEST_F(FormCampaignTest, TheChoiceSurvivesTheLoadoutAndReachesTheFight) {
  // Twelve wins complete the first map, which opens both the second one and hard.
  WinLevels(12);
  session.Start("UICampaign");
  session.Frame();
  EXPECT_TRUE(session.Find("Level2-1"));
  Click({"Maps/Jungle", "Difficulty/Chosen", "Chooser/Hard", "Level1-1", "Level/Start"});
  EXPECT_TRUE(Shows("CAMPAIGN 1-1"));
  Back();
  // Twelve levels with three stars each make 36. The stars won on normal do not count here, so the
  // zero shows that hard is still chosen after the way back.
  EXPECT_TRUE(Shows("0 / 36"));
  Click({"Level/Start", "Right/Start", "WarningUpgrade/Window/Next"});
  EXPECT_EQ(Scene(), "Level 0");
  EXPECT_EQ(GameMode::Instance().MODE, GameMode::HARD);
}

TEST_F(FormCampaignTest, TheChosenLevelGivesWayToItsPanelWhenTheWindowNarrows) {
  WinLevels(3);
  session.Start("UICampaign");
  Click({"Level1-4Boss"});
  session.Wait(1);
  // The window changes while the form is open. The cast to a reference throws if the session's
  // device is of another kind.
  dynamic_cast<SizedDevice&>(*session.world().services.device).size = {1024, 768};
  session.Wait(1);
  EXPECT_LT(session.PixelsOf(*session.Find("Level1-4Boss")).x, 400);
}

TEST_F(FormCampaignTest, AChestOpensOnceAndOnlyWithItsStars) {
  // Eleven levels with two stars give 22: too few for the second chest, which asks for 24, and
  // plenty for the first, which asks for 12.
  WinLevels(11, /*stars=*/2);
  session.Start("UICampaign");
  Click({"Chest2/Chest"});
  EXPECT_TRUE(Shows("22/24"));
  EXPECT_EQ(PopupManager::Owned(Item::Gem), 0);
  Back();
  Click({"Chest1/Chest"});
  session.Wait(4);
  Back();
  // A second tap shows the count of stars instead of paying, so the gems stay at 50.
  Click({"Chest1/Chest"});
  EXPECT_TRUE(Shows("22/12"));
  EXPECT_EQ(PopupManager::Owned(Item::Gem), 50);
}

TEST_F(FormCampaignTest, WithAllStarsTheWayFromTheWeaponsLeadsToTheLastChest) {
  WinLevels(12);
  // Pretends that the player comes from the weapons, which changes the chest that the form opens
  // by itself.
  MenuManager::formLast = FormUI::UIWeapon;
  session.Start("UICampaign");
  session.Frame();
  EXPECT_TRUE(Shows("36/36"));
}

TEST_F(FormCampaignTest, ASpecialLevelHasItsOwnRecordMissionsAndTitle) {
  WinLevels(0);
  ProfileManager::MapSpecialProfiles = {std::make_shared<MapProfile>(1000)};
  // The special level borrows the missions of the sixth normal one, so its texts can be looked up
  // there.
  DataLoader::missionDataRoot_Normal_S = {DataLoader::missionDataRoot_Normal[5]};
  session.Start("UICampaign");
  const Ref<SceneObject> object = CreateFromTemplate(
      "Menus/LevelMarker", session.world().Find("Menu/Form/FormCampaign/World/Jungle"));
  object->name = "Special";
  object->SetLocalPosition({150, 100});
  object->Find<LevelWorldMap>()->mode = LevelWorldMap::Special;
  object->Find<LevelWorldMap>()->eLevel = 1000;

  Click({"Special"});
  const MissionData& mission =
      DataLoader::missionDataRoot_Normal[5].missionDataLevel.missionData[2];
  EXPECT_TRUE(Shows(GetText(mission.idDesc, mission.valueDesc)));
  std::vector<std::string> errors;
  // Has to be in place before the click that logs the expected error.
  const LogCapture capture(errors);
  Click({"Level/Start"});
  EXPECT_THAT(errors, testing::Contains(testing::HasSubstr("Map/LevelS0")));  // there is none
  EXPECT_TRUE(Shows("SPECIAL MAP 1-1"));
  // Both are static and outlive the session, so they are emptied for the tests that follow.
  DataLoader::missionDataRoot_Normal_S.clear();
  ProfileManager::eLevelCurrent = {};
}

}  // namespace
}  // namespace game
