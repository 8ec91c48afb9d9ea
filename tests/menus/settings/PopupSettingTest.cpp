/*
 * Works the settings popup by pressing its buttons and reads the outcome from the profiles, the
 * preferences, the dialog and the screen. The fixture opens the popup when it is built, and tests
 * that need it afresh call Open again. Two of them go on through a restart, since a setting counts
 * as saved only if it is still there afterwards. The escaping of mail links is checked apart,
 * without a session.
 */
#include "menus/settings/PopupSetting.h"

#include <boost/describe/enum_to_string.hpp>

#include "core/persistence/ProfileManager.h"
#include "core/persistence/SettingProfile.h"
#include "menus/shell/MenuManager.h"
#include "menus/shell/TopBar.h"
#include "player/ControlProfile.h"
#include "progression/popups/Dialog2.h"
#include "tests/progression/popups/MenuPopupTest.h"
#include "tools/ShownTexts.h"

namespace game {
namespace {

struct PopupSettingTest : MenuPopupTest {
  PopupSettingTest() { Open(); }
  static void Open() { MenuManager::Instance()->topUI->OnSetting(); }
  // This refers to the text of the dialog itself, so compare it at once, before another message
  // replaces it.
  static const std::string& Told() { return Popups().mDialog->txtContent->text; }
};

TEST_F(PopupSettingTest, WhatIsChosenOutlastsTheProgram) {
  for (const char* button : {"General/Music", "General/Control", "Layouts/2"}) Click(button);
  Back();  // closes the layouts alone
  for (const char* button : {"General/Language", "English", "Ok"}) Click(button);
  session.Wait(1);
  session.Restart("Menu");
  EXPECT_EQ(PopupManager::language, Language::English);
  EXPECT_FALSE(ProfileManager::settingProfile->IsMusic);
  // Sound was not touched, so this shows that the Music button switches music alone. Layouts/2 is
  // stored as 1, because the stored type counts from 0.
  EXPECT_TRUE(ProfileManager::settingProfile->IsSound);
  EXPECT_EQ(ProfileManager::settingProfile->TypeControl, 1);
  // The language is static and outlives the session, so it is set by hand for the tests that
  // follow.
  PopupManager::language = Language::Persian;
}

TEST_F(PopupSettingTest, EachLanguageIsWholeWithoutARestart) {
  for (int language = 0; language < kLanguageCount; ++language) {
    SCOPED_TRACE(kLanguageNames[language]);
    // The visits to other forms at the end of a round leave the popup closed, so each round opens
    // it again.
    Open();
    Click("General/Language");
    Click(boost::describe::enum_to_string(Language{language}, ""));
    Click("Ok");
    session.Wait(1);
    EXPECT_EQ(FaultsOfTexts(session.world()), "");
    for (const char* form : {"Arms/Soldiers", "Arms/Weapons"}) {
      Click(form);
      session.Wait(1);
      EXPECT_EQ(FaultsOfTexts(session.world()), "");
      // Where the form offers passives, the window behind the first is read too. It takes a Back
      // of its own before the next Back can leave the form.
      if (session.Find("Passives/Rank1")) {
        Click("Passives/Rank1");
        session.Wait(kOpening);
        EXPECT_EQ(FaultsOfTexts(session.world()), "");
        Back();
      }
      Back();
      session.Wait(1);
    }
  }
}

TEST_F(PopupSettingTest, AFailedSaveIsSeenAndCostsNoneOfTheDay) {
  for (const char* button : {"Tabs/Account", "Account/Save", "Yes"}) Click(button);
  session.Wait(kOpening);
  EXPECT_TRUE(session.Find("One/Ok"));
  EXPECT_EQ(Told(), GetText(Localization0::Cannot_connect_to_Server));
  // The default of 3 makes this hold whether the count was never stored or is stored untouched; a
  // failed save that was counted would leave 2.
  EXPECT_EQ(session.world().preferences.GetInt(PopupSetting::countBackupData, 3), 3);
}

TEST_F(PopupSettingTest, SavesRunOutAndComeBackTheNextDay) {
  Preferences& preferences = session.world().preferences;
  preferences.Set(PopupSetting::countBackupData, 0);
  // The count was changed behind the popup, so it is opened again to take up the 0.
  Open();
  for (const char* button : {"Tabs/Account", "Account/Save"}) Click(button);
  EXPECT_EQ(Told(), GetText(Localization0::You_can_only_save_data_3_times_per_day));
  session.clock().now += std::chrono::days(1);
  // Opening the popup is what renews the count: once the clock has moved on a day, this call alone
  // turns 0 into 3.
  Open();
  EXPECT_EQ(preferences.GetInt(PopupSetting::countBackupData), 3);
}

TEST_F(PopupSettingTest, ADraggedStickStopsAtTheMiddleAndStandsThereInPlay) {
  const auto saved = [] {
    return ProfileManager::controlProfile->GetPosOption(EControl::Control3, EOptionControl::Fire);
  };
  const auto dragAcross = [&] {
    session.Wait(kOpening);
    session.Drag(session.PixelsOf(*session.Find("Control3/Fire")), {100, 300});
  };
  for (const char* button : {"General/Control", "Customize/3"}) Click(button);
  dragAcross();
  for (const char* button : {"Reset", "Bar/Save", "Customize/3"}) Click(button);
  // Reset undoes the first drag before Save, so the place stored is the original one and not where
  // the stick was dragged.
  EXPECT_EQ(saved(), Vec2(7.2f, 6.9f));
  dragAcross();
  // This time Bar/Save is not pressed: leaving with Back has to store the place as well.
  Back();
  EXPECT_EQ(saved().x, 50);

  session.Restart("Level 0");
  ASSERT_TRUE(session.WaitUntil([&] { return static_cast<bool>(session.Find("Control3/Fire")); }));
  const Vec2 stick = session.PixelsOf(*session.Find("Control3/Fire"));
  // The drag aimed at pixel (100, 300). Sideways the stick was stopped at 640, the middle, while
  // its height followed the pointer to 300.
  EXPECT_NEAR(stick.x, 640, 1);
  EXPECT_NEAR(stick.y, 300, 2);
  EXPECT_LT(session.PixelsOf(*session.Find("Control3/Jump")).x, stick.x);
}

TEST(MailLinkTest, NothingInATextCanEndIt) {
  // Each escaped byte becomes a percent sign and two hex digits. The space is %20 and not a plus,
  // and é, which is two bytes in UTF-8, becomes %C3%A9.
  EXPECT_EQ(PopupSetting::MyEscapeURL("a b/c&d+\né"), "a%20b%2Fc%26d%2B%0A%C3%A9");
}

}  // namespace
}  // namespace game
