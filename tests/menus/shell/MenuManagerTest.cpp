/*
 * Checks how a player moves through the menus: what the back key closes and in which order, which
 * of two requested forms is loaded, and what a tutorial leaves within reach. The tests press
 * buttons or call the MenuManager, then judge by the name of the scene and by what can be found.
 * An object that is covered by a popup or barred by a tutorial is not found, so an empty result
 * means out of reach and not necessarily absent.
 */
#include "menus/shell/MenuManager.h"

#include "gameplay/GameMode.h"
#include "menus/tutorial/TutorialUIManager.h"
#include "tests/menus/MenuTest.h"

namespace game {
namespace {

using MenuManagerTest = MenuTest;

TEST_F(MenuManagerTest, TheBackKeyClosesOneThingAPressAllTheWayOut) {
  session.Start("Menu");
  Click({"Modes/Campaign", "Level1-1", "Level/Start", "Gun/Upgrade"});
  EXPECT_EQ(Scene(), "UIWeapon");
  Back();
  Click({"Medkit/Plus"});
  // The window opened by Medkit/Plus takes the first press, so the scene is still UILoadOut after
  // it; the next two presses leave one scene each.
  for (const char* scene : {"UILoadOut", "UICampaign", "Menu"}) {
    Back();
    EXPECT_EQ(Scene(), scene);
  }
  Click({"Right/Settings"});
  Back();
  EXPECT_TRUE(session.Find("Modes/Campaign"));
  // With nothing left open, Back asks whether to quit. The question alone must not end the game;
  // only Yes does.
  Back();
  EXPECT_TRUE(Shows(GetText(Localization0::Do_you_want_to_exit_game)));
  EXPECT_FALSE(session.world().hasQuit());
  Click({"Yes"});
  EXPECT_TRUE(session.world().hasQuit());
}

TEST_F(MenuManagerTest, TheBackKeyClosesThePopupInFrontFirst) {
  session.Start("Menu");
  Click({"Main/Profile", "Window/Achievements"});
  EXPECT_FALSE(session.Find("Profile/Window/Close"));
  Back();
  EXPECT_TRUE(session.Find("Profile/Window/Close"));
}

TEST_F(MenuManagerTest, ASecondFormDoesNotOvertakeTheOneThatLoads) {
  session.Start("Menu");
  session.Frame();
  MenuManager::Instance()->ChangeForm(FormUI::UICampaign);
  // No frame runs between the two calls, so the second arrives while the first form is still
  // loading and is dropped.
  MenuManager::Instance()->ChangeForm(FormUI::UILoadOut);
  session.Wait(1);
  EXPECT_EQ(Scene(), "UICampaign");
}

TEST_F(MenuManagerTest, AMatchThatWasLeftDoesNotKeepTheBackKeyDead) {
  // GameMode is a single shared instance, so the match mode set here is still in force when the
  // menu starts.
  GameMode::Instance().PlayMatch(GameMode::PvpMode);
  session.Start("UIWeapon");
  session.Wait(0.5f);
  Back();
  session.Wait(1);
  EXPECT_EQ(Scene(), "Menu");
}

TEST_F(MenuManagerTest, TheSpaceBarOpensNothingForAPlayer) {
  session.Start("UICharacter");
  session.Frame();
  session.Press(Key::Space);
  // The card can be reached, so no window has opened in front of it.
  EXPECT_TRUE(session.Find("Cards/Girl"));
}

TEST_F(MenuManagerTest, TheLoadoutIsFoundByEitherSpelling) {
  session.Start("UILoadout");
  session.Frame();
  EXPECT_TRUE(Shows("LOADOUT"));
  EXPECT_FALSE(session.Find("Right/Start"));  // nothing was chosen to be fought
}

TEST_F(MenuManagerTest, ATutorialLetsOnlyItsTargetBePressedAndOnlyTheFirstIsForced) {
  SetTutorialsDone(session.world(), false);
  session.Start("Menu");
  session.Frame();
  Back();
  EXPECT_TRUE(session.Find("Modes/Campaign"));
  EXPECT_FALSE(session.Find("Arms/Weapons"));

  // Nothing here completes the tutorial, yet it runs only in the first round. There Level1-3 is
  // barred and Back does nothing; in the second round Level1-3 is within reach and Back leads to
  // the menu.
  for (const bool runs : {true, false}) {
    session.Restart("UICampaign");
    session.Frame();
    EXPECT_TRUE(session.Find("Level1-1"));
    EXPECT_NE(static_cast<bool>(session.Find("Level1-3")), runs);
    Back();
    EXPECT_EQ(Scene(), runs ? "UICampaign" : "Menu");
  }
}

TEST_F(MenuManagerTest, AStepWithoutATutorialIsIgnored) {
  session.Start("Menu");
  MenuManager::Instance()->tutorial->NextTutorial(1);
  EXPECT_TRUE(TutorialUIManager::IsRunning(TutorialUIManager::None));
}

TEST_F(MenuManagerTest, FragmentsOfAnOlderVersionAreMovedOnce) {
  session.world().preferences.Set("zandor.quillet.Weapon_Fragment_T2", 15);
  // The second start must find the fragments already moved: moving them again would give 30
  // instead of 15.
  for (int start = 0; start < 2; ++start) {
    session.Restart("Menu");
    session.Frame();
    EXPECT_EQ(PopupManager::Owned(Item::Ice_Gun_Fragment), 15);
  }
}

}  // namespace
}  // namespace game
