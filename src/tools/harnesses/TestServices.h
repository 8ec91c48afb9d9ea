#pragma once

#include <boost/describe/class.hpp>

#include "core/Game.h"
#include "engine/Component.h"
#include "online/adverts/AdiveryManager.h"
#include "rtl_text/UltimatePersianRTL.h"

namespace game {

// Gives a test scene what the game's first scenes would have made.
class TestServices : public Component {
 public:
  void AtCreation() override {
    UltimatePersianRTL::Install();
    AdiveryManager::CreateAdiveryManager();
  }

  BOOST_DESCRIBE_CLASS(TestServices, (), (), (), ())
};

}  // namespace game
