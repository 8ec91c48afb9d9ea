/*
 * Breaks a solid box once its health is used up, plays the break and hides the object half a
 * second later.
 */
#include "level/props/Box.h"

#include "engine/Routine.h"
#include "engine/SceneObject.h"
#include "engine/physics/Body.h"
#include "engine/physics/Collider.h"
#include "weapons/EWeapon.h"

namespace game {

void Box::InitObject() {
  hp = 5;
  SetSolid(true);
}

void Box::SetSolid(bool isSolid) {
  for (const Ref<BoxCollider>& box : object().FindAll<BoxCollider>()) box->isTrigger = !isSolid;
  rigidbody2D()->type = isSolid ? Body::Type::Dynamic : Body::Type::Kinematic;
  rigidbody2D()->velocity = {};
}

void Box::AddHealthPoint(float change, EWeapon /*lastWeapon*/) {
  // Damage is negative: 5 with -5 breaks the box, with -2 leaves 3. A broken box ignores further
  // hits.
  if (hp <= 0 || (hp += change) > 0) return;
  SetSolid(false);
  animator->Play(KEY_DIE);
  StartRoutine(Hide());
}

Routine Box::Hide() {
  co_await Seconds(0.5f);
  object().Switch(false);
}

}  // namespace game
