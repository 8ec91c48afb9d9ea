/*
 * These tests load a small skeleton from JSON in memory, play clips on its tracks, let the world
 * run for set times, and check the bones, the events told and the sprites drawn. The fixture's
 * constructor puts the files in place before it loads them, and a capture gathers the log lines
 * for the tests of mistakes. A Sketch stands in for the screen and knows each sprite by its width,
 * while a Witness listens to a skeleton and keeps what it tells in order. Positions in the JSON
 * are in pixels and those in the checks in units of 100 pixels. The last test loads real
 * characters instead.
 */
#include "engine/skeleton/Skeleton.h"

#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include "engine/LogCapture.h"
#include "engine/World.h"
#include "engine/skeleton/Bone.h"
#include "engine/skeleton/BoneFollower.h"

namespace engine {
namespace {

using testing::ElementsAre;
using testing::IsEmpty;

// An arm of two bones 100 pixels long, which reaches for "grip" on a gun that can aim.
constexpr const char* kArm = R"({
  "bones": {
    "target": {"at": [500, 0]},
    "gun": {"at": [0, 100]},
    "muzzle": {"in": "gun", "at": [50, 0]},
    "grip": {"in": "gun", "at": [120, 0]},
    "upper": {"at": [0, 0]},
    "lower": {"in": "upper", "at": [0, -100]},
    "hand": {"in": "lower", "at": [0, -100]}
  },
  "reaches": {"arm": {"bones": ["upper", "lower", "hand"], "to": "grip"}},
  "aims": {"aim": {"bones": {"gun": 1}, "to": "target", "weight": 0}},
  "slots": {
    "hand": "hand",
    "gun": {"in": "gun", "has": ["gun", "flash"]}
  },
  "skins": {"Plain": {"hand": "Test/hand", "gun": "Test/gun", "flash": "Test/flash"},
            "Gold": {"gun": "Test/gold"}},
  "clips": {
    "Shoot": {"events": [0, "Shoot", 0.2, "Shoot2"], "seconds": 0.3,
              "gun.shows": [0.1, "flash", 0.2, "gun"]},
    "Walk": {"gun.y": [0, 0, 0.25, 40, 0.5, 0]},
    "Rest": {"seconds": 0.5},
    "Aim": {"aim.weight": 1},
    "Nod": {"adds": true, "gun.y": 10},
    "Flinch": {"mix": 0, "holds": false, "seconds": 0.1, "gun.y": 20},
    "Fast": {"like": "Walk", "mix": 0, "seconds": 2}
  }
})";

// Writes down which sprites are drawn, by the width that the fixture gave them.
struct Sketch : Painter {
  std::vector<float> widths;
  void DrawTriangles(const Texture*, std::span<const Vertex> corners, std::span<const int>,
                     Blend) override {
    // The first two corners have to span the width. Rounding removes float errors, so the tests
    // can compare whole numbers, from 1 for the hand to 4 for the golden gun.
    widths.push_back(std::round(Distance(corners[0].position, corners[1].position)));
  }
  void PushClip(const Rect&) override {}
  void PopClip() override {}
};

class SkeletonTest : public testing::Test {
 protected:
  SkeletonTest() {
    // Both files must be there before the skeleton is loaded below.
    content->files["skeletons/Arm.json"] = kArm;
    content->files["art/Test.json"] = R"({"hand": {"size": [1, 1]}, "gun": {"size": [2, 1]},
        "flash": {"size": [3, 1]}, "gold": {"size": [4, 1]}})";
    arm = &world.Create("Arm").Add<Skeleton>();
    arm->data = world.resources.Load<SkeletonData>("Arm");
  }

  // Draws at once without letting a frame pass, so a test sees the state as it is now.
  std::vector<float> Drawn() {
    Sketch sketch;
    arm->Draw(sketch);
    return sketch.widths;
  }

  std::shared_ptr<MemoryFiles> content = std::make_shared<MemoryFiles>();
  World world{Services{.content = content}};
  std::vector<std::string> log;
  Skeleton* arm;

 private:
  // Declared after the log it writes to, so it is destroyed first. It also starts before the
  // constructor's body runs, so lines from loading the arm are caught. The sprites here have no
  // picture files, hence complaints about textures are left out.
  const LogCapture capture_{[this](Log::Level, std::string_view line) {
    if (!line.starts_with("there is no Texture")) log.emplace_back(line);
  }};
};

// Writes down what a skeleton tells.
struct Witness : Component {
  std::vector<std::string> told;
  void Listen(Skeleton& skeleton) {
    // The handlers are called long after Listen returns, so they copy the pointer `what`. It must
    // point to text that lasts, as the literals below do.
    const auto note = [this](const char* what) {
      return [this, what](TrackEntry& entry) { told.push_back(entry.name() + what); };
    };
    skeleton.clipStarted.Add(this, note(" starts"));
    skeleton.clipCompleted.Add(this, note(" completes"));
    skeleton.clipEnded.Add(this, note(" ends"));
    skeleton.clipEvent.Add(this,
                           [this](TrackEntry&, const std::string& name) { told.push_back(name); });
  }
};

TEST_F(SkeletonTest, LoopsTellEventsAndTheirEndEveryTime) {
  Witness& witness = world.Create("Witness").Add<Witness>();
  witness.Listen(*arm);
  arm->Play(1, "Shoot", /*isLooping=*/true);
  // Shoot lasts 0.3 s, so 0.6 s hold two full rounds, and the last "Shoot" is the event at time 0
  // of the third. The entry counts as complete from its first round on, though it still loops.
  world.RunFor(0.6f);
  EXPECT_THAT(witness.told, ElementsAre("Shoot starts", "Shoot", "Shoot2", "Shoot completes",
                                        "Shoot", "Shoot2", "Shoot completes", "Shoot"));
  EXPECT_TRUE(arm->Entry(1)->isComplete());
}

TEST_F(SkeletonTest, AFlashIsDrawnOverItForTwoFrames) {
  const size_t pictures = Drawn().size();
  arm->Flash();
  // Each turn draws before its frame passes, so the flash doubles the first and second drawing and
  // is gone at the third.
  for (const size_t layers : {2, 2, 1, 1}) {
    EXPECT_EQ(Drawn().size(), layers * pictures);
    world.Frame();
  }
}

TEST_F(SkeletonTest, AHandlerMayPutAnotherClipInPlaceOfItsOwn) {
  Witness& witness = world.Create("Witness").Add<Witness>();
  // This handler is added before the Witness listens, so it runs first. The change of clips is
  // therefore written down before the "Shoot" that caused it. "Shoot2" at 0.2 s never comes,
  // because Shoot has left the track by then, and Rest has no events that could call the handler
  // again.
  arm->clipEvent.Add(&witness, [this](TrackEntry& entry, const std::string&) {
    arm->Play(entry.track(), "Rest");
  });
  witness.Listen(*arm);
  const Ref<TrackEntry> shoot = arm->Play(1, "Shoot");
  world.RunFor(0.4f);
  EXPECT_FALSE(shoot);
  EXPECT_THAT(witness.told, ElementsAre("Shoot starts", "Shoot ends", "Rest starts", "Shoot"));
}

TEST_F(SkeletonTest, QueuedClipsFollowAfterTheEndAndTheirDelay) {
  arm->Play(0, "Shoot");
  // Shoot ends at 0.3 s and the delay adds 0.1 s, so Walk begins at about 0.4 s: not yet at 0.36
  // s, but before 0.46 s. Its round of 0.5 s closes at about 0.9 s, so Rest has taken over by 0.96
  // s but not at 0.86 s.
  const Ref<TrackEntry> walk = arm->Queue(0, "Walk", /*isLooping=*/true, /*delay=*/0.1f);
  arm->Queue(0, "Rest");
  world.RunFor(0.36f);
  EXPECT_TRUE(arm->IsPlaying(0, "Shoot"));
  world.RunFor(0.1f);
  EXPECT_EQ(arm->Entry(0), walk);
  world.RunFor(0.4f);  // a loop is played to its end
  EXPECT_EQ(arm->Entry(0), walk);
  world.RunFor(0.1f);
  EXPECT_TRUE(arm->IsPlaying(0, "Rest"));
  arm->ClearAll();
  EXPECT_FALSE(arm->Entry(0));
}

TEST_F(SkeletonTest, TimeStandsStillWhilePlayIsHeldAndFollowsItsScales) {
  arm->Play(0, "Walk");
  world.isPlayHeld = true;
  world.RunFor(0.1f);
  EXPECT_EQ(arm->Entry(0)->time(), 0);
  world.isPlayHeld = false;
  // The scales multiply: 2 * 0.5 = 1, so 0.1 s of the world moves the entry by 0.1 s.
  arm->timeScale = 2;
  arm->Entry(0)->timeScale = 0.5f;
  world.RunFor(0.1f);
  EXPECT_NEAR(arm->Entry(0)->time(), 0.1f, 1e-4f);
}

TEST_F(SkeletonTest, ABoneKeepsWhatCodeWroteUnlessAClipKeysIt) {
  Bone gun = arm->FindBone("gun");
  gun.SetLocalPosition({3, 5});
  gun.SetLocalRotation(90);
  // Fast takes Walk's keys at their own times, and its 2 seconds only make it longer: the peak of
  // 40 pixels is still at 0.25 s. Its mix of 0 lets it count in full from the start.
  arm->Play(0, "Fast");
  world.RunFor(0.25f);
  EXPECT_NEAR(gun.localPosition().y, 1.4f, 1e-3f);  // as it rests, and 40 pixels on
  EXPECT_EQ(gun.localPosition().x, 3);
  // The muzzle lies 50 pixels along the gun, which the code turned by 90 degrees. No clip keys
  // that rotation, so the offset (0.5, 0) becomes (0, 0.5).
  EXPECT_EQ(arm->FindBone("muzzle").position(), gun.position() + Vec2(0, 0.5f));
  // Nod adds its 10 pixels to what the lower track gives: 1.4 + 0.1.
  arm->Play(2, "Nod");
  EXPECT_NEAR(gun.localPosition().y, 1.5f, 1e-3f);
  arm->ClearAll();
  // Once a clip has keyed y, the bone goes back to its rest of 1, not to the 5 that code wrote.
  EXPECT_EQ(gun.localPosition().y, 1);
  arm->Play(1, "Flinch");
  EXPECT_NEAR(gun.localPosition().y, 1.2f, 1e-3f);
  // Flinch does not hold, so after its 0.1 s it lets go of the bone, although its entry stays on
  // the track.
  world.RunFor(0.1f);
  EXPECT_EQ(gun.localPosition().y, 1);
  EXPECT_TRUE(arm->IsPlaying(1, "Flinch"));
}

TEST_F(SkeletonTest, OneClipGlidesIntoTheNext) {
  arm->Play(0, "Fast");
  world.RunFor(0.25f);
  const Bone gun = arm->FindBone("gun");
  // Rest moves no bone, so the gun glides from 1.4 back to 1. Half way through the mix, half of
  // the 0.4 is left, which gives 1.2.
  arm->Play(0, "Rest");
  EXPECT_NEAR(gun.localPosition().y, 1.4f, 1e-3f);
  world.RunFor(0.05f);  // half of the usual mix
  EXPECT_NEAR(gun.localPosition().y, 1.2f, 1e-2f);
  world.RunFor(0.05f);
  EXPECT_NEAR(gun.localPosition().y, 1, 1e-3f);
}

TEST_F(SkeletonTest, ALimbReachesAsFarAsItsBonesAreLong) {
  const Bone hand = arm->FindBone("hand");
  // The grip is at (1.2, 1), about 1.56 from the shoulder and so within the arm's length of 2.
  EXPECT_LT(Distance(hand.position(), arm->FindBone("grip").position()), 1e-3f);
  EXPECT_NEAR(arm->FindBone("lower").position().Length(), 1, 1e-3f);
  // Now the grip is more than 9 away, so the arm can only stretch to its full length of 1 + 1.
  arm->FindBone("gun").SetLocalPosition({0, 9});
  EXPECT_NEAR(hand.position().Length(), 2, 1e-2f);
}

TEST_F(SkeletonTest, AnAimTurnsTowardItsBoneOrASceneObjectOnEitherSide) {
  // The aim has weight 0 in the skeleton and turns the gun only because this clip keys the weight
  // to 1. The 0.2 s give the mix time to end.
  arm->Play(2, "Aim");
  world.RunFor(0.2f);
  const Bone gun = arm->FindBone("gun");
  // From the gun at (0, 1) to the bone "target" at (5, 0).
  EXPECT_NEAR(gun.rotation(), AngleOf({5, -1}), 1e-2f);
  SceneObject& target = world.Create("Target");
  arm->aimAt = &target;
  arm->object().SetPosition({2, 0});
  for (const Vec2 place : {Vec2{5, 4}, Vec2{-3, 2}}) {
    target.SetPosition(place);
    // The skeleton stands at x = 2, so it is flipped for the place at -3 but not for the one at 5.
    // The angle must be right both ways.
    arm->flipX = place.x < 2;
    world.Frame();
    EXPECT_NEAR(gun.rotation(), AngleOf(place - gun.position()), 1e-2f);
  }
}

TEST_F(SkeletonTest, SkinsAttachmentsAndClipsDecideWhatIsDrawn) {
  EXPECT_THAT(Drawn(), ElementsAre(1, 2));
  arm->skin = "Gold";
  // Gold has only a gun of its own, so the hand still comes from Plain.
  EXPECT_THAT(Drawn(), ElementsAre(1, 4));
  arm->SetAttachment("hand", "");
  arm->Play(0, "Shoot");
  // At 0.15 s the clip shows the flash, which it keyed at 0.1 s, and not yet the gun of 0.2 s.
  // Gold has no flash either, so the one from Plain is drawn, and the hand's slot is empty.
  world.RunFor(0.15f);
  EXPECT_THAT(Drawn(), ElementsAre(3));
  arm->Clear(0);
  arm->SetAttachment("hand", "hand");
  EXPECT_THAT(Drawn(), ElementsAre(1, 4));
  EXPECT_THAT(log, IsEmpty());
  arm->skin = "Silver";
  // An unknown skin is reported and drawn as Plain.
  EXPECT_THAT(Drawn(), ElementsAre(1, 2));
  EXPECT_THAT(log, ElementsAre("Arm: there is no skin \"Silver\""));
}

TEST_F(SkeletonTest, AFollowerStaysAtItsBone) {
  BoneFollower& follower = world.Create("Flame").Add<BoneFollower>();
  follower.skeleton = arm;
  follower.bone = "muzzle";
  arm->flipX = true;
  arm->object().SetPosition({1, 1});
  world.Frame();
  // The muzzle rests at (0.5, 1). Flipped, it is at (-0.5, 1), and the object's (1, 1) makes that
  // (0.5, 2). The angle may come out as 180 or -180.
  EXPECT_EQ(follower.object().position(), (Vec2{0.5f, 2}));
  EXPECT_NEAR(std::abs(follower.object().rotation()), 180, 1e-3f);
}

TEST_F(SkeletonTest, AKindTakesItsClipsInOrderAndMistakesAreNamed) {
  content->files["skeletons/Kind.json"] = R"({
    "like": "Arm", "order": ["Walk", "Swim", "Hop", "Rest"],
    "bones": {"tail": {"in": "back"}},
    "clips": {"Hop": {"like": "Shoot", "gunn.y": 4, "gun.x": [0, 1, 0, 2]},
              "Rest": {"like": "Rest"}}})";
  const Asset<SkeletonData> kind = world.resources.Load<SkeletonData>("Kind");
  // Swim is unknown and Rest is like itself, so both are left out. Hop stays with the two events
  // of Shoot, since a bad key costs only that key. The numbers after "order/" in the log count
  // from 0, and gun.x fails because both of its keys are at time 0.
  ASSERT_EQ(kind->clips.size(), 2u);
  EXPECT_EQ(kind->clips[0].name, "Walk");
  EXPECT_EQ(kind->clips[1].events.size(), 2u);
  EXPECT_THAT(log,
              ElementsAre("skeletons/Kind: bones/tail: there is no bone \"back\" before it",
                          "skeletons/Kind: order/1: there is no clip \"Swim\"",
                          "skeletons/Kind: order/2: gunn.y: there is nothing like that to move",
                          "skeletons/Kind: order/2: gun.x: the times must grow",
                          "skeletons/Kind: order/3: the clip \"Rest\" is like itself"));
}

TEST(CharactersTest, LoadWithoutAComplaint) {
  std::vector<std::string> complaints;
  // It stands before the world, so complaints from setting that up count too.
  const LogCapture capture(complaints);
  World world{Services{.content = OpenContent()}};
  for (const char* character : {"Soldier/Boy1", "Soldier/Girl", "Soldier/Boy2", "Enemy/EnemyAkm"})
    EXPECT_GT(world.resources.Load<SkeletonData>(character)->clips.size(), 20u);
  EXPECT_THAT(complaints, IsEmpty());
}

}  // namespace
}  // namespace engine
