/*
 * Hands whoever a bolt touches to OnSkillSet, so the boss that set it decides the damage.
 */
#include "bosses/ufo/SkillSet_Boss5_2.h"

#include "bosses/parts/HurtKorrin.h"
#include "enemies/Owner.h"

namespace game {

void SkillSet_Boss5_2::TriggerEntered(Collider& other) {
  const Ref<IHealth> health = FindOwner<IHealth>(other);
  if (health && OnSkillSet && IsSeenKorrin(other)) OnSkillSet(*health);
}

}  // namespace game
