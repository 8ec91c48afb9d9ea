/*
 * Exercises the world: telling components of creation and switching, frame and physics callbacks,
 * poses, references, scene changes and the resource cache. Many tests let small components write
 * into the one global list told and compare it whole, so the order and the absence of calls are
 * checked together. SetUp empties that list, as it outlives each test. A requested scene takes
 * over in the next Frame.
 */
#include "engine/World.h"

#include <gtest/gtest.h>

#include <string>
#include <vector>

#include "engine/LogCapture.h"

namespace engine {
namespace {

std::vector<std::string> told;

// Writes down what happens to it.
struct Diary : Component {
  void AtCreation() override { Tell("created"); }
  void AtStart() override { Tell("started"); }
  void WhenSwitchedOn() override { Tell("on"); }
  void WhenSwitchedOff() override { Tell("off"); }
  void WhenDestroyed() override { Tell("destroyed"); }
  void Tell(const std::string& what) { told.push_back(object().name + " " + what); }
};

struct EarlyBird : Component {
  static constexpr int kOrder = -1;
  void EachFrame() override { told.push_back("early"); }
};

struct LateBird : Component {
  void EachFrame() override { told.push_back("late"); }
};

class WorldTest : public testing::Test {
 protected:
  void SetUp() override { told.clear(); }
  World world;
};

using Told = std::vector<std::string>;

TEST_F(WorldTest, SwitchingTellsTheWholeFamilyBeforeItReturns) {
  SceneObject& parent = world.Create("parent");
  SceneObject& child = world.Create("child", parent);
  parent.Add<Diary>();
  child.Add<Diary>();
  // Nobody has "started", because no frame has run yet.
  EXPECT_EQ(told, (Told{"parent created", "parent on", "child created", "child on"}));

  told.clear();
  parent.Switch(false);
  parent.Switch(false);
  EXPECT_EQ(told, (Told{"parent off", "child off"}));

  told.clear();
  // The child is off already through its parent, so its own switch tells nothing, but it keeps the
  // child off when the parent comes back.
  child.Switch(false);
  parent.Switch(true);
  EXPECT_EQ(told, (Told{"parent on"}));
}

TEST_F(WorldTest, AHandlerMaySwitchItsOwnObjectOff) {
  struct Shy : Diary {
    void WhenSwitchedOn() override {
      Diary::WhenSwitchedOn();
      object().Switch(false);
    }
  };
  SceneObject& object = world.Create("shy");
  // Components added to an inactive object are not created until it is switched on. Shy then
  // switches it off from its own handler, and the Diary behind it is neither created nor told
  // anything.
  object.Switch(false);
  object.Add<Shy>();
  object.Add<Diary>();
  told.clear();
  object.Switch(true);
  EXPECT_EQ(told, (Told{"shy created", "shy on", "shy off"}));
  EXPECT_FALSE(object.isActive());
}

TEST_F(WorldTest, BuiltObjectsWakeOnlyWhenAllExist) {
  struct Seeker : Component {
    void AtCreation() override { told.push_back(world().FindFirst<Diary>() ? "found" : "missing"); }
  };
  // Both objects exist before the first AtCreation runs, so Seeker finds a Diary that is built
  // after it.
  world.Build([&] {
    world.Create("first").Add<Seeker>();
    world.Create("second").Add<Diary>();
  });
  EXPECT_EQ(told, (Told{"found", "second created", "second on"}));
}

TEST_F(WorldTest, FrameCallbacksFollowTheOrderOfTheirClasses) {
  SceneObject& object = world.Create("birds");
  // Added in the opposite order, so that only kOrder can bring the early one first.
  object.Add<LateBird>();
  object.Add<EarlyBird>();
  world.Frame();
  EXPECT_EQ(told, (Told{"early", "late"}));
}

TEST_F(WorldTest, ReferencesToTheDestroyedReadAsAbsentAtOnce) {
  SceneObject& object = world.Create("object");
  Ref<Diary> diary = object.Add<Diary>();
  Ref<SceneObject> reference = object;
  object.Destroy();
  EXPECT_FALSE(diary);
  EXPECT_EQ(reference, nullptr);
  EXPECT_THROW(diary->Tell("ghost"), AbsentReference);
}

TEST_F(WorldTest, AFailingCallbackEndsOnlyItself) {
  struct Clumsy : Component {
    void EachFrame() override { lost->Switch(true); }
    Ref<SceneObject> lost;
  };
  // Log lines go into told as well, which shows that the failure is logged before the next
  // component gets its frame.
  const LogCapture capture(told);
  SceneObject& object = world.Create("object");
  object.Add<Clumsy>();
  object.Add<LateBird>();
  world.Frame();
  EXPECT_EQ(told, (Told{"object (Clumsy, each frame): absent SceneObject", "late"}));
}

TEST_F(WorldTest, PhysicsTakesFiveStepsInSixFrames) {
  struct Counter : Component {
    void EachPhysicsStep() override { ++steps; }
    int steps = 0;
  };
  Counter& counter = world.Create("counter").Add<Counter>();
  world.Frame();
  // 600 frames give 500 steps. The one before them adds at most 5/6 of a step, so the count of
  // whole steps is the same.
  for (int frame = 0; frame < 600; ++frame) world.Frame();
  EXPECT_EQ(counter.steps, 500);
}

TEST_F(WorldTest, PosesFollowTheirParents) {
  SceneObject& parent = world.Create("parent");
  SceneObject& child = world.Create("child", parent);
  parent.SetPosition({10, 0});
  parent.SetRotation(90);
  parent.SetLocalScale({2, 2});
  child.SetLocalPosition({1, 0});
  // Local (1, 0) is scaled to (2, 0), turned by 90 degrees to (0, 2) and moved to (10, 2).
  EXPECT_NEAR(child.position().x, 10, 1e-5);
  EXPECT_NEAR(child.position().y, 2, 1e-5);

  // Leaving the parent keeps the pose in the world, so the child takes over the rotation and
  // scale.
  child.SetParent(nullptr);
  EXPECT_NEAR(child.position().y, 2, 1e-5);
  EXPECT_NEAR(child.rotation(), 90, 1e-5);
  EXPECT_EQ(child.scale(), (Vec2{2, 2}));
}

// A pool that takes its object back when it is switched off.
struct Pool : Component {
  std::vector<Ref<SceneObject>> stored;
};
struct Pooled : Component {
  void WhenSwitchedOff() override {
    told.push_back(world().FindFirst<Pool>(SceneObject::Reach::All) ? "stored" : "lost");
    if (!world().isClosing()) world().Create("too late");
  }
};

struct TwoScenes : SceneSource {
  bool Has(std::string_view scene) const override { return scene == "pool" || scene == "empty"; }
  std::vector<std::string> Names() const override { return {"pool", "empty"}; }
  void Build(World& world, std::string_view scene) override {
    if (scene == "empty") return;
    world.Create("pool").Add<Pool>();
    world.Create("bullet").Add<Pooled>();
  }
};

TEST_F(WorldTest, PooledObjectsFindTheirPoolWhileTheSceneCloses) {
  world.services.scenes = std::make_shared<TwoScenes>();
  SceneObject& survivor = world.Create("survivor");
  survivor.OutliveScenes();
  // Index 0 is "pool", the first of Names().
  world.LoadScene(0);
  world.Frame();
  ASSERT_TRUE(world.Find("pool"));
  world.LoadScene("empty");
  world.Frame();
  EXPECT_EQ(told, (Told{"stored"}));
  EXPECT_FALSE(world.Find("bullet"));
  EXPECT_TRUE(survivor.isActive());
}

struct Scrap {
  Asset<Scrap> part;
  static Asset<Scrap> Load(World& world, const std::string& path) {
    return std::make_shared<Scrap>(path == "whole" ? world.resources.Load<Scrap>("part") : nullptr);
  }
};

TEST_F(WorldTest, ANewSceneLetsGoOfTheContentThatNobodyHolds) {
  world.services.scenes = std::make_shared<TwoScenes>();
  const Asset<Scrap> held = world.resources.Load<Scrap>("held");
  // Only the cache keeps "whole" after this line, and "whole" keeps the part, so the part can go
  // only once both are dropped.
  const std::weak_ptr<const Scrap> part = world.resources.Load<Scrap>("whole")->part;
  ASSERT_FALSE(part.expired());
  world.LoadScene("empty");
  world.Frame();
  EXPECT_TRUE(part.expired());
  EXPECT_EQ(world.resources.Load<Scrap>("held"), held);
}

TEST_F(WorldTest, ABackgroundSceneWaitsUntilItMayActivate) {
  world.services.scenes = std::make_shared<TwoScenes>();
  Ref<SceneLoad> load = world.LoadSceneInBackground("pool");
  load->mayActivate = false;
  world.RunFor(1);
  // Loading stops at 0.9 until activation is allowed; the reference goes absent once the scene is
  // in place.
  EXPECT_FLOAT_EQ(load->progress(), 0.9f);
  load->mayActivate = true;
  world.Frame();
  EXPECT_FALSE(load);
  EXPECT_EQ(world.sceneName(), "pool");
}

TEST(RandomTest, EndsAreKeptAndReversedBoundsSwapped) {
  Random random(7);
  bool sawLast = false;
  for (int i = 0; i < 1000; ++i) {
    // Reversed bounds become 1 to 3: Below leaves out the upper end, UpTo includes it. An empty
    // range such as 4 to 4 gives its lower end.
    const int below = random.Below(3, 1);
    EXPECT_TRUE(below == 1 || below == 2);
    sawLast |= random.UpTo(1, 3) == 3;
    const float real = random.Real(2, -2);
    EXPECT_TRUE(real >= -2 && real <= 2);
  }
  EXPECT_TRUE(sawLast);
  EXPECT_EQ(random.Below(4, 4), 4);
}

}  // namespace
}  // namespace engine
