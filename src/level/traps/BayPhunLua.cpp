/*
 * Switches a flame on and off by one countdown, which stands still while the jet is out of view or
 * held.
 */
#include "level/traps/BayPhunLua.h"

#include "engine/SceneObject.h"
#include "engine/World.h"
#include "engine/physics/Collider.h"
#include "level/InLevel.h"

namespace game {

void BayPhunLua::InitObject() {
  Burn(false);
  // Must follow Burn(), which sets countDown to timeDelay; the first wait is startTimeDelay
  // instead.
  countDown = startTimeDelay;
}

void BayPhunLua::OnUpdate() {
  if (!render->isVisible() || object().IsHeld() || (countDown -= FrameTime()) > 0) return;
  Burn(!isFire);
}

void BayPhunLua::Burn(bool burns) {
  isFire = burns;
  countDown = burns ? timeFire : timeDelay;
  colliderLua->Switch(burns);
  if (burns) {
    objLua->Play();
  } else {
    objLua->Stop();
  }
  if (burns) PlayIfHeard(roar);
}

void BayPhunLua::TriggerEntered(Collider& other) {
  if (isOneShot && IsKorrin(other)) Hurt(other, damage);
}

void BayPhunLua::TriggerHeld(Collider& other) {
  if (!isOneShot && IsKorrin(other)) Hurt(other, damage);
}

}  // namespace game
