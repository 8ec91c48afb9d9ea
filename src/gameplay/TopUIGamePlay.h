#pragma once

#include <boost/describe/class.hpp>
#include <vector>

#include "core/Game.h"
#include "engine/Component.h"

namespace game {

// Shows the boosters that were chosen for this level.
class TopUIGamePlay : public Component {
 public:
  std::vector<Ref<SceneObject>> ListIcon;  // by EBooster, from SPEED on

  void AtCreation() override;

  BOOST_DESCRIBE_CLASS(TopUIGamePlay, (), (ListIcon), (), ())
};

}  // namespace game
