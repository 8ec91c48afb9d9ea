#pragma once

#include <boost/describe.hpp>

#include "core/Game.h"
#include "engine/Component.h"
#include "engine/Routine.h"
#include "engine/physics/Collider.h"
#include "gameplay/GameState.h"

namespace game {

// A barrier that lets the soldier into the level, but not back out.
class StopMoveWithoutGround : public Component {
 public:
  Ref<BoxCollider> box;

  void AtStart() override { StartRoutine(CloseWhenRunning()); }

  BOOST_DESCRIBE_CLASS(StopMoveWithoutGround, (), (box), (), ())

 private:
  Routine CloseWhenRunning() {
    box->Switch(false);
    co_await Until(IsGameRunning);
    box->Switch(true);
  }
};

}  // namespace game
