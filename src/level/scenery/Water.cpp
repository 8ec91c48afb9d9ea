/*
 * Keeps the water at the camera's x, makes it flow by shifting its picture, and answers a soldier
 * or enemy who falls in with a splash at the surface.
 */
#include "level/scenery/Water.h"

#include "enemies/Owner.h"
#include "fx/FxManager.h"
#include "gameplay/GameManager.h"
#include "level/InLevel.h"
#include "level/camera/CameraController.h"

namespace game {
namespace {

constexpr float kWaves = 0.3f;  // units from the picture's edge to the surface

}  // namespace

void Water::AfterUpdates() {
  if (isFlowCamera) object().SetPosition({LevelCamera().Position().x, object().position().y});
  // It comes straight from the level time: at 0.5 pictures a second and a limit of 1, the offset
  // after 3 s is 0.5.
  MyRenderer->material.offset.x = Repeat(LevelTime() * SPEED, MAX_X_Offset);
}

void Water::TriggerEntered(Collider& other) {
  const bool isFlying = other.isTrigger;
  if (isFlying || (!IsKorrin(other) && !IsEnemy(other))) return;
  Game().fxManager->CreateSplash({other.bounds().Center().x, MyRenderer->Bounds().max.y - kWaves},
                                 isLava);
}

}  // namespace game
