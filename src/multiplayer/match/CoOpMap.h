#pragma once

#include <boost/describe/class.hpp>
#include <string>

#include "bosses/EBoss.h"
#include "core/Game.h"
#include "engine/SceneObject.h"

namespace game {

// The place of a co-operative fight, and its boss.
class CoOpMap : public Component {
 public:
  EBoss boss{};
  Ref<SceneObject> tfCreateBoss;
  float cameraStartSize = 4.4f;  // half of the view's height

  std::string BossPath() const;  // empty for one that cannot be fought together
  void CreatOnlineBoss() const;

  BOOST_DESCRIBE_CLASS(CoOpMap, (), (boss, tfCreateBoss, cameraStartSize), (), ())
};

}  // namespace game
