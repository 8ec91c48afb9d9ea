#pragma once

#include <boost/describe/class.hpp>
#include <string>

#include "core/Game.h"
#include "core/SplashScreen.h"

namespace game {

// Frames a second, by the device's clock.
class TestFPS : public Component {
 public:
  float frequency = 1;  // s between two readings
  std::string fps;
  Ref<SplashScreen> splass;  // if there is one, it is waited for

  void AtStart() override { StartRoutine(Count()); }

  BOOST_DESCRIBE_CLASS(TestFPS, (), (frequency, splass), (), ())

 private:
  Routine Count();
};

}  // namespace game
