/*
 * Plays jetpack levels and checks fuel, the fuel bar, the chasing wall, touch controls and the
 * mission's landing flag. The scripted player brings the soldier to the place in question;
 * HandOver(nullptr) then takes the controls from him, so that a test can set the fuel, touch the
 * screen or call the input itself. The order matters, as the script would otherwise go on
 * steering.
 */
#include <gtest/gtest.h>

#include "core/persistence/ProfileManager.h"
#include "core/persistence/SettingProfile.h"
#include "engine/Input.h"
#include "engine/ui/TouchButton.h"
#include "gameplay/HUDManager.h"
#include "level/camera/CameraController.h"
#include "level/jetpack/TrapJetpack.h"
#include "level/pickups/Gift.h"
#include "level/traps/JetpackManager.h"
#include "player/PlayerInput.h"
#include "player/PlayerJetpack.h"
#include "player/PlayerMovement.h"
#include "player/controls/ControlManager.h"
#include "player/controls/OptionControl.h"
#include "progression/quests/Mission.h"
#include "tests/level/PlayedLevelTest.h"

namespace game {
namespace {

class FlightTest : public PlayedLevelTest {};

TEST_F(FlightTest, WhoFallsWithAnEmptyTankFindsFuelForTheWholeLake) {
  Play("Level 30");
  ASSERT_TRUE(game.WaitUntil([] { return LocalSoldier().GetPosition().x > 50; }, 60));
  game.HandOver(nullptr);
  LocalSoldier()._PlayerJetpack->Power = 0;
  LocalSoldier().CollisionWithGulft();
  EXPECT_TRUE(LocalSoldier()._PlayerJetpack->isReadyFly());
  const float x = LocalSoldier().GetPosition().x;
  // A can counts if it lies ahead of him by less than 10 units.
  const auto isNextCan = [x](const Ref<Gift>& can) {
    const float way = can->object().position().x - x;
    return way > 0 && way < 10;
  };
  EXPECT_TRUE(std::ranges::any_of(game.world().FindAll<Gift>(), isNextCan));
}

TEST_F(FlightTest, TheFuelBarComesAndGoesWithTheOtherBars) {
  Play("Level 30");
  ASSERT_TRUE(game.WaitUntil([] { return Game().isJetpackMode; }));
  const SceneObject& bar = *JetpackManager::Instance()->ListLinePower.front()->parent();
  Game().hudManager->HideControl();
  EXPECT_FALSE(bar.isActive());
  Game().hudManager->ShowControl();
  EXPECT_TRUE(bar.isActive());
}

TEST_F(FlightTest, TheWallThatGivesChaseWaitsForNoFight) {
  Play("SampleJetpack");
  const TrapJetpack& wall = The<TrapJetpack>();
  ASSERT_TRUE(game.WaitUntil([&] { return wall.isinit; }));
  // Kept in a variable because the hold lasts only as long as this object. The wall must cover its
  // full speed times 2 s all the same.
  const ViewHold fight = LevelCamera().HoldView({});
  const float start = wall.object().position().x;
  game.Wait(2);
  EXPECT_NEAR(wall.object().position().x - start, 2 * wall.Speed, 0.1f);
}

TEST_F(FlightTest, WhoStandsBeforeACliffWithAnEmptyTankFliesOnSoon) {
  Play("Level 30");
  // Two units short of the 180 he has to pass, with nothing in the tank.
  LocalSoldier()._PlayerMovement->PlaceAt({178, -1.9f});
  LocalSoldier()._PlayerJetpack->Power = 0;
  EXPECT_TRUE(game.WaitUntil([] { return LocalSoldier().GetPosition().x > 180; }, 20));
}

TEST_F(FlightTest, TwoThumbsSteerFlyAndFireAtOnce) {
  for (const int layout : {0, 1, 2}) {
    PrepareLevel("Level 30");
    // Set before Play starts the level, so that the level begins with this layout.
    ProfileManager::settingProfile->TypeControl.setValue(layout);
    Play("Level 30");
    ASSERT_TRUE(game.WaitUntil([] { return LocalSoldier()._PlayerJetpack->isReadyFly(); }));
    game.HandOver(nullptr);
    const OptionControl& controls = ControlManager::Instance()->Current();
    // A layout without a stick has no MoveStick(), and the jump button makes him rise instead.
    const SceneObject& steers = controls.MoveStick()
                                    ? controls.MoveStick()->object()
                                    : controls.UButtons[OptionControl::JUMP]->object();
    // A stick has to be pushed, so the finger lands 60 pixels above its centre; a button is
    // touched in its middle.
    const Vec2 up = game.PixelsOf(steers) + (controls.MoveStick() ? Vec2{0, 60} : Vec2{});
    const float height = LocalSoldier().GetPosition().y;
    game.Act([&](Input& input) {
      input.SetTouch(0, up, true);
      input.SetTouch(1, game.PixelsOf(controls.Fire()->object()), true);
    });
    game.Wait(0.5f);
    EXPECT_GT(LocalSoldier().GetPosition().y, height + 1) << layout;
    EXPECT_TRUE(LocalSoldier()._PlayerInput->IsShooting()) << layout;
    // Lifts the steering finger alone. Firing must go on until the other one is lifted too.
    game.Act([&](Input& input) { input.SetTouch(0, up, false); });
    game.Wait(0.1f);
    EXPECT_TRUE(LocalSoldier()._PlayerInput->IsShooting()) << layout;
    game.Act([](Input& input) { input.SetTouch(1, {}, false); });
    game.Wait(0.1f);
    EXPECT_FALSE(LocalSoldier()._PlayerInput->IsShooting()) << layout;
  }
}

TEST_F(FlightTest, TheStarForAFlightIsLostWhereHeLandsAgain) {
  Play("Level 30");
  ASSERT_TRUE(game.WaitUntil([] { return LocalSoldier()._PlayerJetpack->isReadyFly(); }));
  game.HandOver(nullptr);
  // A reference, so each check below reads the flag as it is by then.
  const bool& hasLanded = Game().mMission->isJetpackTouchGround;
  game.Wait(0.5f);
  // Holds the jump for half a second; after it is let go, 4 s are enough to come down.
  LocalSoldier()._PlayerInput->OnJump(true);
  game.Wait(0.5f);
  EXPECT_FALSE(hasLanded) << "he may run up to his start";
  EXPECT_TRUE(The<JetpackManager>().objTutorial->isActive());
  LocalSoldier()._PlayerInput->OnJump(false);
  game.Wait(4);
  EXPECT_TRUE(hasLanded);
  EXPECT_FALSE(The<JetpackManager>().objTutorial->isActive());
}

}  // namespace
}  // namespace game
