/*
 * Sweeps a circle along each step of a shot, so that colliders between two frames are met in
 * order, and freezes a body-driven shot during a pause. Fly hands the hits to the virtual Meet and
 * stops once a handler has cleared isInit. Being switched off also goes through OnResume, so a
 * copy used again does not start with a frozen body.
 */
#include "weapons/projectiles/Projectile.h"

#include "engine/World.h"
#include "engine/draw/SpriteRenderer.h"
#include "engine/physics/Body.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Physics.h"
#include "level/camera/CameraController.h"

namespace game {

void Projectile::OnPause() {
  const Ref<Body>& body = rigidbody2D();
  // A second pause finds a kinematic body and returns here, so the held movement is not
  // overwritten with zeros.
  if (!body || body->type != Body::Type::Dynamic) return;  // others are moved by their own steps
  held_ = {body->velocity, body->spin};
  body->velocity = {};
  body->spin = 0;
  body->type = Body::Type::Kinematic;
}

void Projectile::OnResume() {
  if (!held_) return;
  Body& body = *rigidbody2D();
  body.type = Body::Type::Dynamic;
  body.velocity = held_->velocity;
  body.spin = held_->spin;
  held_.reset();
}

void Projectile::WhenSwitchedOff() {
  isInit = false;
  OnResume();
}

void Projectile::Fly(Vec2 way) {
  const Vec2 start = object().position();
  const LayerMask touched = world().layers.TouchedBy(object().layer());
  for (const RayHit& hit :
       world().Get<Physics>().CastCircleThrough(start, Thickness(), way, way.Length(), touched)) {
    if (!hit.collider || !hit.collider->isActive()) continue;  // an earlier hit ended it
    // Placed at the hit first, so that whatever Meet does there starts from the point of contact.
    object().SetPosition(hit.point);
    Meet(*hit.collider);
    if (!isInit) return;
  }
  object().SetPosition(start + way);
}

float Projectile::Thickness() const {
  if (bodyRadius > 0) return bodyRadius * std::abs(object().scale().y);
  constexpr float kSolidPart = 0.8f;  // of a picture; the rest is its rim and glow
  const Ref<SpriteRenderer> picture = object().FindInChildren<SpriteRenderer>();
  if (!picture || !picture->sprite) return 0;
  const Vec2 size = Scaled(picture->sprite->size, picture->object().scale());
  // A picture of 1 by 0.5 units at scale 1 gives 0.8 * 0.5 / 2 = 0.2.
  return kSolidPart * std::min(std::abs(size.x), std::abs(size.y)) / 2;
}

bool Projectile::IsInView() const {
  const Ref<CameraController>& camera = CameraController::Instance();
  return !camera || camera->IsInView(object());
}

}  // namespace game
