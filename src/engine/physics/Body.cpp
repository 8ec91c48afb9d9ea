/*
 * Enters the body in Physics while it is switched on, and lets pushes act on dynamic bodies alone.
 */
#include "engine/physics/Body.h"

#include "engine/World.h"
#include "engine/physics/Physics.h"

namespace engine {

// Acts for one physics step, so a lasting force needs a call in each.
void Body::ApplyForce(Vec2 force) { ApplyImpulse(force * kPhysicsStep); }

void Body::ApplyImpulse(Vec2 impulse) {
  if (type == Type::Dynamic) velocity += impulse / mass;
}

void Body::ApplySpinImpulse(float impulse) {
  if (type == Type::Dynamic) spinImpulse_ += impulse;
}

void Body::WhenSwitchedOn() { world().Get<Physics>().Add(*this); }

void Body::WhenSwitchedOff() { world().Get<Physics>().Remove(*this); }

}  // namespace engine
