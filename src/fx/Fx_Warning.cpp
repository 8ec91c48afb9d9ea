#include "fx/Fx_Warning.h"

#include "engine/SceneObject.h"
#include "level/camera/CameraController.h"

namespace game {

void Fx_Warning::Init(float time, CameraLock camLock, int side) {
  this->side = side;
  camLock_ = camLock;
  if (camLock != CameraLock::None) fromCamera_ = object().position() - LevelCamera().camPos;
  life = time;
  Prolong();
}

void Fx_Warning::AfterUpdates() {
  if (camLock_ == CameraLock::None) return;
  Vec2 position = object().position();
  const Vec2 locked = LevelCamera().camPos + fromCamera_;
  (camLock_ == CameraLock::X ? position.x : position.y) =
      camLock_ == CameraLock::X ? locked.x : locked.y;
  object().SetPosition(position);
}

}  // namespace game
