/*
 * Flies a rocket in two phases and settles its hit. While timeDelay_ runs it climbs along its
 * heading; then TurnDown moves it over the target and points it at the ground, and from there it
 * accelerates under a landing mark. Meet deals the damage and Explode shows the blast. isInit goes
 * false on impact, which keeps OnUpdate from moving the mark again while the smoke fades.
 */
#include "bosses/t_rex/RocketBoss1_3.h"

#include "bosses/frame/Stagecraft.h"
#include "bosses/parts/HurtKorrin.h"
#include "core/data/TagString.h"
#include "enemies/HurtKorrins.h"
#include "enemies/Owner.h"
#include "engine/draw/ParticleSystem.h"
#include "fx/AudioController.h"
#include "fx/FxManager.h"
#include "level/InLevel.h"

namespace game {
namespace {

constexpr float kStray = 1;           // units to either side of the target
constexpr float kAcceleration = 6;    // units/s²
constexpr float kDeepest = 20;        // units to the ground
constexpr float kBlastRadius = 1.5f;  // units
constexpr float kSmokeTime = 0.5f;    // s that its trail outlives it

}  // namespace

void RocketBoss1_3::InitObject(const Ref<SceneObject>& target, float damage, float startSpeed,
                               float timeDelay, Vec2 direction) {
  SetValue(object().position(), direction, damage, startSpeed);
  target_ = target;
  timeDelay_ = timeDelay;
  spriteRenderer->Switch(true);
  transformWarning->Switch(false);
}

void RocketBoss1_3::OnUpdate(float deltaTime) {
  // Read before the countdown, so that the frame in which the rocket turns does not speed it up as
  // well.
  const bool isFalling = timeDelay_ <= 0;
  Fly(object().right() * (Speed * deltaTime));
  if (isFalling) {
    Speed += kAcceleration * deltaTime;
  } else if ((timeDelay_ -= deltaTime) <= 0) {
    TurnDown();
  }
  if (!isInit || timeDelay_ > 0) return;
  // The mark is placed anew each frame and is hidden where no ground lies within 20 units.
  const auto ground = GroundBelow(object().position(), kDeepest, mask);
  if (ground) stagecraft::Pin(*transformWarning, *ground);
  transformWarning->Switch(ground.has_value());
  if (object().position().y < LevelCamera().viewPos.minY) object().Switch(false);
}

void RocketBoss1_3::TurnDown() {
  const Vec2 place = object().position();
  const float x = target_ ? target_->position().x : place.x;
  object().SetPosition({x + RandomReal(-kStray, kStray), place.y});
  object().SetRotation(AngleOf({0, -1}));
}

void RocketBoss1_3::Meet(Collider& other) {
  if (IsUnseen(other)) return;
  const Vec2 place = object().position();
  HurtKorrins(place, kBlastRadius, Damage, EWeapon::NONE, &BaseCharactor::GetPosition);
  // Whoever is struck directly but has its position more than 1.5 units off is hurt here; nearer
  // ones are left to the blast above, so that one hit does not count twice.
  if (Distance(OwnerOf(other).position(), place) > kBlastRadius) HurtKorrin(other, Damage);
  Explode(other);
}

void RocketBoss1_3::Explode(const Collider& met) {
  if (TagOf(met) == TagString::GROUND) {
    fx().ShowEffNo02(object().position(), {1, 1});
  } else {
    fx().ShowFxNo01(object().position(), 1);
  }
  AudioController::Instance().PlaySound(clip, 0.3f);
  LevelCamera().Shake(CameraController::Explosion);
  isInit = false;
  transformWarning->Switch(false);
  spriteRenderer->Switch(false);
  particles->Stop();
  // The object stays on for another half second, because switching it off at once would cut the
  // smoke short.
  After(kSmokeTime, [this] { object().Switch(false); });
}

}  // namespace game
