/*
 * Times the crouching mech's beam: InitObject() arms it, and UpdateObject() counts down the delay,
 * then burns until the active time is up and calls hideAction.
 */
#include "bosses/heroic_mech/Laser_HeroicMech.h"

#include "bosses/parts/HurtKorrin.h"
#include "engine/SceneObject.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Physics.h"
#include "fx/LaserHandMade.h"

namespace game {
namespace {

constexpr float kTipSpeed = 30;  // units/s

}  // namespace

void Laser_HeroicMech::InitObject(float damage, float timeActive, float timeDelay, Vec2 direction,
                                  std::function<void()> hideAction) {
  damage_ = damage;
  timeActive_ = timeActive;
  timeDelay_ = timeDelay;
  direction_ = direction;
  hideAction_ = std::move(hideAction);
  length_ = 0;
  bornParticle->Switch(true);
  beam->object().Switch(false);
  object().Switch(true);
  isInit = true;
}

void Laser_HeroicMech::UpdateObject(float deltaTime) {
  // The delay keeps falling below zero, so once over it stays over.
  if (!isInit || (timeDelay_ -= deltaTime) > 0) return;
  Burn(deltaTime);
  if ((timeActive_ -= deltaTime) > 0) return;
  // Switching off clears isInit before the callback moves the mech to its next state.
  object().Switch(false);
  if (hideAction_) hideAction_();
}

void Laser_HeroicMech::Burn(float deltaTime) {
  const Vec2 start = object().position();
  // After half a second the beam is 15 units long, and its texture repeats 7.5 times at the
  // default maxLenght.
  length_ += kTipSpeed * deltaTime;
  beam->object().Switch(true);
  beam->ActiveEff();
  beam->SetMainTextureTilling({length_ / maxLenght, 1});
  beam->OnShow(deltaTime, start, start + direction_ * length_);
  if (const auto hit = world().Get<Physics>().CastRay(start, direction_, length_, mask))
    HurtKorrin(*hit->collider, damage_ * deltaTime);
}

}  // namespace game
