/*
 * Turns a touch of the beam into a pull and a hit. The boss's position, grip and damage are read
 * at that moment, so its rage counts at once.
 */
#include "bosses/ufo/SkillHut_Boss5_2.h"

#include "bosses/parts/HurtKorrin.h"
#include "bosses/ufo/Boss5_2.h"
#include "enemies/Owner.h"
#include "player/IMoving.h"

namespace game {

void SkillHut_Boss5_2::TriggerEntered(Collider& other) {
  constexpr float kPull = 1;  // units/s
  const Ref<IMoving> victim = FindOwner<IMoving>(other);
  if (!victim || !IsSeenKorrin(other)) return;
  victim->Freeze(boss52->GetPosition(), kPull, boss52->timeSlowWhenHut,
                 boss52->minusSpeedAffterHut);
  HurtKorrin(other, boss52->GetDamage(Boss5_2::Skill::Hut));
}

}  // namespace game
