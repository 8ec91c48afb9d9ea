/*
 * Shows an effect for its lifetime by switching its object on and off. Switching on starts
 * particles, timer and sound; switching off, by the timer, an animation or a parent, runs the
 * callback.
 */
#include "fx/Effect.h"

#include "engine/SceneObject.h"
#include "engine/draw/ParticleSystem.h"
#include "fx/AudioController.h"

namespace game {

void Effect::Prolong() {
  PlayParticle();
  // Otherwise the earlier timer would hide the prolonged effect too soon.
  StopRoutines();
  After(life, [this] { object().Switch(false); });
}

void Effect::Init(Vec2 pos, Vec2 scale, std::function<void()> hideCallback) {
  object().SetLocalScale(scale);
  Show(pos, std::move(hideCallback));
}

void Effect::Show(Vec2 pos, std::function<void()> hideCallback) {
  // Ends a showing still under way, so its own callback runs before the new one replaces it.
  object().Switch(false);
  hideCallback_ = std::move(hideCallback);
  object().SetPosition(pos);
  object().Switch(true);
}

void Effect::PlayParticle() {
  if (const Ref<ParticleSystem> particles = object().Find<ParticleSystem>()) particles->Play();
}

void Effect::StopParticle() {
  if (const Ref<ParticleSystem> particles = object().Find<ParticleSystem>()) particles->Stop();
}

void Effect::OnEventCompleted() { object().Switch(false); }

void Effect::WhenSwitchedOn() {
  Prolong();
  if (sound) AudioController::Instance().PlaySound(sound, volume, PanOf(object().position()));
}

// Also when what it sits on vanishes: it must not come back with that.
void Effect::WhenSwitchedOff() {
  object().Switch(false);
  // Emptied before the call, so the callback may show the effect again with a new one.
  if (const auto hidden = std::exchange(hideCallback_, {})) hidden();
}

}  // namespace game
