#pragma once

#include <boost/describe.hpp>

#include "core/Game.h"
#include "engine/Component.h"
#include "engine/SceneObject.h"
#include "engine/ui/Label.h"

namespace game {

// A time limit for the boss at the end of a level. When it runs out, the enemy gets away and the
// level is lost.
class Level16Time : public Component {
 public:
  float TimeEnd = 180;  // s
  Ref<Label> txtTime;
  Ref<SceneObject> objTime;
  bool isInit = false;  // it counts
  float timeCountdown = 0;
  bool GameOver = false;
  Ref<SceneObject> objBoss;    // who gets away; may be absent
  Ref<SceneObject> tfLastPos;  // where to

  void AtStart() override;
  void EachFrame() override;

  BOOST_DESCRIBE_CLASS(Level16Time, (), (TimeEnd, txtTime, objTime, objBoss, tfLastPos), (), ())

 private:
  void Begin();
  void RunOut();
};

}  // namespace game
