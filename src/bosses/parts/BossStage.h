#pragma once

#include <boost/describe/class.hpp>

#include "core/Game.h"
#include "engine/Component.h"

namespace game {

// Makes a scene the stage of one boss of the campaign, for tests and trials: a level without any
// other enemy, whose boss comes as soon as play begins. It stands first in its scene.
class BossStage : public Component {
 public:
  float right = 8;         // where the level ends
  bool holdsView = false;  // around x = 0, for a boss whose platforms stand there

  void AtCreation() override;
  void EachFrame() override;

  BOOST_DESCRIBE_CLASS(BossStage, (), (right, holdsView), (), ())
};

}  // namespace game
