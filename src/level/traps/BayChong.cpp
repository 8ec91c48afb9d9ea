/*
 * Repeats a cycle of 1 s at rest and 1.5 s thrust out, and hurts the player only if he enters
 * during the thrust.
 */
#include "level/traps/BayChong.h"

#include "engine/physics/Collider.h"
#include "level/InLevel.h"
#include "weapons/EWeapon.h"

namespace game {

void BayChong::OnInit() {
  timeCounter = 0;
  Thrust(false);
}

void BayChong::OnUpdate(float deltaTime) {
  constexpr float kRest = 1, kThrust = 1.5f;  // s
  timeCounter += deltaTime;
  if (timeCounter >= kRest + kThrust) return OnInit();
  // Without the test of isAttack, the sound would be asked for in every update of the thrust.
  if (timeCounter >= kRest && !isAttack) Thrust(true);
}

void BayChong::Thrust(bool isOut) {
  isAttack = isOut;
  box->Switch(isOut);
  objChong->Switch(isOut);
  if (isOut && bed->isVisible()) PlayIfHeard(mAudio);
}

void BayChong::TriggerEntered(Collider& other) {
  if (isAttack && IsKorrin(other)) Hurt(other, Damaged, EWeapon::BAYCHONG);
}

}  // namespace game
