/*
 * Ends the bomb's fall at the surface that counts in this level, with a shake and an explosion;
 * switching the bomb off then deals the damage.
 */
#include "player/unused/BombSupportCollission.h"

#include "core/data/TagString.h"
#include "engine/physics/Collider.h"
#include "fx/ShowExplosion.h"
#include "gameplay/GameManager.h"
#include "level/camera/CameraController.h"
#include "player/unused/BombSupport.h"

namespace game {

void BombSupportCollission::TriggerEntered(Collider& other) {
  CameraController& camera = LevelCamera();
  const bool isVertical = camera.orientaltion == CameraController::VERTICAL;
  // Once the bomb is off, its flag is cleared, so a further contact does not repeat the effects.
  if (!parrent->isInit ||
      other.object().tag != (isVertical ? TagString::OBSTACLE : TagString::GROUND))
    return;
  camera.Shake(CameraController::ShakeEnemy);
  ShowExplosion(0, parrent->object().position());
  parrent->object().Switch(false);
}

}  // namespace game
