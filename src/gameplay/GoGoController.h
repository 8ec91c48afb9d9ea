#pragma once

#include <boost/describe/class.hpp>
#include <vector>

#include "core/Game.h"
#include "engine/Component.h"

namespace game {

// Arrows that tell the player where to go on.
class GoGoController : public Component {
 public:
  enum Direction { UP, DOWN, LEFT, RIGHT };

  std::vector<Ref<SceneObject>> ArrDirection;  // by Direction
  int direction = RIGHT;                       // shown last

  void Show(int direction);

  BOOST_DESCRIBE_CLASS(GoGoController, (), (ArrDirection), (), ())

 private:
  Routine ShowForAWhile();
  RoutineHandle showing_;
};

}  // namespace game
