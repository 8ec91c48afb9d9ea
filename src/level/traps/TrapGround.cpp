/*
 * Tips a floor and turns it back. A step on it sets isStart, OnUpdate counts one second, and
 * RotateGround tips it; the end of that turn calls RightItself, which waits a second before the
 * way back.
 */
#include "level/traps/TrapGround.h"

#include <utility>

#include "engine/SceneObject.h"
#include "engine/motion/Tween.h"
#include "engine/physics/Collider.h"
#include "level/InLevel.h"
#include "player/PlayerMain.h"

namespace game {
namespace {

constexpr float kTipping = 0.5f;  // s

}  // namespace

void TrapGround::OnInit() {
  timeCounter = 0;
  isStart = false;
}

void TrapGround::TriggerEntered(Collider& other) {
  // More steps during the count do not restart it.
  if (IsKorrin(other) && !std::exchange(isStart, true)) timeCounter = 0;
}

void TrapGround::OnUpdate(float deltaTime) {
  if (!isStart || (timeCounter += deltaTime) < 1) return;
  timeCounter = 0;
  RotateGround();
}

void TrapGround::RotateGround() {
  if (std::exchange(isRotate, true)) return;
  if (objRevive) objRevive->Switch(false);
  // The side depends on the player: at or left of the floor's position gives 90, right of it -90.
  const float angle = LocalSoldier().GetPosition().x <= object().position().x ? 90 : -90;
  Tween::Turn(object(), angle, kTipping).Then([this] { RightItself(); });
}

void TrapGround::RightItself() {
  // A new step counts from here on, while objRevive waits until the floor is level.
  OnInit();
  isRotate = false;
  Tween::Turn(object(), 0, kTipping).Delay(1).Then([this] {
    if (objRevive) objRevive->Switch(true);
  });
}

}  // namespace game
