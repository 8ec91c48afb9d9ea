#pragma once

#include <boost/describe/class.hpp>
#include <vector>

#include "core/Game.h"
#include "engine/Component.h"

namespace game {

// The places of a level where the player may come back to life.
class ListRevival : public Component {
 public:
  std::vector<Ref<SceneObject>> ListObject;

  void AtStart() override;

  BOOST_DESCRIBE_CLASS(ListRevival, (), (ListObject), (), ())

 private:
  Routine TellWhenRunning();
};

}  // namespace game
