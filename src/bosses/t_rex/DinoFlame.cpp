/*
 * Switches the breath's object and particles together, and passes whatever stays in its trigger to
 * HurtKorrin with the current damage.
 */
#include "bosses/t_rex/DinoFlame.h"

#include "bosses/parts/HurtKorrin.h"
#include "engine/SceneObject.h"
#include "engine/draw/ParticleSystem.h"

namespace game {

void DinoFlame::Active() {
  object().Switch(true);
  particle->Play();
}

void DinoFlame::Off() {
  particle->Stop();
  object().Switch(false);
}

void DinoFlame::TriggerHeld(Collider& other) { HurtKorrin(other, damage); }

}  // namespace game
