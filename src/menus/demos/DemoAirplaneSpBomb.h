#pragma once

#include <boost/describe/class.hpp>

#include "menus/demos/DemoBaseObject.h"

namespace game {

// The bomber: it crosses the stage and drops a bomb every second.
class DemoAirplaneSpBomb final : public DemoBaseObject {
 public:
  float speed = 1;  // units a second
  float endX = 0;

  void Init() override;

  void EachFrame() override;

  BOOST_DESCRIBE_CLASS(DemoAirplaneSpBomb, (DemoBaseObject), (speed, endX), (), ())

 private:
  float bombTimer = 0;  // s since the last one
};

}  // namespace game
