/*
 * Turns a stone's contacts into a single hit on a Korrin, or into its end at a GULF collider.
 */
#include "level/traps/DalanAttack.h"

#include <utility>

#include "core/data/TagString.h"
#include "engine/SceneObject.h"
#include "engine/physics/Collider.h"
#include "level/InLevel.h"
#include "level/traps/Dalan.h"
#include "weapons/EWeapon.h"

namespace game {

void DalanAttack::TriggerEntered(Collider& other) {
  // Other colliders fail the first test and so do not use up the hit.
  if (IsKorrin(other) && !std::exchange(isAttack, true))
    Hurt(other, dalan->Damaged, EWeapon::DALAN);
  if (other.object().tag == TagString::GULF) dalan->object().Switch(false);
}

}  // namespace game
