/*
 * Drives a deadly wall to the right at its own speed, level with the middle of the view. Until
 * OnInit has run, it neither moves nor kills.
 */
#include "level/jetpack/TrapJetpack.h"

#include "enemies/IHealth.h"
#include "enemies/Owner.h"
#include "engine/SceneObject.h"
#include "engine/motion/Tween.h"
#include "engine/physics/Collider.h"
#include "level/InLevel.h"
#include "level/camera/CameraController.h"
#include "player/PlayerMain.h"
#include "weapons/EWeapon.h"

namespace game {

void TrapJetpack::OnInit() {
  ObjSprite->Switch(true);
  isinit = true;
}

void TrapJetpack::OnUpdate(float deltaTime) {
  if (!isinit) return;
  // Protection slows the wall to a tenth by default, from 2 to 0.2 units/s.
  const float speed = LocalSoldier().IsProteced ? Speed2 : Speed;
  object().SetPosition({object().position().x + speed * deltaTime, LevelCamera().camPos.y});
}

void TrapJetpack::Reset() {
  constexpr float kBehindView = 10;  // units from its middle
  // The goal is fixed when the move begins; it does not follow the camera.
  if (isinit) Tween::MoveX(object(), LevelCamera().camPos.x - kBehindView, /*seconds=*/1);
}

void TrapJetpack::TriggerEntered(Collider& other) {
  if (!isinit || !IsKorrin(other)) return;
  if (const Ref<IHealth> victim = FindOwner<IHealth>(other)) KillOutright(*victim);
  isAttackToPlay = true;
}

}  // namespace game
