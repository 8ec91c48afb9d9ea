#pragma once

#include <boost/describe/class.hpp>

#include "menus/demos/DemoBaseObject.h"

namespace game {

// The plane that stops to let a paratrooper out.
class DemoAirplaneSpMan final : public DemoBaseObject {
 public:
  float speed = 1;     // units a second
  float timeMove = 1;  // s before the stop, and after it
  Ref<DemoBaseObject> manSP;

  void Init() override;
  void OnHide() override;

  void EachFrame() override;

  BOOST_DESCRIBE_CLASS(DemoAirplaneSpMan, (DemoBaseObject), (speed, timeMove, manSP), (), ())

 private:
  Routine Fly();

  bool canMove = false;
};

}  // namespace game
