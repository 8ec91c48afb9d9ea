/*
 * Switches the poison cloud on and off along with its object, and poisons and hurts a soldier for
 * as long as his collider stays inside.
 */
#include "bosses/tenguka/SkillPhunDocBoss13.h"

#include "enemies/IHealth.h"
#include "enemies/Owner.h"
#include "engine/World.h"
#include "player/BaseKorrin.h"

namespace game {

void SkillPhunDocBoss13::Active() { object().Switch(true); }

void SkillPhunDocBoss13::Off() { object().Switch(false); }

void SkillPhunDocBoss13::TriggerHeld(Collider& other) {
  const Ref<BaseKorrin> soldier = FindOwner<BaseKorrin>(other);
  if (!soldier) return;
  soldier->TrungDoc();
  // The step length turns damage per second into the share of one physics step.
  if (const Ref<IHealth> health = FindOwner<IHealth>(other))
    health->AddHealthPoint(-damage * kPhysicsStep, EWeapon::NONE);
}

}  // namespace game
