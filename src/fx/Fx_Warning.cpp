/*
 * Keeps a warning at a fixed distance from the camera along one axis. Init takes that distance
 * from where the object stands, so it must be placed before. AfterUpdates then adds the camera's
 * place and leaves the other axis alone.
 */
#include "fx/Fx_Warning.h"

#include <algorithm>

#include "engine/SceneObject.h"
#include "gameplay/UIShowInforManager.h"
#include "level/camera/CameraController.h"

namespace game {
namespace {

constexpr float kBelowNotice = 0.23f;  // of half the view, from its middle up

bool IsNoticeShown() { return UIShowInforManager::Instance()->showInforMission.front()->isShow; }

}  // namespace

void Fx_Warning::Init(float time, CameraLock camLock, int side) {
  this->side = side;
  camLock_ = camLock;
  if (camLock != CameraLock::None) fromCamera_ = object().position() - LevelCamera().camPos;
  life = time;
  Prolong();
  AfterUpdates();  // in its first frame it is only drawn
}

void Fx_Warning::AfterUpdates() {
  if (camLock_ == CameraLock::None) return;
  const CameraController& camera = LevelCamera();
  // With sizeY 10 a distance of 4 drops to 2.3, and stays so after the notice is gone.
  if (camLock_ == CameraLock::Y && IsNoticeShown())
    fromCamera_.y = std::min(fromCamera_.y, kBelowNotice * camera.Size().sizeY);
  Vec2 position = object().position();
  const Vec2 locked = camera.camPos + fromCamera_;
  (camLock_ == CameraLock::X ? position.x : position.y) =
      camLock_ == CameraLock::X ? locked.x : locked.y;
  object().SetPosition(position);
}

}  // namespace game
