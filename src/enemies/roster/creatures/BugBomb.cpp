/*
 * Adds a jump to the walking bomb: a marker makes it crouch, the end of that clip launches it, and
 * touching a floor lands it. Other clip ends are left to LivingBomb.
 */
#include "enemies/roster/creatures/BugBomb.h"

#include "core/data/TagString.h"
#include "engine/SceneObject.h"
#include "engine/physics/Body.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Collision.h"

namespace game {
namespace {

constexpr float kJumpFactor = 5;  // of its speed
constexpr float kMostJump = 7;    // units/s

}  // namespace

void BugBomb::ReachMarker() {
  if (!IsJumping()) Enter(Jump1);
}

void BugBomb::OnComplete() {
  if (_state == Jump1) {
    // A speed of 1 gives 5 units/s; a speed of 2 would give 10 and is held to 7.
    rigidbody2D()->velocity = {0, std::min(cacheEnemy->Speed * kJumpFactor, kMostJump)};
    Enter(Jump2);
  } else if (_state == Jump5) {
    Enter(DistanceToPlayer() > maxDetectedX ? Run2 : Run1, /*loop=*/true);
  } else {
    LivingBomb::OnComplete();
  }
}

void BugBomb::Collided(const Collision& collision) {
  LivingBomb::Collided(collision);
  const std::string& tag = collision.other.object().tag;
  const bool isFloor =
      tag == TagString::GROUND || tag == TagString::OBSTACLE || tag == TagString::OBSTACLE2;
  // Only a flight can end in a landing.
  if (!isFloor || _state != Jump2) return;
  isInCamera = false;  // who lets it get over must dodge it
  Enter(Jump5);
}

}  // namespace game
