#pragma once

#include <boost/describe.hpp>

#include "core/Game.h"
#include "engine/Component.h"
#include "engine/Routine.h"
#include "engine/camera/CameraZone.h"

namespace game {

// Shows the player where the way goes on.
class ChangeDirectionMap : public Component {
 public:
  Ref<CameraZone> triger;
  int direction = 3;  // up, down, left, right

  void AtStart() override { StartRoutine(Watch()); }

  BOOST_DESCRIBE_CLASS(ChangeDirectionMap, (), (triger, direction), (), ())

 private:
  Routine Watch();
};

}  // namespace game
