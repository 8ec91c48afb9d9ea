/*
 * Decides for each frame where the soldier should go. Choose notes his progress and then flies
 * with a jetpack, steers towards a landing in the air, or plans on the ground. A plan surveys the
 * footholds around him, explores the ways from the nearest, picks a goal by worth and cost, and
 * turns the first step towards it into a move. The landing that Follow stores is what Choose
 * steers by once he has left the ground.
 */
#include "tools/levels/Pathfinder.h"

#include <algorithm>
#include <optional>
#include <vector>

#include "core/data/LayerInt.h"
#include "enemies/BaseEnemy.h"
#include "engine/Layers.h"
#include "engine/Math.h"
#include "engine/SceneObject.h"
#include "engine/World.h"
#include "engine/camera/NumericBoundaries.h"
#include "engine/physics/CharacterController.h"
#include "engine/physics/Physics.h"
#include "gameplay/GameManager.h"
#include "level/InLevel.h"
#include "level/camera/CameraController.h"
#include "level/layout/Hint.h"
#include "level/props/Explosive.h"
#include "player/PlayerMain.h"
#include "tools/Dodger.h"
#include "tools/levels/Footholds.h"

namespace game {
namespace {

constexpr Vec2 kSurveyed{26, 22};  // units around him
constexpr int kBetweenPlans = 3;   // frames
constexpr int kUntilSearch = 240;  // frames at a closed way
constexpr int kSearch = 180;
constexpr Vec2 kAtHint{0.6f, 3};  // units around it: nearer than the edge of a climb's top
constexpr int kExplosiveLayer = 28;
constexpr LayerMask kInHisWay =
    LayerMask::Of(LayerInt::GROUND, LayerInt::OBSTACLE, LayerInt::OBSTACLE2, kExplosiveLayer,
                  LayerInt::STOP_KORRIN);

int SignOf(float value) { return (value > 0) - (value < 0); }

bool IsAt(const Ref<Hint>& hint, Vec2 place) {
  return Rect::Around(hint->object().position(), kAtHint).Contains(place);
}

// Enemies beyond the right edge of the camera don't count, but those behind him do, however far.
std::optional<Vec2> NearestEnemy(Vec2 place) {
  std::optional<Vec2> nearest;
  for (const Ref<BaseEnemy>& enemy : Game().ListEnemy)
    if (enemy && enemy->HP > 0 && enemy->GetPosition().x < LevelCamera().RightCamera() &&
        (!nearest || Distance(enemy->GetPosition(), place) < Distance(*nearest, place)))
      nearest = enemy->GetPosition();
  return nearest;
}

}  // namespace

// Needs a GameManager, as level_ is used without a check. A change of it means a new level, for
// which the hints and the furthest place are taken afresh.
Dodger::Move Pathfinder::Choose(const PlayerMain& player) {
  const Vec2 place = player.GetPosition();
  if (level_ != GameManager::Instance()) {
    level_ = GameManager::Instance();
    hints_ = World::Current().FindAll<Hint>();
    furthest_ = place;
  }
  NoteProgress(place);
  if (level_->isJetpackMode) return Fly(player);
  if (!player._controller->isGrounded()) {
    // Makes the first frame back on the ground plan at once.
    framesToPlan_ = 0;
    if (!landing_ || !landing_->floor || place.y > landing_->steersBelow) return {.way = plan_.way};
    // The landing is kept relative to its floor, so he follows a floor that moves. With the floor
    // at 20 and an offset of -1.5, he steers for 18.5.
    return {.way = SignOf(landing_->floor->object().position().x + landing_->x - place.x)};
  }
  // Two frames repeat the plan and the third makes a new one.
  if (--framesToPlan_ > 0) return plan_;
  framesToPlan_ = kBetweenPlans;
  // Plans from where he would be after misjudgement seconds at his present speed: at 5 units/s and
  // 0.1, half a unit ahead.
  return plan_ = Plan(place + Vec2{player._controller->velocity().x * misjudgement, 0});
}

void Pathfinder::NoteProgress(Vec2 place) {
  const bool climbs = LevelCamera().orientaltion == CameraController::VERTICAL;
  const bool isFurther = climbs ? place.y > furthest_.y + 0.5f : place.x > furthest_.x + 0.5f;
  // A place far from the furthest one, as after a long fall, becomes the new mark, or progress
  // from there would go unseen. This alone doesn't end the waiting.
  if (isFurther || Distance(place, furthest_) > kSurveyed.x) furthest_ = place;
  // Without progress the count runs from 0 to 419 and starts again. From 240 on ChooseGoal goes
  // for enemies, so 180 frames of search alternate with 240 of the usual goals.
  framesWaiting_ = isFurther ? 0 : (framesWaiting_ + 1) % (kUntilSearch + kSearch);
  for (const Ref<Hint>& hint : hints_)
    if (hint && IsAt(hint, place)) hint->isReached = true;
}

// Gives the nearest hint that is active, not yet reached, and within both his sight and the sides
// of the camera, or null if there is none.
Ref<Hint> Pathfinder::NextHint(Vec2 place) const {
  const Rect sight = Rect::Around(place, kSurveyed);
  Ref<Hint> next;
  for (const Ref<Hint>& hint : hints_) {
    if (!hint || !hint->isActive() || hint->isReached) continue;
    const Vec2 at = hint->object().position();
    if (!sight.Contains(at) || at.x < LevelCamera().viewPos.minX ||
        at.x > LevelCamera().RightCamera())
      continue;
    if (!next || Distance(at, place) < Distance(next->object().position(), place)) next = hint;
  }
  return next;
}

Dodger::Move Pathfinder::Plan(Vec2 place) {
  // A landing belongs to one plan; an old one would pull him back in the next fall.
  landing_.reset();
  const Rect open = LevelCamera().rig->boundaries().InForce();
  Rect area = Rect::Around(place, kSurveyed);
  area.min = {std::max(area.min.x, open.min.x + 1), std::max(area.min.y, open.min.y)};
  area.max = {std::min(area.max.x, open.max.x - 1), std::min(area.max.y, open.max.y - 1)};
  // The survey is widened to hold his own place, which the boundaries may have cut off.
  footholds_.Survey(area.With(place - Vec2{0, 1}).With(place + Vec2{0, 1}), kInHisWay);
  const int start = footholds_.Nearest(place);
  // With no foothold near him he goes right.
  if (start < 0) return {.way = 1};
  footholds_.Explore(start);
  if (const int goal = ChooseGoal(place); goal != start) return Follow(start, goal);
  // Footholds are coarse: the one below a hint may be his before he is there.
  const Ref<Hint> hint = NextHint(place);
  if (!hint || !IsAt(hint, footholds_.holds()[start].place)) return {};
  return {.way = SignOf(hint->object().position().x - place.x)};
}

// Gives the index of the hold with the best worth less a tenth of its cost. At x = 30 and a cost
// of 50 the net is 25, so x = 27 at a cost of 10 wins with 26. Plan calls it after a start was
// found, so holds isn't empty.
int Pathfinder::ChooseGoal(Vec2 place) const {
  constexpr float kBother = 0.1f;  // units that he gives up for each that a way costs
  const std::vector<Footholds::Hold>& holds = footholds_.holds();
  const auto best = [&holds](const auto& worth) {
    const auto net = [&](const Footholds::Hold& hold) {
      return worth(hold.place) - kBother * hold.cost;
    };
    return static_cast<int>(std::ranges::max_element(holds, {}, net) - holds.begin());
  };
  const auto nearestTo = [&](Vec2 target) {
    return best([target](Vec2 at) { return -Distance(at, target); });
  };

  const CameraController& camera = LevelCamera();
  if (framesWaiting_ >= kUntilSearch)
    if (const std::optional<Vec2> enemy = NearestEnemy(place)) return nearestTo(*enemy);
  if (const Ref<Hint> hint = NextHint(place)) {
    const int goal = nearestTo(hint->object().position());
    // The hold nearest to a hint may still be far from it. Such a hint is passed over, and he goes
    // on as if there were none.
    if (IsAt(hint, holds[goal].place)) return goal;
  }
  if (camera.orientaltion != CameraController::VERTICAL) return best([](Vec2 at) { return at.x; });
  // On the way down he keeps to the middle of the camera at his own height. On the way up height
  // counts double, so a unit of it is worth a cost of up to 20, against 10 for a unit to the right
  // elsewhere.
  return camera.isVerticalDown ? nearestTo({camera.camPos.x, place.y})
                               : best([](Vec2 at) { return 2 * at.y; });
}

// Walks back from the goal to the hold that comes right after start: with 4 to 7 to 9, goal 9
// becomes 7. The goal must differ from start and be reachable from it, or the loop wouldn't end
// there.
Dodger::Move Pathfinder::Follow(int start, int goal) {
  constexpr float kInFromEdge = 0.8f;  // units
  const std::vector<Footholds::Hold>& holds = footholds_.holds();
  while (holds[goal].from != start) goal = holds[goal].from;
  const Footholds::Hold& next = holds[goal];
  const int way = SignOf(static_cast<float>(next.column - holds[start].column));
  if (next.step == Footholds::Step::Drop) return {.sits = true};
  if (next.step == Footholds::Step::Jump || next.place.y < holds[start].place.y - 1) {
    const Rect floor = next.floor->bounds();
    // On a floor from 10 to 14, entered at 10 going right, he aims for 10.8. One narrower than 1.6
    // has its middle as the inset, so both limits meet there.
    const float inset = std::min(kInFromEdge, floor.Size().x / 2);
    const float x =
        std::max(std::min(next.place.x + static_cast<float>(way) * inset, floor.max.x - inset),
                 floor.min.x + inset);
    // After a jump he steers at once. When he walks off an edge he keeps his way until he is 0.3
    // below the old hold, so that he is clear of it before he may turn.
    landing_ = {
        next.floor, x - next.floor->object().position().x,
        next.step == Footholds::Step::Jump ? Footholds::kNever : holds[start].place.y - 0.3f};
  }
  return {.way = way, .jumps = next.step == Footholds::Step::Jump};
}

// He walks where he can, to save fuel, and flies over pits and walls and up to hints.
Dodger::Move Pathfinder::Fly(const PlayerMain& player) {
  constexpr float kOverPits = 0.8f;   // units above the last floor
  constexpr float kClimbFrom = 3.5f;  // units before a hint
  landing_.reset();
  const Vec2 place = player.GetPosition();
  Physics& physics = World::Current().Get<Physics>();
  if (player._controller->isGrounded()) lastFloor_ = place.y;
  const auto isOverFloor = [&](float ahead) {
    return physics.CastRay(place + Vec2{ahead, 1}, {0, -1}, kSurveyed.y, kInHisWay).has_value();
  };
  // Floor is needed below him and a unit ahead; then the height is so low that he walks. Otherwise
  // he holds 0.8 above the last floor he stood on.
  float height = isOverFloor(0) && isOverFloor(1) ? -Footholds::kNever : lastFloor_ + kOverPits;
  // A normal with y of 0.6 or more is a slope that he can walk, such as 45 degrees with 0.71.
  // Anything steeper makes him rise for as long as it is in front of him.
  if (const auto wall = physics.CastRay(place + Vec2{0, 0.1f}, {1, 0}, 1.5f, kInHisWay);
      wall && wall->normal.y < 0.6f)
    height = place.y + 1;
  for (const Ref<Hint>& hint : hints_) {
    if (!hint || !hint->isActive()) continue;
    const Vec2 at = hint->object().position();
    // With the last floor at 0 and a hint 3 units ahead at 4, he rises to 3.3. Hints up to 1.2
    // above the floor are left to walking.
    if (at.x > place.x && at.x < place.x + kClimbFrom && at.y > lastFloor_ + 1.2f)
      height = std::max(height, at.y - 0.7f);
  }
  return {.way = 1, .jumps = place.y < height};
}

}  // namespace game
