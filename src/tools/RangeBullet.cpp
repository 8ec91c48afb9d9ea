/*
 * Sends a bullet off at constant velocity, and on touching something solid stops it, passes on the
 * push or the hurt, and swaps the visible child.
 */
#include "tools/RangeBullet.h"

#include "engine/SceneObject.h"
#include "engine/physics/Body.h"
#include "engine/physics/Collider.h"
#include "engine/skeleton/Skeleton.h"

namespace game {

void RangeBullet::FlyTo(Vec2 direction) {
  object().SetRotation(AngleOf(direction));
  object().Find<Body>()->velocity = direction * speed;
  // The timer runs from the launch and a hit does not restart it, so it limits flight and "Hit"
  // together.
  After(2, [this] { object().Destroy(); });
}

void RangeBullet::TriggerEntered(Collider& other) {
  if (other.isTrigger) return;
  if (const Ref<Body> struck = other.body()) struck->ApplyImpulse(object().right() * push);
  if (const Ref<Skeleton> hurt = other.object().Find<Skeleton>()) hurt->Play(2, "Hit");
  object().Find<Body>()->velocity = {};
  object().Child("Flight")->Switch(false);
  object().Child("Hit")->Switch(true);
}

}  // namespace game
