#pragma once

#include <boost/describe/class.hpp>

#include "core/Game.h"
#include "core/SplashScreen.h"
#include "engine/ui/Label.h"
#include "gameplay/GameManager.h"

namespace game {

// In a testing build: how much of his damage a weak player loses.
class ShowDropRatePower : public Component {
 public:
  void EachFrame() override {
    if (SplashScreen::_isTesting && GameManager::Instance())
      object().Find<Label>()->text = Text(Game().RatePower * 100, "%");
  }

  BOOST_DESCRIBE_CLASS(ShowDropRatePower, (), (), (), ())
};

}  // namespace game
