#pragma once

#include <boost/describe/class.hpp>
#include <boost/describe/enum.hpp>
#include <vector>

#include "engine/Component.h"
#include "engine/Math.h"

class b2Body;

namespace engine {

class Collider;

// Lets physics move its object, and lets the colliders on the object and below it meet others. The
// fields may change at any time. Moving the object by its position keeps the velocity.
class Body final : public Component {
 public:
  // A dynamic body falls, bounces and is stopped by solid things; a kinematic one only follows its
  // velocity; a static one has none.
  enum class Type { Dynamic, Kinematic, Static };
  BOOST_DESCRIBE_NESTED_ENUM(Type, Dynamic, Kinematic, Static)

  Type type = Type::Dynamic;
  Vec2 velocity;   // units per second
  float spin = 0;  // degrees per second
  float mass = 1;
  float gravityScale = 1;
  float bounce = 0;  // the part of its speed that it keeps when it hits something, 0 to 1
  bool isRotationFrozen = false;

  // These move dynamic bodies only. A force acts for one physics step.
  void ApplyForce(Vec2 force);
  void ApplyImpulse(Vec2 impulse);
  void ApplySpinImpulse(float impulse);

  void WhenSwitchedOn() override;
  void WhenSwitchedOff() override;

  BOOST_DESCRIBE_CLASS(Body, (),
                       (type, velocity, spin, mass, gravityScale, bounce, isRotationFrozen), (), ())

 private:
  friend class Physics;

  // What Box2D knows of this body.
  b2Body* solid_ = nullptr;
  std::vector<Collider*> colliders_;
  Vec2 position_;
  float rotation_ = 0;
  bool mustBeWeighed_ = true;
  float spinImpulse_ = 0;  // waits for the next step, when the shape is known
};

}  // namespace engine
