#pragma once

#include <boost/describe.hpp>

#include "core/Game.h"
#include "engine/Component.h"

namespace game {

// Sets what stands below it on the banks: the y of each child is its height above the ground. Plain
// pictures join the level's culling groups.
class OnGround : public Component {
 public:
  void AtCreation() override;
  void AtStart() override;

  BOOST_DESCRIBE_CLASS(OnGround, (), (), (), ())
};

}  // namespace game
