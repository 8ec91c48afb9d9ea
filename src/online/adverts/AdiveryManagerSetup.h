#pragma once

#include "engine/SceneObject.h"
#include "online/adverts/AdiveryManager.h"

namespace game {

// Sees to it that there is a manager of adverts, and goes.
class AdiveryManagerSetup : public Component {
 public:
  std::string instructions;  // for whoever edits the scene

  void AtStart() override {
    if (!AdiveryManager::Instance()) object().Add<AdiveryManager>();
    Destroy();
  }

  BOOST_DESCRIBE_CLASS(AdiveryManagerSetup, (), (instructions), (), ())
};

}  // namespace game
