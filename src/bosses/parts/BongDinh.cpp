/*
 * Flies a ball to a point in the air and then lets it sink along a curve until it is shot, hurts
 * the player or meets the ground. `InitObject` must come first, since touches and `InActive` do
 * nothing before it.
 */
#include "bosses/parts/BongDinh.h"

#include "bosses/parts/HurtKorrin.h"
#include "core/data/TagString.h"
#include "enemies/Owner.h"
#include "engine/motion/Smoothing.h"
#include "fx/AudioController.h"
#include "fx/ShowExplosion.h"
#include "gameplay/GameManager.h"
#include "player/BaseCharactor.h"

namespace game {
namespace {

constexpr float kFallSpeed = 0.8f;    // of that of its flight
constexpr float kSlowing = 1.0f / 3;  // units/s²
constexpr float kSlowest = 1;         // units/s
constexpr int kBurst = 5;

}  // namespace

void BongDinh::InitObject(float hp, float damage, float speed, Vec2 posTarget) {
  cacheEnemy = Enemy{.HP = hp, .Damage = damage};
  HP = hp;
  ResetLife();
  speed_ = speed;
  target_ = posTarget;
  isDown_ = false;
  time_ = 0;
  // `curves` must hold at least one entry.
  idCurve_ = RandomBelow(0, static_cast<int>(curves.size()));
  Game().ListEnemy.push_back(this);
  isInit = true;
}

void BongDinh::OnUpdate(float deltaTime) {
  const Vec2 place = object().position();
  if (isDown_) {
    // The curve is an offset from the target's x, not a step, so the sway doesn't add up over
    // time.
    object().SetPosition({target_.x + curves[idCurve_].At(time_), place.y - speed_ * deltaTime});
    time_ += deltaTime;
  } else if (place == target_) {
    // The frame after arrival only switches to falling: a speed of 5 becomes 4.
    isDown_ = true;
    speed_ *= kFallSpeed;
  } else {
    object().SetPosition(MovedToward(place, target_, speed_ * deltaTime));
  }
  if (speed_ > kSlowest) speed_ -= kSlowing * deltaTime;
}

void BongDinh::Hit(float /*damage*/) {
  // Goes by the health left and not by the damage passed in.
  if (HP <= 0) InActive();
}

void BongDinh::TriggerEntered(Collider& other) {
  if (!isInit) return;
  if (HurtKorrin(other, cacheEnemy->Damage)) {
    // The player is also slowed, if the collider belongs to one.
    if (const Ref<BaseCharactor> korrin = FindOwner<BaseCharactor>(other)) korrin->DownSpeed();
    InActive();
  } else if (TagOf(other) == TagString::GROUND) {
    InActive();
  }
}

void BongDinh::InActive() {
  if (!isInit) return;
  AudioController::Instance().PlaySound(audioS, 0.5f);
  ShowExplosion(kBurst, GetPosition());
  object().Switch(false);
}

}  // namespace game
