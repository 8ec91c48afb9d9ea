#pragma once

#include <boost/describe.hpp>

#include "core/Game.h"
#include "engine/Component.h"
#include "engine/SceneObject.h"
#include "engine/sound/SoundSource.h"

namespace game {

// A beam between two emitters, on the stage where soldiers fly.
class TrapLaser : public Component {
 public:
  bool isInit = false;
  bool isRotate = false;
  float distance = 3;  // units between the emitters
  Ref<SoundSource> mAudio;
  Ref<SceneObject> ObjLaser;  // one unit long
  Ref<SceneObject> obj1, obj2;

  void Init();
  void UpdateTrap();
  void Pause();
  void Resume();
  void SetDistance(float distance);
  void SetAngle(float angle) { object().SetRotation(angle); }
  void SetRotate(bool isRotate) { this->isRotate = isRotate; }

  void AtStart() override { Init(); }

  BOOST_DESCRIBE_CLASS(TrapLaser, (), (isRotate, distance, mAudio, ObjLaser, obj1, obj2, Init), (),
                       ())

 private:
  void Show(bool isShown);
};

}  // namespace game
