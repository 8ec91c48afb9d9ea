/*
 * Once a frame the dangers in sight are gathered as moving boxes, each with a span of time in
 * which it hurts, and plans of running, jumping and sitting are played through against them; the
 * first move of the cheapest is returned. Look fills threats_ through Note, which gets speeds from
 * Track, and Choose weighs last frame's plan against fresh ones with Foresight. The plan, the
 * places seen and the count of frames held back carry over to the next call. Speeds are a
 * difference of places divided by one frame's time, so a second call within a frame would spoil
 * them.
 */
#include "tools/Dodger.h"

#include <array>
#include <limits>
#include <optional>
#include <span>

#include "bosses/frame/Omen.h"
#include "core/data/Floors.h"
#include "core/data/LayerInt.h"
#include "core/data/TagString.h"
#include "enemies/roster/projectiles/BombAirplane.h"
#include "engine/World.h"
#include "engine/physics/CharacterController.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Physics.h"
#include "fx/Fx_Warning.h"
#include "level/camera/Arena.h"
#include "player/PlayerData.h"
#include "player/PlayerMain.h"
#include "weapons/projectiles/Projectile.h"

namespace game {
namespace {

constexpr float kSight = 14;           // units
constexpr float kForesight = 1.6f;     // s
constexpr float kTick = 1.0f / 30;     // s
constexpr float kFastest = 90;         // units/s: what seems faster was put somewhere else
constexpr Vec2 kStanding{0.8f, 1.5f};  // the soldier, with some air around him
constexpr Vec2 kSitting{0.8f, 1.1f};
constexpr Vec2 kShot{0.5f, 0.5f};
constexpr Vec2 kWarned{1.6f, 14};  // the column above and below a warning sign

constexpr Vec2 kBombed{2.4f, 14};  // and where a falling bomb will burst

constexpr float kHitCost = 100;  // for each tick in which something touches him
// Being touched in all 48 or so ticks of a plan adds up to about 3400, so ending over a pit is
// worse than even that.
constexpr float kPitCost = 5000;
constexpr float kHurry = 0.3f;  // more for each frame in which he was held back

constexpr LayerMask kWalls =
    LayerMask::Of(LayerInt::GROUND, LayerInt::OBSTACLE2, LayerInt::BORDER, LayerInt::STOP_KORRIN);

bool IsHostile(const SceneObject& object) {
  const int layer = object.layer();
  return layer == LayerInt::BULLET_ENEMY || layer == LayerInt::ROCKET_ENEMY ||
         layer == LayerInt::TRAP ||
         (layer == LayerInt::BOMB && object.tag == TagString::BOMB_ENEMY);
}

// Plays plans through in the mind.
class Foresight {
 public:
  Foresight(const PlayerMain& player, std::span<const Dodger::Threat> threats)
      : player_(player), threats_(threats), start_(player.GetPosition()) {
    const auto [left, right] = Arena::Sides();
    // He can go as far as the nearer of wall and arena side. CostOf pulls him back to these
    // bounds, so a plan that runs into a wall stands there until its end.
    left_ = std::max(start_.x - RoomToward(-1), left);
    right_ = std::min(start_.x + RoomToward(1), right);
  }

  float CostOf(const Dodger::Plan& plan) {
    const PlayerData& data = *player_._PlayerData;
    Vec2 place = start_;
    Vec2 velocity = player_._controller->velocity();
    bool isGrounded = player_._controller->isGrounded();
    bool hasJumped = false;
    float cost = 0;
    for (float time = 0; time < kForesight; time += kTick) {
      const int way = time < plan.runsFor ? plan.way : 0;
      // On the ground each tick closes 55% of the gap to the wanted speed: from rest he has 55% of
      // it after one tick and about 80% after two.
      if (way != 0 || isGrounded)  // in the air he flies on
        velocity.x = Lerp(velocity.x, static_cast<float>(way) * data.runSpeedNormal, 0.55f);
      // Gravity is added again below and pushes him just under the floor; being set back onto it
      // is what keeps him grounded.
      if (isGrounded) velocity.y = 0;
      // hasJumped changes only once he stands and the time has come, so a jump that falls due in
      // the air waits for the landing, and no plan jumps twice. The speed is what gravity, a
      // negative number, has used up at jumpHeight.
      if (isGrounded && time >= plan.jumpsAt && !std::exchange(hasJumped, true))
        velocity.y = std::sqrt(2 * data.jumpHeight * -data.gravity);
      velocity.y += data.gravity * kTick;
      place += velocity * kTick;
      place.x = std::max(std::min(place.x, right_), left_);
      const std::optional<float> floor = FloorAt(place.x);
      isGrounded = floor && place.y <= *floor;
      if (isGrounded) place.y = *floor;
      // A touched tick costs 120 at once, 70 after 0.8 s and little more than 20 at the very end.
      if (IsTouched(place, plan.sits ? kSitting : kStanding, time + kTick))
        cost += kHitCost * (1.2f - time / kForesight);  // what is far off may still turn away
    }
    // Only the place where he ends is asked about, so a pit that he clears with a jump costs
    // nothing.
    return FloorAt(place.x) ? cost : cost + kPitCost;
  }

 private:
  static constexpr float kFloorStep = 0.4f;  // units
  static constexpr int kFloorSteps = 20;     // to each side

  float RoomToward(float way) const {
    const auto wall = physics_.CastRay(start_ + Vec2{0, 0.9f}, {way, 0}, kSight, kWalls);
    return wall ? std::max(wall->distance - kStanding.x / 2, 0.0f) : kSight;
  }

  // Each spot's ray is cast once and its answer, even that there is no floor, serves all plans of
  // the frame. An x of 1.3 to the right rounds to step 3 and so to entry 23; what lies more than 8
  // units away takes the height of the outermost spot.
  std::optional<float> FloorAt(float x) {
    const int step = std::clamp(static_cast<int>(std::lround((x - start_.x) / kFloorStep)),
                                -kFloorSteps, kFloorSteps);
    auto& [isKnown, height] = floors_[step + kFloorSteps];
    if (std::exchange(isKnown, true)) return height;
    const Vec2 above = start_ + Vec2{static_cast<float>(step) * kFloorStep, 1};
    if (const auto hit = physics_.CastRay(above, {0, -1}, kSight, kFloors)) height = hit->point.y;
    return height;
  }

  bool IsTouched(Vec2 feet, Vec2 size, float time) const {
    const Rect body = Rect::Around(feet + Vec2{0, size.y / 2}, size);
    return std::ranges::any_of(threats_, [&](const Dodger::Threat& threat) {
      const Vec2 way = threat.velocity * time;
      return time >= threat.from && time <= threat.until &&
             body.Overlaps({threat.area.min + way, threat.area.max + way});
    });
  }

  const PlayerMain& player_;
  const std::span<const Dodger::Threat> threats_;
  const Vec2 start_;
  Physics& physics_ = World::Current().Get<Physics>();
  float left_, right_;  // as far as he can go
  std::array<std::pair<bool, std::optional<float>>, 2 * kFloorSteps + 1> floors_{};
};

}  // namespace

// The exact test for 0 works because GoOn stops the countdown at 0 and never goes below it.
Dodger::Move Dodger::Plan::FirstMove() const { return {runsFor > 0 ? way : 0, jumpsAt == 0, sits}; }

// A jump at 0 was ordered in the frame that has just passed, so it becomes kNever and isn't
// ordered again. kNever itself isn't counted down, since other code compares with it exactly.
void Dodger::Plan::GoOn() {
  if (runsFor != Plan::kNever) runsFor = std::max(runsFor - kFrameTime, 0.0f);
  if (jumpsAt != Plan::kNever)
    jumpsAt = jumpsAt > 0 ? std::max(jumpsAt - kFrameTime, 0.0f) : Plan::kNever;
}

Dodger::Move Dodger::Choose(const PlayerMain& player, Move wish, bool isInHurry) {
  Look(player.GetPosition());
  if (threats_.empty()) {
    // The way is kept so that a danger which shows up next frame is weighed against what he is
    // doing now.
    plan_ = {.way = wish.way};
    return wish;
  }

  Foresight foresight(player, threats_);
  // Must be read before the plan is aged or replaced: it is the way he took last frame.
  const int lastWay = plan_.FirstMove().way;
  Plan best{.way = wish.way};
  bool isHeldBack = false;
  // What stands in his way for good must be jumped, though at first he rather waits.
  const float hurry = isInHurry ? kHurry * static_cast<float>(framesHeldBack_) : 0;
  float least = std::numeric_limits<float>::max();
  const auto weigh = [&](const Plan& plan) {
    const Move move = plan.FirstMove();
    // Of ways that are equally safe he takes the one that he wished for, or is already on.
    const bool stops = move.way != wish.way || (wish.way != 0 && plan.runsFor != Plan::kNever);
    const float bother = (move.way != wish.way) * 4.0f + stops * hurry +
                         (move.jumps != wish.jumps) * 6.0f + move.sits * 2.0f +
                         (move.way != lastWay) * 1.0f +
                         (plan.jumpsAt > 0 && plan.jumpsAt != Plan::kNever && !wish.jumps) * 8.0f;
    // Foresight adds nothing negative, so a plan that is already too much bother needs no playing
    // through. Without hurry the bother is 13 at most, less than a single touched tick. On a tie
    // the plan weighed first stays.
    if (bother >= least) return;
    const float cost = bother + foresight.CostOf(plan);
    if (cost >= least) return;
    least = cost;
    best = plan;
    isHeldBack = stops;
  };
  // The old plan goes first and a frame older, so a jump planned for later really draws nearer
  // instead of being put off anew each frame.
  plan_.GoOn();
  weigh(plan_);
  // The wished way comes first to win ties; its second turn in the list changes nothing. Standing
  // still has no length, so it is tried with kNever alone.
  for (const int way : {wish.way, -1, 0, 1})
    for (const float jumpsAt : {Plan::kNever, 0.0f, 0.2f, 0.5f, 0.9f})
      for (const float runsFor : {Plan::kNever, 0.5f, 0.2f})
        if (way != 0 || runsFor == Plan::kNever) weigh({way, runsFor, jumpsAt});
  weigh({.sits = true});
  // Ten frames held back make 20, which in a hurry adds 6 to every plan that stops or turns away;
  // it takes twenty free frames to forget them.
  framesHeldBack_ = std::max(framesHeldBack_ + (isHeldBack ? 2 : -1), 0);
  plan_ = best;
  return best.FirstMove();
}

void Dodger::Look(Vec2 from) {
  threats_.clear();
  // Last frame's places must be put aside before Note records the new ones, or Track would have
  // nothing to compare with.
  seenBefore_.swap(seen_);
  seen_.clear();
  World::Current().ForEachActive(0, [&](const SceneObject& object, int) {
    if (!IsHostile(object) || Distance(object.position(), from) > kSight) return 0;
    const size_t before = threats_.size();
    Note(object);
    // Even a danger that he doesn't know yet goes through Note first, so that its place is
    // recorded and its speed can be told as soon as he does.
    if (knows && !knows(object)) threats_.resize(before);
    return 0;
  });
  if (threats_.size() <= follows) return;
  // Puts the nearest ones in front, in no order among themselves. The check above keeps the middle
  // iterator inside the list.
  std::ranges::nth_element(
      threats_, threats_.begin() + static_cast<std::ptrdiff_t>(follows), {},
      [from](const Threat& threat) { return Distance(threat.area.Center(), from); });
  threats_.resize(follows);
}

void Dodger::Note(const SceneObject& object) {
  constexpr float kEarly = 0.08f;  // s
  const Vec2 place = object.position();
  // An omen is asked first because it tells its own area and times. One that strikes in 0.5 s and
  // is over in 0.7 s counts from 0.42 s to 0.78 s.
  if (const Ref<Omen> omen = object.Find<Omen>()) {
    threats_.push_back(
        {omen->Area(), {}, omen->SecondsToStrike() - kEarly, omen->SecondsLeft() + kEarly});
  } else if (object.Find<BombAirplane>()) {
    threats_.push_back({Rect::Around(place, kBombed)});
  } else if (object.Find<Fx_Warning>()) {
    threats_.push_back({Rect::Around(place, kWarned)});
  } else if (const Ref<Collider> collider = object.Find<Collider>()) {
    // A collider that is switched off is not tracked either, so in its first active frame it seems
    // to stand still.
    if (collider->isActive()) threats_.push_back({collider->bounds(), Track(object, place)});
  } else if (object.Find<Projectile>()) {
    threats_.push_back({Rect::Around(place, kShot), Track(object, place)});
  }
}

// Something seen for the first time, or that seems to move at kFastest or more, counts as standing
// still. The stored pointers are only compared, never followed, so they may outlive their objects.
Vec2 Dodger::Track(const SceneObject& object, Vec2 place) {
  seen_.emplace_back(&object, place);
  for (const auto& [known, before] : seenBefore_) {
    const Vec2 velocity = (place - before) / kFrameTime;
    if (known == &object && velocity.Length() < kFastest) return velocity;
  }
  return {};
}

}  // namespace game
