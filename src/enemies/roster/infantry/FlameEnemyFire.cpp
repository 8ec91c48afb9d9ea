/*
 * Lights, moves and puts out a stream of flame, and hurts the KORRIN colliders in it while isInit
 * is set. Active places the object before switching it on, so that it does not show at its last
 * place.
 */
#include "enemies/roster/infantry/FlameEnemyFire.h"

#include "core/data/TagString.h"
#include "enemies/IHealth.h"
#include "enemies/Owner.h"
#include "engine/World.h"
#include "engine/draw/ParticleSystem.h"

namespace game {

void FlameEnemyFire::Active(float damage, Vec2 position, float rotation) {
  damage_ = damage;
  OnUpdate(position, rotation);
  object().Switch(true);
  particle->Play();
  isInit = true;
}

void FlameEnemyFire::Off() {
  isInit = false;
  particle->Stop();
  object().Switch(false);
}

void FlameEnemyFire::OnUpdate(Vec2 position, float rotation) {
  object().SetPosition(position);
  object().SetRotation(rotation);
}

void FlameEnemyFire::TriggerHeld(Collider& other) {
  if (!isInit || TagOf(other) != TagString::KORRIN) return;
  // The step turns damage a second into that of one physics step.
  if (const Ref<IHealth> victim = FindOwner<IHealth>(other))
    victim->AddHealthPoint(-damage_ * kPhysicsStep, EWeapon::NONE);
}

}  // namespace game
