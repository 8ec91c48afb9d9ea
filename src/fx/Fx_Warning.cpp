#include "fx/Fx_Warning.h"

#include <algorithm>

#include "engine/SceneObject.h"
#include "gameplay/UIShowInforManager.h"
#include "level/camera/CameraController.h"

namespace game {
namespace {

constexpr float kBelowNotice = 1.3f;  // units from its middle

}  // namespace

void Fx_Warning::Init(float time, CameraLock camLock, int side) {
  this->side = side;
  camLock_ = camLock;
  if (camLock != CameraLock::None) fromCamera_ = object().position() - LevelCamera().camPos;
  life = time;
  Prolong();
  AfterUpdates();  // in its first frame it is only drawn
}

void Fx_Warning::MakeWay() {
  const float camera = LevelCamera().camPos.y;
  for (const Ref<ShowInforMission>& notice : UIShowInforManager::Instance()->showInforMission)
    if (notice->isShow)
      fromCamera_.y =
          std::min(fromCamera_.y, notice->object().position().y - kBelowNotice - camera);
}

void Fx_Warning::AfterUpdates() {
  if (camLock_ == CameraLock::None) return;
  if (camLock_ == CameraLock::Y) MakeWay();
  Vec2 position = object().position();
  const Vec2 locked = LevelCamera().camPos + fromCamera_;
  (camLock_ == CameraLock::X ? position.x : position.y) =
      camLock_ == CameraLock::X ? locked.x : locked.y;
  object().SetPosition(position);
}

}  // namespace game
