/*
 * Moves a ball by a velocity of its own, which gravity lowers on each visible frame and the ground
 * sets back to one fixed upward speed.
 */
#include "bosses/parts/BulletBi.h"

#include "bosses/parts/HurtKorrin.h"
#include "core/data/TagString.h"
#include "enemies/Owner.h"
#include "engine/draw/Painter.h"
#include "fx/FxManager.h"
#include "gameplay/GameManager.h"

namespace game {
namespace {

constexpr float kUnseenTime = 2;  // s

}  // namespace

void BulletBi::Init(float damage, float speed, float startVeloY, float maxVeloY, bool isMoveLeft) {
  damage_ = damage;
  velocity_ = {isMoveLeft ? -speed : speed, startVeloY};
  maxVeloY_ = maxVeloY;
  coolDownHide_ = kUnseenTime;
  isInit = true;
}

void BulletBi::OnUpdate(float deltaTime) {
  if (renderer->isVisible()) {
    Fly(velocity_ * deltaTime);
    // Out of view it hangs still, and its unseen spells add up, since only Init refills the two
    // seconds.
    velocity_.y -= g * deltaTime;
  } else if ((coolDownHide_ -= deltaTime) <= 0) {
    Hide();
  }
}

void BulletBi::Meet(Collider& other) {
  if (TagOf(other) == TagString::GROUND) velocity_.y = maxVeloY_;
  if (!HurtKorrin(other, damage_)) return;
  Game().fxManager->ShowFxNo01(object().position(), 1);
  Hide();
}

}  // namespace game
