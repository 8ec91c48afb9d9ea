/*
 * Drives a camera rig with its boundaries, zones, shake, cinematics and transitions by running
 * frames, and measures where the view ends up. The view follows from the eye's position and
 * orthographicSize, which is half its height, so 3.6 stands for 12.8 by 7.2 units. Shake is kept
 * apart from the position.
 */
#include "engine/camera/CameraRig.h"

#include <gtest/gtest.h>

#include "engine/World.h"
#include "engine/camera/CameraCinematic.h"
#include "engine/camera/CameraTransitions.h"
#include "engine/camera/CameraZone.h"
#include "engine/ui/Canvas.h"

namespace engine {
namespace {

// The view is 12.8 units wide and 7.2 high.
class CameraRigTest : public testing::Test {
 protected:
  void SetUp() override {
    // Built together, so that the rig wakes when the camera and the boundaries exist.
    world.Build([this] {
      SceneObject& eye = world.Create("Camera");
      camera = eye.Add<Camera>();
      lines = eye.Add<NumericBoundaries>();
      rig = eye.Add<CameraRig>();
    });
    lines->usesLeft = lines->usesRight = lines->usesTop = lines->usesBottom = false;
    rig->AddTarget(player);
  }
  Vec2 place() const { return rig->object().position(); }

  World world;
  SceneObject& player = world.Create("Player");
  Ref<Camera> camera;
  Ref<NumericBoundaries> lines;
  Ref<CameraRig> rig;
};

TEST_F(CameraRigTest, FollowsItsTargetWithAnOffset) {
  rig->followOffset = {1, 0.5f};
  player.SetPosition({10, 2});
  world.Frame();
  EXPECT_GT(place().x, 0);
  EXPECT_LT(place().x, 2);
  world.RunFor(2);
  EXPECT_NEAR(place().x, 11, 0.01f);
  EXPECT_NEAR(place().y, 2.5f, 0.01f);
}

TEST_F(CameraRigTest, ShowsTheMiddleOfItsTargetsByInfluence) {
  SceneObject& ally = world.Create("Ally");
  ally.SetPosition({9, 9});
  rig->AddTarget(ally, {0.5f, 0}, 1);
  world.RunFor(3);
  // The player weighs 1 at 0 and the ally 0.5 at 9, so x = 4.5 / 1.5 = 3; an influence of 0 keeps
  // y at the player's.
  EXPECT_NEAR(place().x, 3, 0.01f);
  EXPECT_NEAR(place().y, 0, 0.01f);
  rig->RemoveTarget(&ally, 1);
  world.RunFor(0.5f);
  // Half a second into a removal spread over one, the ally still pulls.
  EXPECT_GT(place().x, 1);
  world.RunFor(2);
  EXPECT_NEAR(place().x, 0, 0.01f);
}

TEST_F(CameraRigTest, TheViewStaysInsideItsBoundaries) {
  lines->usesLeft = lines->usesTop = true;
  lines->LeftBoundary = -10;
  lines->TopBoundary = 4;
  player.SetPosition({-30, 30});
  for (int frame = 0; frame < 300; ++frame) {
    // Zooming out by 1.2 widens the view from 12.8 to 17.07 units, so the eye must retreat from
    // the lines while the size changes, in every frame.
    if (frame == 150) rig->ZoomBy(1.2f, 2);
    world.Frame();
    ASSERT_GE(camera->View().min.x, -10.001f) << frame;
    ASSERT_LE(camera->View().max.y, 4.001f) << frame;
  }
  EXPECT_NEAR(camera->orthographicSize, 4.8f, 1e-4f);
  EXPECT_NEAR(camera->View().min.x, -10, 0.01f);

  lines->LeftBoundary = 0;  // a line that jumps into the view is reached smoothly
  const float before = place().x;
  world.Frame();
  EXPECT_LT(place().x, before + 1);
  world.RunFor(2);
  EXPECT_NEAR(camera->View().min.x, 0, 0.01f);

  lines->usesRight = true;
  lines->RightBoundary = 6;  // too narrow for the view
  world.RunFor(3);
  EXPECT_NEAR(place().x, 3, 0.01f);
}

TEST_F(CameraRigTest, TheViewTurnsBackWithoutAJerk) {
  player.SetPosition({30, 0});
  world.RunFor(0.5f);
  player.SetPosition({-30, 0});
  for (int frame = 0; frame < 10; ++frame) {
    const float before = place().x;
    world.Frame();
    // The step back may grow by 0.02 a frame, from 0.02 in the first to 0.2 in the tenth.
    ASSERT_GT(place().x, before - 0.02f * (frame + 1)) << frame;
  }
}

TEST_F(CameraRigTest, ShakesTheViewOnlyAndForItsTime) {
  rig->shakePresets = {{.seconds = 0.5f, .strength = {0.2f, 0.1f}}, {.seconds = 1}};
  rig->Shake(0);
  const Canvas& panel = world.Create("Panel").Add<Canvas>();  // stands still on the screen
  float widest = 0;
  // 29 frames stay just short of the preset's 0.5 s.
  for (int frame = 0; frame < 29; ++frame) {
    world.Frame();
    widest = std::max(widest, std::abs(camera->shake.x));
    EXPECT_EQ(place(), (Vec2{0, 0}));
    EXPECT_EQ(panel.object().position(), camera->shake);
    EXPECT_LE(std::abs(camera->shake.y), 0.1f);
  }
  EXPECT_GT(widest, 0.05f);
  world.RunFor(0.1f);
  EXPECT_EQ(camera->shake, (Vec2{0, 0}));
  EXPECT_THROW(rig->Shake(2), std::out_of_range);
}

TEST_F(CameraRigTest, AZoneTellsEntryAndExit) {
  CameraZone& zone = world.Create("Zone").Add<CameraZone>();
  zone.object().SetPosition({20, 0});
  zone.size = {4, 2};
  int entries = 0, exits = 0;
  zone.entered.Add(&zone, [&] { ++entries; });
  zone.left.Add(&zone, [&] { ++exits; });
  // The zone reaches from 18 to 22, edge included: 19 enters, 23 leaves, 22 enters again and 50
  // leaves.
  for (const float x : {0, 17, 19, 20, 21, 23, 22, 50}) {
    player.SetPosition({x, 0.9f});
    world.Frame();
  }
  EXPECT_EQ(entries, 2);
  EXPECT_EQ(exits, 2);
}

TEST_F(CameraRigTest, ACinematicShowsItsShotsAndComesBack) {
  SceneObject& boss = world.Create("Boss");
  SceneObject& gate = world.Create("Gate");
  boss.SetPosition({40, 0});
  CameraCinematic& film = world.Create("Film").Add<CameraCinematic>();
  film.shots = {{.target = gate}, {.target = boss, .orthographicSize = 5}};
  int ends = 0;
  film.finished.Add(&film, [&] { ++ends; });
  lines->usesRight = true;  // does not keep the boss out of view
  gate.Destroy();           // is skipped

  film.Play();
  world.RunFor(1.5f);
  EXPECT_EQ(place(), (Vec2{40, 0}));
  EXPECT_EQ(camera->orthographicSize, 5);
  world.RunFor(1.2f);
  EXPECT_LT(place().x, 40);
  // The end is told when the view is back, not as soon as the last shot is over.
  EXPECT_EQ(ends, 0);
  world.RunFor(0.5f);
  EXPECT_EQ(place(), (Vec2{0, 0}));
  EXPECT_NEAR(camera->orthographicSize, 3.6f, 1e-4f);
  EXPECT_EQ(ends, 1);
  EXPECT_FALSE(film.isPlaying());

  film.Play();
  world.RunFor(1.5f);
  // Stop returns the view at once and counts as an end; a second one has nothing to end.
  film.Stop();
  film.Stop();
  EXPECT_EQ(place(), (Vec2{0, 0}));
  EXPECT_EQ(ends, 2);
  world.RunFor(5);
  EXPECT_EQ(ends, 2);
}

TEST_F(CameraRigTest, ATransitionEndsInTheDarkAndThenInTheLight) {
  CameraTransitions& fade = rig->object().Add<CameraTransitions>();
  std::string story;
  fade.exitEnded.Add(&fade, [&] {
    story += "dark ";
    // Called from within the handler of the exit that just ended, so the fade must be ready for a
    // new transition by then.
    fade.Enter();
  });
  fade.enterEnded.Add(&fade, [&] { story += "light "; });
  fade.Exit();
  // 0.48 s and 0.53 s enclose the half second or so that the exit takes.
  world.RunFor(0.48f);
  EXPECT_EQ(story, "");
  world.RunFor(0.05f);
  EXPECT_EQ(story, "dark ");
  EXPECT_EQ(fade.Bounds(), camera->View());
  world.RunFor(1);
  EXPECT_EQ(story, "dark light ");
}

}  // namespace
}  // namespace engine
