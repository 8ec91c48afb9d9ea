/*
 * Rolls a ball until it meets a soldier or 5 s run out. Both ends go through InActive, which
 * switches it off before it tells the thrower.
 */
#include "bosses/snowball/SnowballBoss14.h"

#include "enemies/IHealth.h"
#include "enemies/Owner.h"
#include "fx/FxManager.h"
#include "gameplay/GameManager.h"
#include "player/BaseKorrin.h"

namespace game {
namespace {

constexpr float kLongestRoll = 5;  // s

}  // namespace

void SnowballBoss14::SnowBall(float speed, float damage, std::function<void()> actionDisable) {
  speed_ = speed;
  damage_ = damage;
  actionDisable_ = std::move(actionDisable);
  timeLeft_ = kLongestRoll;
  isInit = true;
}

void SnowballBoss14::OnUpdate(float deltaTime) {
  if ((timeLeft_ -= deltaTime) <= 0) return InActive();
  const float way = speed_ * deltaTime;
  // Rolling without slipping turns it by distance over radius: 0.1 units at a radius of 0.5 is 0.2
  // radians, which kDegrees converts.
  object().SetRotation(object().rotation() - way / bodyRadius / kDegrees);
  Fly({way, 0});
}

void SnowballBoss14::Meet(Collider& other) {
  const Ref<BaseKorrin> soldier = FindOwner<BaseKorrin>(other);
  if (!soldier) return;
  soldier->DownSpeed();
  if (const Ref<IHealth> health = FindOwner<IHealth>(other))
    health->AddHealthPoint(-damage_, EWeapon::NONE);
  Game().fxManager->CreateIce(object().position());
  InActive();
}

void SnowballBoss14::InActive() {
  object().Switch(false);
  if (actionDisable_) actionDisable_();
}

}  // namespace game
