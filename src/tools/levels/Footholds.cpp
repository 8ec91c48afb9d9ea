#include "tools/levels/Footholds.h"

#include <algorithm>
#include <cmath>
#include <utility>

#include "core/data/LayerInt.h"
#include "engine/Layers.h"
#include "engine/Math.h"
#include "engine/SceneObject.h"
#include "engine/World.h"
#include "engine/physics/Physics.h"

namespace game {
namespace {

// Of the weakest soldier, with a little to spare.
constexpr float kJumpHeight = 2.45f;  // units
constexpr float kToApex = 2.1f;       // units along
constexpr float kFallCurve = 0.59f;   // units down, for the square of those beyond the apex

constexpr float kStepHeight = 0.6f;
constexpr float kHeadRoom = 1.3f;
constexpr float kLeastUpright = 0.6f;  // of a floor's normal
constexpr int kFurthest = 14;          // columns
constexpr float kJumpCost = 2;

// How high he can be, so far from where he took off.
float RiseAt(float distance) {
  const float beyond = std::max(distance - kToApex, 0.0f);
  return kJumpHeight - kFallCurve * beyond * beyond;
}

int ColumnOf(float x) { return static_cast<int>(std::round(x / Footholds::kColumn)); }
float XOf(int column) { return static_cast<float>(column) * Footholds::kColumn; }

}  // namespace

void Footholds::Survey(const Rect& area, LayerMask solids) {
  holds_.clear();
  solids_.clear();
  for (int column = ColumnOf(area.min.x); column <= ColumnOf(area.max.x); ++column)
    Feel(column, area, solids);
}

void Footholds::Feel(int column, const Rect& area, LayerMask solids) {
  constexpr float kSky = 100;        // units: a cliff is found from above only
  constexpr float kOffEdge = 0.01f;  // edges tend to stand exactly on a column
  const Vec2 above{XOf(column) + kOffEdge, area.max.y + kSky};
  float underside = kNever;  // of the last solid above
  for (const RayHit& hit : World::Current().Get<Physics>().CastRayThrough(
           above, {0, -1}, area.Size().y + kSky, solids)) {
    if (hit.collider->isTrigger) continue;
    const float y = hit.point.y;
    const bool isBarrier = hit.collider->object().layer() == LayerInt::STOP_KORRIN;
    if (!isBarrier && hit.normal.y > kLeastUpright && y <= area.max.y && y + kHeadRoom < underside)
      holds_.push_back({{above.x, y}, hit.collider, column});
    if (hit.collider->isOneWay) continue;
    underside = std::min(underside, hit.collider->bounds().min.y);
    solids_.push_back({column, hit.collider->bounds().min.y, y});
  }
}

void Footholds::AddRide(Vec2 from, Vec2 to, float width) {
  for (const float side : {-0.5f, 0.0f, 0.5f}) {
    const Vec2 start = from + Vec2{side * width, 0}, end = to + Vec2{side * width, 0};
    holds_.push_back({start, nullptr, ColumnOf(start.x), static_cast<int>(holds_.size()) + 1});
    holds_.push_back({end, nullptr, ColumnOf(end.x)});
  }
}

int Footholds::Nearest(Vec2 place) const {
  if (holds_.empty()) return -1;
  const auto distance = [place](const Hold& hold) { return (hold.place - place).SquaredLength(); };
  return static_cast<int>(std::ranges::min_element(holds_, {}, distance) - holds_.begin());
}

void Footholds::Explore(int start) {
  const int count = static_cast<int>(holds_.size());
  holds_[start].cost = 0;
  for (int next = start; next >= 0;) {
    const int from = std::exchange(next, -1);
    holds_[from].isSettled = true;
    for (int to = 0; to < count; ++to) {
      if (holds_[to].isSettled) continue;
      TryStep(from, to);
      if (holds_[to].IsReached() && (next < 0 || holds_[to].cost < holds_[next].cost)) next = to;
    }
  }
}

std::vector<bool> Footholds::WaysTo(int goal) const {
  const int count = static_cast<int>(holds_.size());
  std::vector<bool> leadsThere(count);
  leadsThere[goal] = true;
  for (std::vector<int> open{goal}; !open.empty();) {
    const int to = open.back();
    open.pop_back();
    for (int from = 0; from < count; ++from) {
      if (leadsThere[from] || !CanStep(from, to)) continue;
      leadsThere[from] = true;
      open.push_back(from);
    }
  }
  return leadsThere;
}

Footholds::Step Footholds::KindOfStep(int from, int to) const {
  const int columns = std::abs(holds_[to].column - holds_[from].column);
  const float rise = holds_[to].place.y - holds_[from].place.y;
  if (columns == 0 && rise < -kStepHeight) return Step::Drop;
  return columns <= 1 && rise <= kStepHeight ? Step::Walk : Step::Jump;
}

bool Footholds::CanStep(int from, int to) const {
  const Hold& start = holds_[from];
  const Hold& end = holds_[to];
  if (start.rideTo == to) return true;
  const int columns = std::abs(end.column - start.column);
  if (columns > kFurthest || end.place.y - start.place.y > RiseAt(XOf(columns))) return false;
  if (!IsClear(start, end)) return false;
  return KindOfStep(from, to) == Step::Drop ? start.floor && start.floor->isOneWay
                                            : !IsCovered(end, start.place.y + kStepHeight);
}

void Footholds::TryStep(int from, int to) {
  Hold& end = holds_[to];
  const float distance = XOf(std::abs(end.column - holds_[from].column));
  const Step step = KindOfStep(from, to);
  const float cost =
      holds_[from].cost + distance + (step == Step::Walk ? 0 : kJumpCost + distance * distance / 4);
  if (cost >= end.cost || !CanStep(from, to)) return;
  end.cost = cost;
  end.from = from;
  end.step = step;
}

bool Footholds::IsClear(const Hold& from, const Hold& to) const {
  const float head = std::max(from.place.y, to.place.y) + kHeadRoom;
  const int last = std::max(from.column, to.column);
  for (auto solid =
           std::ranges::lower_bound(solids_, std::min(from.column, to.column), {}, &Solid::column);
       solid != solids_.end() && solid->column <= last; ++solid) {
    const float feet = from.place.y + RiseAt(XOf(std::abs(solid->column - from.column)));
    if (solid->top > feet && solid->bottom < head) return false;
  }
  return true;
}

// He would come down on another floor first.
bool Footholds::IsCovered(const Hold& hold, float upTo) const {
  return hold.place.y + kStepHeight < upTo - kStepHeight &&
         std::ranges::any_of(holds_, [&](const Hold& other) {
           return other.column == hold.column && other.place.y > hold.place.y + kStepHeight &&
                  other.place.y < upTo;
         });
}

}  // namespace game
