/*
 * Reports a touched Korrin's health to the mech through AttackDamage, and does nothing while no
 * handler is set.
 */
#include "bosses/heavy_mech/SkillBoss5_1.h"

#include "bosses/parts/HurtKorrin.h"
#include "enemies/IHealth.h"
#include "enemies/Owner.h"

namespace game {

void SkillBoss5_1::TriggerEntered(Collider& other) {
  const Ref<IHealth> health = FindOwner<IHealth>(other);
  if (health && AttackDamage && IsSeenKorrin(other)) AttackDamage(*health);
}

}  // namespace game
