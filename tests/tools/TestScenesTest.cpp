/*
 * Drives the scenes under "Test/" through a Session, as a user would with clicks and keys, and
 * reads the outcome from labels or components. One test goes through all of these scenes and
 * presses what can be pressed; the others follow single scenes more closely. A CleanLog stands
 * guard in each test.
 */
#include <gtest/gtest.h>

#include <algorithm>
#include <string>
#include <string_view>

#include "core/SplashScreen.h"
#include "engine/ui/Label.h"
#include "tests/engine/CleanLog.h"
#include "tools/Session.h"
#include "tools/harnesses/CultureRuntimeTest.h"
#include "tools/harnesses/TestLevelCompleteInGame.h"

namespace game {
namespace {

struct TestScenesTest : testing::Test {
  // The switch is static and would turn the scenes of later tests into those of a marketing build.
  ~TestScenesTest() override { SplashScreen::_isBuildMarketing = false; }
  // The name must be an object below Bench/Canvas that holds a Label, since the result of Find is
  // used unchecked.
  std::string Shown(std::string_view name) {
    return session.world().Find(Text("Bench/Canvas/", name))->Find<Label>()->text;
  }

  Session session;
  // Declared after session, so it is made once the session stands and is destroyed before it.
  const CleanLog cleanLog{Log::Level::Error};
};

TEST_F(TestScenesTest, EachRunsAndTakesEveryButtonWithoutAnError) {
  for (const std::string& scene : session.world().services.scenes->Names()) {
    if (!scene.starts_with("Test/")) continue;
    SCOPED_TRACE(scene);
    session.Restart(scene);
    session.Wait(6);
    // The list is taken once, before the first click; buttons that appear later are not clicked.
    for (const Ref<SceneObject>& button : session.Pressables()) {
      // An earlier click may have hidden or removed this button, so it is looked up again before
      // it is used.
      if (std::ranges::count(session.Pressables(), button) > 0) session.Click(*button);
      session.Wait(0.3f);
    }
  }
}

TEST_F(TestScenesTest, OnlyAMarketingBuildHasItsSwitch) {
  session.Start("Test/Overlays");
  EXPECT_FALSE(session.world().Find("Bench/Canvas/Backdrop")->isActive());
  // Set before the restart, so that the scene starts with it.
  SplashScreen::_isBuildMarketing = true;
  session.Restart("Test/Overlays");
  for (const char* colour : {"Blue", "Green"}) {
    session.Click("Backdrop");
    EXPECT_EQ(Shown("Backdrop/Text"), colour);
  }
  EXPECT_FALSE(session.world().Find("Bench/Canvas/Status")->isActive());
}

TEST_F(TestScenesTest, SpaceHidesAndShowsTheFloatingAdvert) {
  session.Start("Test/CrossAds");
  session.Wait(5);
  // The state is checked before each press: the advert is there at first, gone after one press and
  // back after two.
  for (const bool isShown : {true, false, true}) {
    session.Wait(0.2f);
    EXPECT_EQ(!!session.Find("FloatAds/Button"), isShown);
    session.Press(Key::Space);
  }
}

TEST_F(TestScenesTest, TheBarCountsThroughItsThresholds) {
  session.Start("Test/Prototypes");
  session.Wait(10);
  EXPECT_EQ(Shown("Bar/Count"), "450/600");
}

TEST_F(TestScenesTest, KeysAskForTheAdvertAndOpenTheCultureWindow) {
  session.Start("Test/Adverts");
  session.Wait(1);
  // The key is taken from the component, so the test still holds if another key is chosen.
  session.Press(session.world().FindFirst<TestLevelCompleteInGame>()->testLoseKey);
  EXPECT_EQ(Shown("KeyStatus"), "تبلیغ باخت بسته شد - تست تمام شد");

  session.Restart("Test/Culture");
  const auto culture = session.world().FindFirst<CultureRuntimeTest>();
  session.Press(culture->testHotkey);
  EXPECT_TRUE(culture->showTestWindow);
  session.Wait(2);
  EXPECT_EQ(culture->passedTests.size(), 9u);
}

}  // namespace
}  // namespace game
