#pragma once

#include <boost/describe.hpp>

#include "core/Game.h"
#include "engine/Component.h"
#include "engine/SceneObject.h"

namespace game {

// A beam that comes and goes, while it is in view.
class ULaser : public Component {
 public:
  Ref<SceneObject> objLaser;
  Ref<SceneObject> objSprite;  // the emitter's light; may be absent
  float TimeActive = 3;        // s until it comes
  float TimeDisActive = 3;     // s until it goes
  int Step = 0;                // 1 while it is on
  bool isInit = false;

  void AtStart() override;
  void AfterUpdates() override;

  BOOST_DESCRIBE_CLASS(ULaser, (), (objLaser, objSprite, TimeActive, TimeDisActive), (), ())

 private:
  float Time_Reload = 0;  // s in this step
};

}  // namespace game
