/*
 * Counts down to a rocket while a mark at the view's edge keeps to the height at which it will
 * start. ShowWarning starts the count and UpdateObject runs it out, then orders the rocket and
 * switches the object off.
 */
#include "level/jetpack/WarningJetpack.h"

#include "engine/SceneObject.h"
#include "engine/World.h"
#include "level/InLevel.h"
#include "level/camera/CameraController.h"
#include "level/jetpack/RocketJetpack.h"
#include "level/traps/JetpackManager.h"

namespace game {
namespace {

constexpr float kWarningLasts = 3;  // s
constexpr float kPixelsInUnit = 100;
constexpr float kFromEdge = -70;  // units of the interface

}  // namespace

void WarningJetpack::ShowWarning(float y) {
  this->y = y;
  counter = 0;
  isShoot = true;
  KeepAtHeight();
  PlayIfHeard(mAudio);
}

void WarningJetpack::UpdateObject() {
  if (!isShoot) return;
  KeepAtHeight();
  if ((counter += FrameTime()) < kWarningLasts) return;
  isShoot = false;
  JetpackManager::Instance()->CreateRocket(y / kPixelsInUnit);
  object().Switch(false);
}

void WarningJetpack::KeepAtHeight() {
  // Worked out anew each frame, as the camera may move meanwhile: 2 units above the camera is 200
  // for the interface.
  const float height = RocketJetpack::HeightAtStart(y / kPixelsInUnit);
  rectPos->SetAnchoredPosition({kFromEdge, (height - LevelCamera().camPos.y) * kPixelsInUnit});
}

}  // namespace game
