/*
 * Plays the states of an animator on an object made from a template and checks what they do to the
 * object, its child and its callbacks. The fixture registers the component types, writes the
 * template into files held in memory and creates the trap from it; each test then picks a state
 * with Play and lets the world run. Spikes counts the calls the states make, which shows when
 * moments and ends were reached.
 */
#include "engine/motion/FrameAnimator.h"

#include <gtest/gtest.h>

#include "engine/data/Catalogue.h"
#include "engine/data/SceneFiles.h"
#include "engine/draw/SpriteRenderer.h"
#include "engine/motion/MotionComponents.h"

namespace engine {
namespace {

struct Spikes : Component {
  int strikes = 0;
  int ends = 0;
  void Strike() { ++strikes; }
  void End() { ++ends; }

  // The template calls Strike and End by name, so both must be listed here along with the
  // counters.
  BOOST_DESCRIBE_CLASS(Spikes, (), (strikes, ends, Strike, End), (), ())
};

class FrameAnimatorTest : public testing::Test {
 protected:
  void SetUp() override {
    AddMotionComponents();
    Catalogue::Add<Spikes, SpriteRenderer>();
    files->files["templates/Trap.json"] = R"({
      "Spikes": {}, "SpriteRenderer": {}, "children": [{"name": "Glow"}],
      "FrameAnimator": {"states": [
        {"name": "rest"},
        {"name": "strike", "turn": [[0, 0], [0.5, 90]], "alpha": [[0, 1], [1, 0]], "next": "rest",
         "parts": [{"object": "Glow", "y": [[0, 0], [1, 2]], "scale": [[0, 1], [1, 3]]}],
         "moments": [{"at": 0.25, "calls": {"to": ".", "call": "Spikes.Strike"}},
                     {"at": 0.5, "calls": {"to": ".", "call": "Spikes.Strike"}}],
         "ended": {"to": ".", "call": "Spikes.End"}},
        {"name": "spin", "turn": [[0, 0], [1, 360]], "loops": true,
         "ended": {"to": ".", "call": "Spikes.End"}}]}})";
    trap = CreateFromTemplate("Trap");
    glow = trap->Child("Glow");
    spikes = trap->Find<Spikes>();
    animator = trap->Find<FrameAnimator>();
  }

  std::shared_ptr<MemoryFiles> files = std::make_shared<MemoryFiles>();
  // The world is given the same files that SetUp fills later, so files has to be declared before
  // it.
  World world{Services{.content = files}};
  Ref<SceneObject> trap, glow;
  Ref<Spikes> spikes;
  Ref<FrameAnimator> animator;
};

TEST_F(FrameAnimatorTest, AStateMovesItsPartsCallsInTimeAndLeavesAllAsItWas) {
  const Ref<SpriteRenderer> sprite = trap->Find<SpriteRenderer>();
  sprite->color.a = 0.8f;
  trap->SetLocalRotation(10);
  glow->SetLocalScale({2, 2});
  animator->Play("strike");
  world.RunFor(0.5f);
  // Half way through, the state's values build on what the object had: 10 + 90 degrees, alpha 0.8
  // * 0.5, and a child's scale of 2 * 2.
  EXPECT_NEAR(trap->localRotation(), 100, 1e-3f);
  EXPECT_NEAR(sprite->color.a, 0.4f, 1e-3f);
  EXPECT_NEAR(glow->localPosition().y, 1, 1e-3f);
  EXPECT_NEAR(glow->localScale().x, 4, 1e-3f);
  EXPECT_EQ(spikes->strikes, 2);
  EXPECT_EQ(spikes->ends, 0);

  trap->SetLocalRotation(20);  // somebody else turns it for good
  world.RunFor(0.5f);
  EXPECT_EQ(spikes->ends, 1);
  EXPECT_EQ(animator->state(), "rest");
  // The turn set from outside during the state outlives it, while alpha and scale go back to what
  // they were before Play.
  EXPECT_EQ(trap->localRotation(), 20);
  EXPECT_EQ(sprite->color.a, 0.8f);
  EXPECT_EQ(glow->localScale(), (Vec2{2, 2}));
}

TEST_F(FrameAnimatorTest, LoopsAtItsSpeedAndStandsStillWhileHeld) {
  animator->speed = 2;
  animator->Play("spin");
  world.RunFor(1.25f);
  // At speed 2, 1.25 s play 2.5 rounds of one second: two ends, and half a turn into the third
  // round.
  EXPECT_EQ(spikes->ends, 2);
  EXPECT_NEAR(trap->localRotation(), 180, 0.1f);
  world.isPlayHeld = true;
  world.RunFor(1);
  EXPECT_NEAR(trap->localRotation(), 180, 0.1f);
}

TEST_F(FrameAnimatorTest, APooledObjectStartsAfresh) {
  animator->Play("strike");
  world.RunFor(0.3f);
  trap->Switch(false);
  EXPECT_EQ(trap->localRotation(), 0);
  trap->Switch(true);
  EXPECT_EQ(animator->state(), "rest");

  trap->Switch(false);
  animator->Play("strike");  // chosen before it is shown
  trap->Switch(true);
  world.RunFor(0.3f);
  EXPECT_EQ(animator->state(), "strike");
  // Each of the two runs of 0.3 s passed only the moment at 0.25.
  EXPECT_EQ(spikes->strikes, 2);
}

TEST_F(FrameAnimatorTest, ACallbackMayBeginAnotherStateOrSwitchTheObjectOff) {
  // The first moment leaves "strike" before its second one at 0.5, so there is one strike; the one
  // end comes from "spin", whose first round switches the object off.
  animator->states[1].moments[0].calls.Add([&] { animator->Play("spin"); });
  animator->states[2].ended.Add([&] { trap->Switch(false); });
  animator->Play("strike");
  world.RunFor(3);
  EXPECT_EQ(spikes->strikes, 1);
  EXPECT_EQ(spikes->ends, 1);
}

TEST_F(FrameAnimatorTest, StepsThroughItsSprites) {
  const Ref<SpriteRenderer> sprite = trap->Find<SpriteRenderer>();
  AnimatorState& burst = animator->states[0];
  for (int i = 0; i < 3; ++i) burst.sprites.push_back(std::make_shared<Sprite>());
  burst.spritesPerSecond = 10;
  animator->Play("rest");
  // A sprite lasts 0.1 s, and the state does not loop, so the fourth look still finds the last
  // one.
  for (const size_t shown : {0, 1, 2, 2}) {
    EXPECT_EQ(sprite->sprite, burst.sprites[shown]);
    world.RunFor(0.1f);
  }
}

}  // namespace
}  // namespace engine
