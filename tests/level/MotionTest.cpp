/*
 * Plays four levels frame by frame with a simulated player and fails on motion that looks wrong:
 * sliding feet, hasty turns, runs in the air or on the spot, a flickering blade, a zoom as the
 * level appears. After each frame Watcher::Look compares what it sees with what it kept from the
 * frame before, and counts. Faults, asked for once the fight is over, adds the turns and slides,
 * which can only be judged by their totals.
 */
#include <gtest/gtest.h>

#include <algorithm>
#include <array>
#include <cmath>
#include <map>
#include <memory>
#include <string>

#include "AllComponents.h"
#include "enemies/BaseEnemy2.h"
#include "engine/physics/CharacterController.h"
#include "engine/physics/Physics.h"
#include "engine/skeleton/Bone.h"
#include "gameplay/GameState.h"
#include "level/InLevel.h"
#include "level/camera/CameraController.h"
#include "player/PlayerInput.h"
#include "player/PlayerMain.h"
#include "player/PlayerSpine.h"
#include "tools/Person.h"
#include "tools/Playthrough.h"
#include "tools/levels/LevelTrial.h"

namespace game {
namespace {

constexpr float kOnGround = 0.13f;  // units that a sole may stand above the ground
constexpr float kMixed = 0.15f;     // s until one clip has taken over from another
constexpr int kSecondThoughts = 1;  // of a kind of enemy in a fight; the soldier has none
constexpr int kPushes = 30;         // frames in which a runner may make no way
constexpr float kFarWalk = 5;       // units: less proves nothing

struct Body {
  // The -100 keeps a first turn from counting as a hasty one. `seen` is -1 because frame_ is 1 at
  // the first look, and 0 would pass for the frame before.
  long turned = -100, seen = -1;  // frames
  bool looksLeft = false;
  std::array<Vec2, 2> soles;
  float x = 0;
  int aloft = 0;  // frames
  float post = 0;
  int atPost = 0;  // frames
};

// Looks at each frame of a fight for what no still picture shows.
class Watcher {
 public:
  // Counts the frame before any return, so that a pause leaves a gap in the numbers and LookAt
  // starts afresh after it. The view comes before the check for a running game, as its fault
  // belongs to EGamePlay::BEGIN.
  void Look() {
    ++frame_;
    const GameManager& game = Game();
    if (!game.player || !game.player->IsInit()) return;
    LookAtView(game);
    if (!IsGameRunning() || World::Current().isPlayHeld) return;
    const PlayerMain& soldier = LocalSoldier();
    LookAtHands(soldier);
    const std::pair wish{soldier.GetState(), soldier._PlayerInput->IsShooting()};
    // He may turn only in a frame in which his direction or his firing has changed.
    const bool mayTurn = std::exchange(wish_, wish) != wish;
    if (!soldier.IsHelpless())
      LookAt(*soldier.skeletonAnimation, soldier.GetPosition(), soldier._controller->isGrounded(),
             mayTurn);
    for (const Ref<BaseEnemy>& enemy : game.ListEnemy) {
      const auto* foot = dynamic_cast<const BaseEnemy2*>(enemy.get());
      if (foot && foot->HP > 0 && foot->isInCamera)
        LookAt(*foot->skeletonAnimation, foot->GetPosition(), IsOverGround(foot->GetPosition()),
               /*mayTurn=*/false);
    }
  }
  std::map<std::string, int> Faults() const {
    std::map<std::string, int> faults = faults_;
    // Counted by object name, so enemies that share a name share the one hasty turn allowed; a
    // second is a fault.
    for (const auto& [who, times] : turns_)
      if (times > (who == LocalSoldier().skeletonAnimation->object().name ? 0 : kSecondThoughts))
        faults[who + " turns to and fro"] = times;
    // 4.5 units of slide in a walk of 8 are a fault; 4 in a walk of 4 are not, as that is too
    // short.
    for (const auto& [who, walk] : walks_)
      if (walk.way > kFarWalk && walk.slide > walk.way / 2) ++faults[who + " slides"];
    return faults;
  }

 private:
  struct Walk {
    float way = 0, slide = 0;  // units, while a sole is on the ground
  };

  void LookAtView(const GameManager& game) {
    const float size = LevelCamera().mCamera->orthographicSize;
    const bool isCovered = game.FakeLoading->isActive();
    // Takes two uncovered frames in a row. wasCovered_ starts out true, so the first frame is not
    // compared with a size_ of 0.
    if (!isCovered && !wasCovered_ && GameState() == EGamePlay::BEGIN && size != size_)
      ++faults_["the view zooms as the level appears"];
    wasCovered_ = isCovered;
    size_ = size;
  }

  void LookAtHands(const PlayerMain& soldier) {
    const Ref<TrackEntry> action = soldier.skeletonAnimation->Entry(PlayerSpine::TRACK_ACTION);
    const bool hasBlade = action && soldier._PlayerSpine->IsPlayingBlow() &&
                          (!action->isComplete() || action->clip().holds);
    if (hasBlade && !hadBlade_[0] && hadBlade_[1]) ++faults_["his blade is gone for a frame"];
    hadBlade_ = {hasBlade, hadBlade_[0]};
  }

  void LookAt(Skeleton& skeleton, Vec2 place, bool isOnGround, bool mayTurn) {
    if (!skeleton.data || skeleton.data->FindBone("near_sole") == SkeletonData::kNone) return;
    Body& body = bodies_[&skeleton];
    const std::array<Vec2, 2> soles{skeleton.FindBone("near_sole").position(),
                                    skeleton.FindBone("far_sole").position()};
    const Ref<TrackEntry> clip = skeleton.Entry(0);
    const bool runs = clip && (clip->name().starts_with("Run") || clip->name().starts_with("Walk"));
    // Whoever was not looked at in the last frame only has his state stored, since a difference
    // across the gap would say nothing.
    if (std::exchange(body.seen, frame_) != frame_ - 1) {
      body = {.seen = frame_, .looksLeft = skeleton.flipX, .soles = soles, .x = place.x};
      return;
    }
    const bool turns = std::exchange(body.looksLeft, skeleton.flipX) != skeleton.flipX;
    // Turns at frames 40 and 45 count, at 40 and 46 they do not. An excused turn is not stored in
    // `turned`.
    if (turns && !mayTurn && frame_ - std::exchange(body.turned, frame_) <= 5)
      ++turns_[skeleton.object().name];
    body.aloft = runs && !isOnGround ? body.aloft + 1 : 0;
    if (!runs || std::abs(place.x - body.post) > 0.1f) {
      body.post = place.x;
      body.atPost = 0;
    }
    // Equality, here and below, makes one long spell count once.
    if (++body.atPost == kPushes) ++faults_[skeleton.object().name + " runs on the spot"];
    if (body.aloft == 10) ++faults_[skeleton.object().name + " runs in the air"];

    const auto lower = [](const std::array<Vec2, 2>& feet) {
      return feet[0].y < feet[1].y ? 0 : 1;
    };
    const int foot = lower(soles);
    // A foot that is the lower one in both frames and near the ground carries the body and ought
    // to stay put: what it moves by is slide, what the body moves by is way. While clips are mixed
    // the feet follow neither, so that time is left out.
    if (runs && !turns && isOnGround && foot == lower(body.soles) && clip->time() > kMixed &&
        std::max(soles[foot].y, body.soles[foot].y) < place.y + kOnGround) {
      Walk& walk = walks_[skeleton.object().name + ", " + clip->name()];
      walk.way += std::abs(place.x - body.x);
      walk.slide += std::abs(soles[foot].x - body.soles[foot].x);
    }
    body.soles = soles;
    body.x = place.x;
  }

  // Casts three rays from 0.3 above the place to 0.3 below it. One hit is enough, so whoever
  // stands partly over an edge is still on the ground.
  static bool IsOverGround(Vec2 place) {
    return std::ranges::any_of(std::array{-0.3f, 0.0f, 0.3f}, [place](float aside) {
      return World::Current()
          .Get<Physics>()
          .CastRay(place + Vec2{aside, 0.3f}, {0, -1}, 0.6f,
                   LocalSoldier()._controller->solidLayers)
          .has_value();
    });
  }

  std::map<const Skeleton*, Body> bodies_;
  std::map<std::string, int> faults_;
  std::map<std::string, int> turns_;  // twice within five frames
  std::map<std::string, Walk> walks_;
  std::array<bool, 2> hadBlade_{};  // a frame ago, and two
  long frame_ = 0;
  float size_ = 0;
  bool wasCovered_ = true;
  std::pair<int, bool> wish_;  // where he runs, and whether he fires
};

TEST(MotionTest, NobodySlidesFlickersOrRunsInTheAir) {
  AddAllComponents();
  for (const char* level : {"Level 0", "Level 3", "Level 4", "Level 12"}) {
    const std::unique_ptr<Playthrough> fight =
        StartLevel(level, 1, std::make_shared<Person>(LimitsOf("average"), 1), {});
    Watcher watcher;
    while (fight->Frame()) watcher.Look();
    for (const auto& [fault, times] : watcher.Faults())
      ADD_FAILURE() << level << ": " << fault << ", " << times << " times";
  }
}

}  // namespace
}  // namespace game
