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
  const float speed = HasWayOn() ? Pace() : 0;
  object().SetPosition({object().position().x + speed * deltaTime, LevelCamera().camPos.y});
}

// A fight may hold him, or enemies who are still to be beaten.
bool TrapJetpack::HasWayOn() {
  constexpr float kRoom = 0.5f;  // units
  const CameraController& camera = LevelCamera();
  return !camera.StopMoveLeftBoundary() && camera.RightCamera() > camera.viewPos.maxX + kRoom;
}

// Whoever goes on has its teeth at the edge of the view; whoever stops has a few seconds.
float TrapJetpack::Pace() const {
  constexpr float kTeeth = 0.4f;    // units
  constexpr float kCatchingUp = 6;  // units/s
  if (LocalSoldier().IsProteced) return Speed2;
  return object().position().x < LevelCamera().viewPos.minX + kTeeth ? kCatchingUp : Speed;
}

void TrapJetpack::Reset() {
  constexpr float kBehindView = 10;  // units from its middle
  if (isinit) Tween::MoveX(object(), LevelCamera().camPos.x - kBehindView, /*seconds=*/1);
}

void TrapJetpack::TriggerEntered(Collider& other) {
  if (!isinit || !IsKorrin(other)) return;
  if (const Ref<IHealth> victim = FindOwner<IHealth>(other)) KillOutright(*victim);
  isAttackToPlay = true;
}

}  // namespace game
