#pragma once

#include <boost/describe/class.hpp>

#include "core/Game.h"
#include "engine/Component.h"
#include "engine/SceneObject.h"

namespace game {

// Names its object by a number.
class Items : public Component {
 public:
  int ID = 0;

  void AtCreation() override { object().name = Text(ID); }

  BOOST_DESCRIBE_CLASS(Items, (), (ID), (), ())
};

}  // namespace game
