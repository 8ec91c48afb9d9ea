#pragma once

#include <boost/describe/class.hpp>

#include "core/Game.h"
#include "engine/World.h"
#include "online/adverts/AdiveryManager.h"

namespace game {

// The first scene is empty, so that something is on the screen at once. It brings the splash
// screen.
class PreSplassScreen : public Component {
 public:
  void AtStart() override {
    AdiveryManager::CreateAdiveryManager();
    world().LoadScene(1);
  }

  BOOST_DESCRIBE_CLASS(PreSplassScreen, (), (), (), ())
};

}  // namespace game
