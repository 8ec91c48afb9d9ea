/*
 * Enters the body, the four collider kinds and the character controller in the catalogue with a
 * single call.
 */
#include "engine/physics/PhysicsComponents.h"

#include "engine/data/Catalogue.h"
#include "engine/physics/Body.h"
#include "engine/physics/CharacterController.h"
#include "engine/physics/Collider.h"

namespace engine {

void AddPhysicsComponents() {
  Catalogue::Add<Body, BoxCollider, CircleCollider, PolygonCollider, EdgeCollider,
                 CharacterController>();
}

}  // namespace engine
