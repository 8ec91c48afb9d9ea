#pragma once

#include <boost/describe/class.hpp>

#include "core/Game.h"
#include "engine/Component.h"

namespace game {

// What is seen of the flame-thrower's fire. Its children are its looks, by rank of the gun.
class FlameJet final : public Component {
 public:
  void ShowRank(int rank);

  BOOST_DESCRIBE_CLASS(FlameJet, (), (), (), ())
};

}  // namespace game
