#pragma once

#include <boost/describe/class.hpp>

#include "core/Game.h"
#include "engine/SceneObject.h"

namespace game {

// A shot of the gunship.
class DemoBullet1 final : public Component {
 public:
  void OnHide(bool attack);  // it has hit something

  void WhenSwitchedOn() override;
  void EachFrame() override;

  BOOST_DESCRIBE_CLASS(DemoBullet1, (), (), (), ())

 private:
  float speed = 0;  // units a second
};

}  // namespace game
