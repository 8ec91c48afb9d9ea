/*
 * Times how the end of a level plays out. The sixth level, number 5 as counting starts at 0,
 * closes with a scene in which the soldier runs to a plane; the fifth is won straight away. SetUp
 * places the scene's objects, story() reaches the shared manager, and End starts the ending and
 * measures the wait.
 */
#include "player/story/PlayerManagerStory.h"

#include "core/data/ELevel.h"
#include "engine/physics/Collider.h"
#include "engine/ui/Button.h"
#include "player/story/PlayerSetupGameOver.h"
#include "player/story/StoryPlane.h"
#include "tests/player/SoldierTest.h"

namespace game {
namespace {

class PlayerManagerStoryTest : public SoldierTest {
 protected:
  void SetUp() override {
    SoldierTest::SetUp();
    const Ref<SceneObject> ending = CreateFromTemplate("GameObject/Ending");
    ending->SetPosition(place() + Vec2{3, 0});
    story().playerGameOver = ending->Find<PlayerSetupGameOver>();
    story().typeGameEnd = 1;
    ProfileManager::eLevelCurrent = ELevel{5};
  }
  static PlayerManagerStory& story() { return *PlayerManagerStory::Instance(); }
  // How long it takes until the level is won, s.
  float End() {
    const float start = world.levelTime();
    story().OnRunGameOver();
    // Gives up after 20 s, so an ending that hangs shows as about 20. A level won within the call
    // gives 0.
    PlayUntil(EGamePlay::WIN, 20);
    return world.levelTime() - start;
  }
};

TEST_F(PlayerManagerStoryTest, TheSixthLevelEndsOnBoardOfThePlaneOnce) {
  EXPECT_GT(End(), 4);
  EXPECT_FALSE(soldier().object().isActive());
  EXPECT_EQ(world.preferences.GetInt("com.mirodane.kelvastor2.first.finish.map.LEVEL_6"), 1);
  // The finish is now on record, so playing again has to skip the scene.
  State().EState = EGamePlay::RUNNING;
  EXPECT_EQ(End(), 0);
}

TEST_F(PlayerManagerStoryTest, OtherLevelsAreWonAtOnce) {
  ProfileManager::eLevelCurrent = ELevel{4};
  EXPECT_EQ(End(), 0);
}

TEST_F(PlayerManagerStoryTest, AWallOnTheWayToThePlaneDoesNotKeepTheLevelFromEnding) {
  SceneObject& wall = world.Create("Wall");
  wall.SetLayer(world.layers.Find("Ground"));
  wall.SetPosition(place() + Vec2{1.5f, 0});
  wall.Add<BoxCollider>().size = {0.2f, 10};
  // He cannot get past the wall, so a time limit has to end the run.
  EXPECT_NEAR(End(), 11, 0.5f);
}

TEST_F(PlayerManagerStoryTest, TheClosingSceneCanBeSkippedWhileHeRuns) {
  story().OnRunGameOver();
  world.RunFor(1.2f);
  ASSERT_TRUE(soldier().isAutoRun);
  ASSERT_TRUE(story().objSkip->isActive());
  story().objSkip->Find<Button>()->clicked();
  world.RunFor(0.5f);
  EXPECT_EQ(State().EState, EGamePlay::WIN);
  EXPECT_FALSE(story().objSkip->isActive());
  EXPECT_FALSE(soldier().isAutoRun);
  EXPECT_THAT(spine().targetAnimation, testing::Not(testing::ContainsRegex("[Rr]un")));
}

}  // namespace
}  // namespace game
