/*
 * Tests how the soldier jumps, drops, falls and comes back, and how the view follows him. Hold
 * presses keys while the world runs on for a time, after which the tests read his place and
 * velocity. Timing is the point of most of them, so the durations sit on either side of a limit in
 * the movement code.
 */
#include "engine/physics/CharacterController.h"
#include "level/InLevel.h"
#include "level/camera/CameraController.h"
#include "player/PlayerJetpack.h"
#include "player/PlayerMovement.h"
#include "tests/player/SoldierTest.h"

namespace game {
namespace {

struct FootingTest : SoldierTest {
  // Returns how far he gets from a standing start to his landing. D stays held all the way, so the
  // one frame of sitting is the only difference between two calls.
  float JumpAhead(bool sitsOnce) {
    Hold({}, 0.5f);
    const float start = place().x;
    Hold({Key::D, Key::J}, 0.1f);
    if (sitsOnce) Hold({Key::D, Key::S}, kFrameTime);
    while (!soldier()._controller->isGrounded()) Hold({Key::D}, kFrameTime);
    return place().x - start;
  }
  // Over nothing, with him on it.
  void MakeLedge() {
    SceneObject& ledge = world.Create("Ledge");
    ledge.SetLayer(world.layers.Find("Obstacle"));
    EdgeCollider& edge = ledge.Add<EdgeCollider>();
    edge.path = {{-30, 0}, {30, 0}};
    // One way, so that he can drop through it with S.
    edge.isOneWay = true;
    // He is put just above the ledge before the floor goes, and then gets half a second to settle.
    soldier().object().SetPosition({place().x, 0.1f});
    world.Find("Floor")->Destroy();
    world.RunFor(0.5f);
  }
  void ExpectOneFall() {
    // A tap drops him through the ledge. After 3 seconds he must be back at height 0, where it
    // runs, and have paid for one fall only.
    Hold({Key::S}, 0.05f);
    Hold({}, 3);
    EXPECT_EQ(soldier().HP, 700);
    EXPECT_NEAR(place().y, 0, 0.05f);
  }
};

TEST_F(FootingTest, AMomentOfSittingInTheAirHardlyShortensAJump) {
  const float whole = JumpAhead(false);
  EXPECT_GT(JumpAhead(true), 0.9f * whole);
}

TEST_F(FootingTest, AJumpShortlyAfterTheEdgeCounts) {
  for (const auto& [lateness, jumps] : {std::pair{0.08f, true}, std::pair{0.2f, false}}) {
    SceneObject& block = world.Create("Block");
    block.SetLayer(world.layers.Find("Ground"));
    // The centre is 1 up and the block 2 high, so its top is 2 above his place; he is set down at
    // 2.1.
    block.SetPosition(place() + Vec2{0, 1});
    block.Add<BoxCollider>().size = {2, 2};
    soldier().object().SetPosition(place() + Vec2{0, 2.1f});
    Hold({}, 0.3f);
    while (soldier()._controller->isGrounded()) Hold({Key::D}, kFrameTime);
    const float edge = place().y;
    Hold({Key::D}, lateness);
    Hold({Key::D, Key::J}, 0.1f);
    // Without a jump he keeps falling, so being above the edge proves that the late press counted.
    EXPECT_EQ(place().y > edge, jumps) << lateness;
    Hold({}, 1);
    block.Destroy();
  }
}

TEST_F(FootingTest, ATapShortlyBeforeHeLandsCounts) {
  Hold({Key::J}, 0.1f);
  while (soldier()._controller->velocity().y > -9.5f) Hold({}, kFrameTime);
  // One frame only, while he is still falling. He must rise by himself after landing, with no key
  // held.
  Hold({Key::J}, kFrameTime);
  Hold({}, 0.15f);
  EXPECT_GT(soldier()._controller->velocity().y, 2);
}

TEST_F(FootingTest, OfTwoWaysTheNewerOneCounts) {
  Hold({Key::D}, 0.2f);
  Hold({Key::D, Key::A}, 0.2f);
  EXPECT_LT(soldier()._controller->velocity().x, -2);
  // A is released while D was never let go, so the older key takes over again.
  Hold({Key::D}, 0.2f);
  EXPECT_GT(soldier()._controller->velocity().x, 2);
}

TEST_F(FootingTest, WhoDropsFromALedgeIntoAPitStandsOnItAgain) {
  MakeLedge();
  CreateFromTemplate("Zones/Gulf")->SetPosition({place().x, -3.6f});
  ExpectOneFall();
}

TEST_F(FootingTest, BelowTheLevelIsAlwaysAPit) {
  // No pit is placed here, unlike in the test above; the depth alone has to count.
  MakeLedge();
  ExpectOneFall();
}

TEST_F(FootingTest, WhoDiesOverAPitComesBackWhereHeStood) {
  MakeLedge();
  const Vec2 stood = place();
  SceneObject& bottom = world.Create("Bottom");
  bottom.SetLayer(world.layers.Find("Ground"));
  bottom.SetPosition({stood.x, -3});
  bottom.Add<BoxCollider>().size = {30, 1};
  // He dies below the ledge with solid ground further down, so reviving him on the spot or on the
  // nearest ground would both miss the height where he stood.
  Hold({Key::S}, 0.05f);
  Hold({}, 0.2f);
  KillOutright(soldier());
  ASSERT_TRUE(PlayUntil(EGamePlay::PAUSE));
  State().EState = EGamePlay::RUNNING;
  soldier().OnRevive(0.5f);
  EXPECT_NEAR(place().y, stood.y, 0.05f);
}

TEST_F(FootingTest, TheViewKeepsAnOffsetThatTheLevelGaveIt) {
  CameraRig& rig = *LevelCamera().rig;
  rig.followOffset.y = 4;
  Hold({Key::J}, 0.2f);
  Hold({}, 2);
  EXPECT_NEAR(rig.object().position().y, place().y + 4, 0.05f);
}

TEST_F(FootingTest, AJetpackLiftsOneWhoHasNotWalkedYetUpToTheEndOfTheView) {
  Game().isJetpackMode = true;
  soldier()._PlayerJetpack->Power = 1;
  const float floor = place().y;
  soldier()._PlayerInput->OnJump(true);
  // Moves him directly with no direction given, so he has never walked when the jetpack starts.
  const auto fly = [](int frames) {
    while (frames-- > 0) soldier()._PlayerMovement->Move(BaseCharactor::Release);
  };
  fly(30);
  EXPECT_GT(place().y, floor + 1);
  fly(300);
  EXPECT_LT(place().y, LevelCamera().TopCamera() - 1) << "he hovers unseen";
  Game().isJetpackMode = false;
}

}  // namespace
}  // namespace game
