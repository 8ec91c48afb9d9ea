/*
 * Keeps a polygon trigger shaped to the mech's body points while the arc is lit, and hurts through
 * it.
 */
#include "bosses/heroic_mech/BodyLine.h"

#include "bosses/parts/HurtKorrin.h"

namespace game {

void BodyLine::Active(float damage, float activeTime, bool oneShot) {
  damage_ = damage;
  activeTime_ = activeTime;
  oneShot_ = oneShot;
  // Shapes the polygon before the switch turns it on; a step of 0 uses up no time.
  OnUpdate(0);
  object().Switch(true);
  ActiveParticle(true);
}

void BodyLine::Deactive() {
  ActiveParticle(false);
  object().Switch(false);
  if (hideAction) hideAction(oneShot_);
}

void BodyLine::OnUpdate(float deltaTime) {
  if (activeTime_ > 0 && (activeTime_ -= deltaTime) <= 0) return Deactive();
  LineVector::OnUpdate(deltaTime);
  // The path is in the object's own space, while the points are in the world's.
  const Affine toOwn = object().pose().Inverse();
  polygon->path.clear();
  for (const Ref<SceneObject>& point : transformBodyPoins)
    polygon->path.push_back(toOwn.Point(point->position()));
}

void BodyLine::ActiveParticle(bool on) {
  for (const Ref<SceneObject>& particles : objParticles) particles->Switch(on);
}

void BodyLine::TriggerEntered(Collider& other) {
  if (oneShot_) HurtKorrin(other, damage_);
}

void BodyLine::TriggerHeld(Collider& other) { HurtKorrin(other, damage_); }

}  // namespace game
