/*
 * Hurts and slows a Korrin on entry, hurts him again while he stays, and restores his speed when
 * he leaves.
 */
#include "level/traps/Trap1.h"

#include "engine/SceneObject.h"
#include "engine/World.h"
#include "engine/physics/Collider.h"
#include "level/InLevel.h"
#include "player/ISpeed.h"

namespace game {

void Trap1::TriggerEntered(Collider& other) {
  if (!IsKorrin(other)) return;
  // Starting from zero puts the next hit more than a second after this one.
  timeDamage = 0;
  Hurt(other, DAMAGE);
  if (const Ref<ISpeed> legs = other.object().Find<ISpeed>()) legs->DownSpeed(kSlowing);
}

void Trap1::TriggerHeld(Collider& other) {
  if (!IsKorrin(other) || (timeDamage += kPhysicsStep) <= 1) return;
  timeDamage = 0;
  Hurt(other, DAMAGE);
}

void Trap1::TriggerLeft(Collider& other) {
  if (const Ref<ISpeed> legs = other.object().Find<ISpeed>(); legs && IsKorrin(other))
    legs->NormalSpeed();
}

}  // namespace game
