/*
 * Moves a blob of fire in two phases: it falls straight down from rest until its trigger meets the
 * ground, then rolls sideways at a steady speed. It grows on the way and hides after enough time
 * out of view.
 */
#include "bosses/super_spider/SkillLuaBoss15.h"

#include "bosses/parts/HurtKorrin.h"
#include "core/data/TagString.h"
#include "enemies/Owner.h"
#include "engine/physics/Physics.h"

namespace game {
namespace {

enum { kBurning, kBurst };
constexpr float kFirstScale = 0.3f;  // it grows by 1 a second
constexpr float kRolling = 0.75f;    // of its speed
constexpr float kUnseenTime = 1;     // s

}  // namespace

void SkillLuaBoss15::Run(float damage, float veloX) {
  damage_ = damage;
  veloX_ = veloX;
  velocity_ = {};
  isRolling_ = false;
  coolDown_ = kUnseenTime;
  object().SetLocalScale({kFirstScale, kFirstScale});
  ske->flipX = veloX < 0;
  ske->Play(0, ske->data->clips.at(kBurning), /*isLooping=*/true);
  isInit = true;
}

void SkillLuaBoss15::OnUpdate(float deltaTime) {
  // The time runs down in unseen frames and is not refilled when the fire comes back into view.
  if (!ske->isVisible() && (coolDown_ -= deltaTime) <= 0) return Hide();
  if (!isRolling_) velocity_.y += Physics::kGravity * deltaTime;
  object().SetPosition(object().position() + velocity_ * deltaTime);
  // From 0.3 it reaches full size after 0.7 s.
  const float scale = std::min(object().localScale().x + deltaTime, 1.0f);
  object().SetLocalScale({scale, scale});
}

void SkillLuaBoss15::TriggerEntered(Collider& other) {
  if (TagOf(other) == TagString::GROUND) {
    isRolling_ = true;
    velocity_ = {kRolling * veloX_, 0};
  } else if (HurtKorrin(other, damage_)) {
    // A hit does not end the fire: it bursts once and burns on.
    ske->Play(0, ske->data->clips.at(kBurst));
    ske->Queue(0, ske->data->clips.at(kBurning), /*isLooping=*/true);
  }
}

}  // namespace game
