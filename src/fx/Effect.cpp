#include "fx/Effect.h"

#include "engine/SceneObject.h"
#include "engine/draw/ParticleSystem.h"
#include "fx/AudioController.h"

namespace game {

void Effect::Prolong() {
  if (const Ref<ParticleSystem> particles = object().Find<ParticleSystem>()) particles->Play();
  StopRoutines();
  After(life, [this] { object().Switch(false); });
}

void Effect::WhenSwitchedOn() {
  Prolong();
  if (sound) AudioController::Instance().PlaySound(sound, volume);
}

// Also when what it sits on vanishes: it must not come back with that.
void Effect::WhenSwitchedOff() { object().Switch(false); }

}  // namespace game
