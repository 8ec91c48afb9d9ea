/*
 * Keeps the soldier's speed factor and his poisoning. A touch of smoke starts or restarts a
 * countdown that OnUpdate advances after the base update, and the damage falls once, when it ends.
 * Slowing, boosting and poison all write the same ScaleSpeed, so the latest call replaces the
 * others and nothing adds up.
 */
#include "player/BaseKorrin.h"

#include "enemies/IHealth.h"
#include "engine/SceneObject.h"
#include "engine/draw/ParticleSystem.h"
#include "player/effects/PlayerEffectTrungDoc.h"

namespace game {
namespace {

constexpr float kSlowScale = 0.5f;
constexpr float kPoisonScale = 0.8f;
constexpr float kPoisonTime = 3;  // s after the last contact
constexpr float kPoisonDamage = 20;

}  // namespace

void BaseKorrin::TrungDoc() {
  isPoisoned_ = true;
  timePoisoned_ = 0;
  ScaleSpeed = kPoisonScale;
  if (AnimTrungDoc) AnimTrungDoc->OnPlay();
}

void BaseKorrin::ParticlesTouched(ParticleSystem& particles) {
  if (particles.object().name == "Smoke") TrungDoc();
}

void BaseKorrin::OnUpdate(float deltaTime) {
  UpdateBaseCharacter(deltaTime);
  UpdateBaseKorrin(deltaTime);
}

void BaseKorrin::UpdateBaseKorrin(float deltaTime) {
  // The clock runs on while he is healthy, which does no harm: TrungDoc sets it back to 0.
  timePoisoned_ += deltaTime;
  if (!isPoisoned_ || timePoisoned_ < kPoisonTime) return;
  // Cleared first, so one poisoning costs health once and not again on each later update.
  isPoisoned_ = false;
  if (const Ref<IHealth> health = object().Find<IHealth>())
    health->AddHealthPoint(-kPoisonDamage, EWeapon::NONE);
  if (AnimTrungDoc) AnimTrungDoc->object().Switch(false);
  ScaleSpeed = 1;
}

void BaseKorrin::DownSpeed() {
  BaseCharactor::DownSpeed();
  ScaleSpeed = kSlowScale;
}

void BaseKorrin::Normal_Speed() { NormalSpeed(); }
void BaseKorrin::NormalSpeed() { ScaleSpeed = 1; }
void BaseKorrin::DownSpeed(float down_percent) { ScaleSpeed = 1 - down_percent; }
void BaseKorrin::UpSpeed(float up_percent) { ScaleSpeed = 1 + up_percent; }

}  // namespace game
