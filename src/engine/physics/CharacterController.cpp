#include "engine/physics/CharacterController.h"

#include <algorithm>
#include <cmath>
#include <utility>

#include "engine/SceneObject.h"
#include "engine/World.h"
#include "engine/physics/Body.h"
#include "engine/physics/Collider.h"

namespace engine {
namespace {

// All in units.
// The gap at which Box2D lets bodies rest: standing on something counts as touching it, and nothing
// pushes the character away.
constexpr float kSkin = 0.015f;
constexpr float kRaySpacing = 0.2f;   // thinner things may slip in between
constexpr float kStickiness = 0.05f;  // a walking character keeps to a floor this far below
constexpr float kStepUp = 0.05f;      // a one-way platform may be this far above the feet
constexpr float kDrop = 0.1f;         // the next one-way platform lies at least this much lower

}  // namespace

void CharacterController::Move(Vec2 delta) {
  const float time = world().frameTime();
  if (time <= 0) return;
  if (const Ref<Body> body = object().Find<Body>()) {
    body->velocity = {};
    body->gravityScale = 0;
  }
  if (!box_) box_ = object().Find<BoxCollider>();
  const Rect start = box_->bounds();
  if (ignoresOneWay_) droppedFrom_ = start.min.y;
  ignoresOneWay_ = false;

  Rect box = start;
  const Contact wall = MoveAside(box, delta.x);
  const Contact ceiling = MoveUp(box, delta.y);
  const Contact floor = MoveDown(box, delta);
  object().SetPosition(object().position() + box.min - start.min);

  const bool wasGrounded = std::exchange(isGrounded_, floor && delta.y <= 0);
  becameGrounded_ = isGrounded_ && !wasGrounded;
  if (isGrounded_ || delta.y > 0) droppedFrom_.reset();
  velocity_ = {wall ? 0 : delta.x / time, isGrounded_ || ceiling ? 0 : delta.y / time};
  for (const Contact& contact : {wall, ceiling, floor})
    if (contact) touchedSolid(*contact);
}

void CharacterController::PlaceAt(Vec2 position) {
  object().SetPosition(position);
  velocity_ = {};
  isGrounded_ = ignoresOneWay_ = false;
  droppedFrom_.reset();
}

CharacterController::Contact CharacterController::MoveAside(Rect& box, float distance) const {
  if (distance == 0) return std::nullopt;
  const float way = distance > 0 ? 1 : -1;
  const float half = box.Size().x / 2;
  const float middle = box.Center().x;
  const Contact wall = Feel({middle, box.min.y + kSkin}, {middle, box.max.y - kSkin}, {way, 0},
                            half + std::abs(distance) + kSkin, [&](const RayHit& hit) {
                              return !hit.collider->isOneWay && !IsWalkable(hit);
                            });
  if (wall) distance = way * (wall->distance - half - kSkin);
  box = {box.min + Vec2{distance, 0}, box.max + Vec2{distance, 0}};
  return wall;
}

CharacterController::Contact CharacterController::MoveUp(Rect& box, float distance) const {
  if (distance <= 0) return std::nullopt;
  const float half = box.Size().y / 2;
  const float middle = box.Center().y;
  const Contact ceiling =
      Feel({box.min.x + kSkin, middle}, {box.max.x - kSkin, middle}, {0, 1},
           half + distance + kSkin, [](const RayHit& hit) { return !hit.collider->isOneWay; });
  // What comes down on it stops it, and does not press it into the floor.
  if (ceiling) distance = std::max(ceiling->distance - half - kSkin, 0.0f);
  box = {box.min + Vec2{0, distance}, box.max + Vec2{0, distance}};
  return ceiling;
}

// Feels for the floor from the waist on, so that slopes and rising lifts lift the feet, also those
// that something heavy has just pressed into the floor.
CharacterController::Contact CharacterController::MoveDown(Rect& box, Vec2 delta) const {
  const bool isRising = delta.y > 0;
  const float feet = box.min.y;
  const float waist = box.Center().y;
  float reach = kSkin - std::min(delta.y, 0.0f);
  if (isGrounded_ && !isRising)
    reach += kStickiness + std::abs(delta.x) * std::tan(steepestSlope * kDegrees);
  const Contact floor = Feel({box.min.x + kSkin, waist}, {box.max.x - kSkin, waist}, {0, -1},
                             waist - feet + reach, [&](const RayHit& hit) {
                               if (!hit.collider->isOneWay) return true;
                               const float height = hit.point.y;
                               return !isRising && height < feet + kStepUp &&
                                      !(droppedFrom_ && height > *droppedFrom_ - kDrop);
                             });
  float distance = floor ? floor->point.y + kSkin - feet : std::min(delta.y, 0.0f);
  if (floor && !IsWalkable(*floor)) distance = std::min(distance, 0.0f);
  box = {box.min + Vec2{0, distance}, box.max + Vec2{0, distance}};
  return floor;
}

bool CharacterController::IsWalkable(const RayHit& hit) const {
  return hit.normal.y >= std::cos(steepestSlope * kDegrees);
}

// The nearest solid thing that a row of parallel rays meets.
template <class Accept>
CharacterController::Contact CharacterController::Feel(Vec2 firstStart, Vec2 lastStart,
                                                       Vec2 direction, float length,
                                                       const Accept& accept) const {
  Physics& physics = world().Get<Physics>();
  const Ref<Body> body = box_->body();
  const int gaps = 1 + static_cast<int>(Distance(firstStart, lastStart) / kRaySpacing);
  Contact nearest;
  for (int i = 0; i <= gaps; ++i) {
    const Vec2 start = Lerp(firstStart, lastStart, static_cast<float>(i) / gaps);
    for (const RayHit& hit : physics.CastRayThrough(start, direction, length, solidLayers)) {
      const Collider& other = *hit.collider;
      const bool isOwn = &other.object() == &object() || (body && other.body() == body);
      const bool isAround = hit.distance == 0;  // what the character is deep inside lets it out
      if (other.isTrigger || isOwn || isAround || !accept(hit)) continue;
      if (!nearest || hit.distance < nearest->distance) nearest = hit;
      break;
    }
  }
  return nearest;
}

}  // namespace engine
