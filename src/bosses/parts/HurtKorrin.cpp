/*
 * Finds a collider's owner to tell whether it is a Korrin in plain sight, and takes health from
 * him.
 */
#include "bosses/parts/HurtKorrin.h"

#include "core/data/TagString.h"
#include "enemies/IHealth.h"
#include "enemies/Owner.h"
#include "player/ISkill.h"

namespace game {

bool IsSeenKorrin(const Collider& other) {
  const Ref<ISkill> skill = FindOwner<ISkill>(other);
  // An owner without an ISkill counts as visible.
  return TagOf(other) == TagString::KORRIN && !(skill && skill->IsInVisible());
}

bool HurtKorrin(const Collider& other, float damage) {
  const Ref<IHealth> health = FindOwner<IHealth>(other);
  if (!health || !IsSeenKorrin(other)) return false;
  health->AddHealthPoint(-damage, EWeapon::NONE);
  return true;
}

}  // namespace game
