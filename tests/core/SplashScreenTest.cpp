/*
 * Plays the start of the game from its first scene and measures when the menu replaces the splash
 * screen, with and without the server's time. The fixture removes one table from the shipped
 * content and captures errors, and its constructor stops one frame into the splash screen, so
 * times in the tests count from there.
 */
#include "core/SplashScreen.h"

#include <gmock/gmock.h>

#include "AllComponents.h"
#include "core/persistence/ProfileManager.h"
#include "engine/LogCapture.h"
#include "engine/data/SceneFiles.h"
#include "engine/draw/Drawing.h"
#include "engine/draw/Screen.h"
#include "online/backend/PlayfabManager.h"
#include "progression/daily/DailyGiftProfile.h"
#include "progression/daily/SpinProfile.h"
#include "tests/core/data/ChangedContent.h"
#include "tools/TallySurface.h"

namespace game {
namespace {

// The game as it starts, with all that it ships.
class SplashScreenTest : public testing::Test {
 protected:
  SplashScreenTest() {
    AddAllComponents();
    world.LoadScene(0);
    while (world.sceneName() != "SplashScreen") world.Frame();
    world.Frame();  // the splash screen starts
  }
  // The profiles are shut down while the world still exists, as members are destroyed after this
  // body.
  ~SplashScreenTest() override { ProfileManager::shutdown(); }

  // Seconds from the start of the splash screen.
  float TimeOfMenu() {
    int frames = 0;
    // The limit of 1000 frames, about 16.7 seconds, turns a menu that never comes into a failed
    // comparison instead of an endless loop.
    for (; world.sceneName() != "Menu" && frames < 1000; ++frames) world.Frame();
    return static_cast<float>(frames) / 60;
  }

  std::vector<std::string> errors;
  const std::shared_ptr<ChangedContent> content = [] {
    const auto made = std::make_shared<ChangedContent>(OpenContent());
    made->changes["enciphered/Rank/Encrypt/Rank3"] = std::nullopt;
    return made;
  }();
  // The world takes content in its initializer, so content has to be declared before it.
  World world{Services{.content = content, .scenes = std::make_shared<SceneFiles>(content)}};

 private:
  // It is declared after errors, which it fills, and is ready before the constructor body loads
  // the first scene, so errors from that load are caught too.
  const LogCapture capture_{errors, Log::Level::Error};
};

TEST_F(SplashScreenTest, TheMenuComesWithoutTheServerAndWithATableMissing) {
  EXPECT_THAT(errors, testing::ElementsAre(testing::HasSubstr("Rank/Encrypt/Rank3")));
  world.RunFor(5.9f);
  const Ref<SceneObject> loading = world.Find("Canvas/Loading");
  EXPECT_FALSE(loading->isActive());
  world.RunFor(0.2f);
  EXPECT_TRUE(loading->isActive());
  EXPECT_EQ(world.Find("Canvas/Loading/Percent")->Find<Label>()->text, "90%");
  // 6.1 seconds have been run already, so the menu must follow about 2.9 seconds later; the
  // tolerance of 0.05 is three frames.
  EXPECT_NEAR(6.1f + TimeOfMenu(), 9, 0.05f);
  EXPECT_EQ(ProfileManager::dailyGiftProfile->CountLoginCurrent, 1);  // by the device's clock
  EXPECT_TRUE(ProfileManager::spinProfile->Free());
  EXPECT_TRUE(PlayfabManager::Instance()->isTimeReady);  // the server's object lives on
}

TEST_F(SplashScreenTest, TheServersTimeBringsTheMenuSooner) {
  world.RunFor(3);
  PlayfabManager::Instance()->isTimeReady = true;
  EXPECT_NEAR(3 + TimeOfMenu(), 7, 0.05f);
  EXPECT_EQ(ProfileManager::dailyGiftProfile->CountLoginCurrent, 0);  // the server sees to that
}

TEST_F(SplashScreenTest, TheMenuFindsAllItsPagesOnTheScreen) {
  // The screen owns the surface through its unique_ptr; the reference is kept to read the tally
  // and is valid as long as the screen is.
  TallySurface& tally = *new TallySurface({1280, 720});
  Screen screen{std::unique_ptr<Surface>(&tally)};
  world.Get<Drawing>().SetScreen(&screen);
  TimeOfMenu();
  // What was sent on the way to the menu is dropped, so that the next second is judged alone.
  tally.sent.clear();
  world.RunFor(1);
  EXPECT_THAT(tally.sent, testing::IsEmpty());
  // The world outlives this local screen, so it must let go of it before the test returns.
  world.Get<Drawing>().SetScreen(nullptr);
}

}  // namespace
}  // namespace game
