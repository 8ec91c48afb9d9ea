#pragma once

#include <boost/describe/class.hpp>
#include <optional>

#include "engine/Component.h"
#include "engine/Event.h"
#include "engine/Layers.h"
#include "engine/Math.h"
#include "engine/physics/Physics.h"

namespace engine {

class BoxCollider;

// Walks a character along floors and slopes, and stops it at walls and ceilings, which it feels
// with rays around the first BoxCollider of its object. With a Body on it the character is noticed
// by others; the controller alone moves it. A dynamic one also collides with floors and lifts.
class CharacterController final : public Component {
 public:
  LayerMask solidLayers = LayerMask::All();
  float steepestSlope = 50;  // degrees that it can walk up

  void Move(Vec2 delta);
  // The next move falls through the one-way platform that the character stands on.
  void IgnoreOneWayPlatforms() { ignoresOneWay_ = true; }
  // Puts it elsewhere: whatever it was falling through carries it again.
  void PlaceAt(Vec2 position);

  // What came of the last move. The velocity is zero where something was in the way.
  Vec2 velocity() const { return velocity_; }
  bool isGrounded() const { return isGrounded_; }
  bool becameGrounded() const { return becameGrounded_; }

  Event<const RayHit&> touchedSolid;  // in every move: the floor, a wall, a ceiling
  Event<Collider&> enteredTrigger;
  Event<Collider&> leftTrigger;

  void TriggerEntered(Collider& other) override { enteredTrigger(other); }
  void TriggerLeft(Collider& other) override { leftTrigger(other); }

  BOOST_DESCRIBE_CLASS(CharacterController, (), (solidLayers, steepestSlope), (), ())

 private:
  using Contact = std::optional<RayHit>;

  // These move the box until it meets something, and tell what that is.
  Contact MoveAside(Rect& box, float distance) const;
  Contact MoveUp(Rect& box, float distance) const;
  Contact MoveDown(Rect& box, Vec2 delta) const;
  template <class Accept>
  Contact Feel(Vec2 firstStart, Vec2 lastStart, Vec2 direction, float length,
               const Accept& accept) const;
  bool IsWalkable(const RayHit& hit) const;

  Ref<BoxCollider> box_;
  Vec2 velocity_;
  bool isGrounded_ = false;
  bool becameGrounded_ = false;
  bool ignoresOneWay_ = false;
  std::optional<float> droppedFrom_;  // the height of the platform that it is falling through
};

}  // namespace engine
