#pragma once

#include <boost/describe/class.hpp>

#include "core/Game.h"
#include "engine/Component.h"

namespace game {

class BombSupport;

// Sets its bomb off on the ground, or on a platform where the level goes upwards.
class BombSupportCollission final : public Component {
 public:
  Ref<BombSupport> parrent;

  void TriggerEntered(Collider& other) override;

  BOOST_DESCRIBE_CLASS(BombSupportCollission, (), (parrent), (), ())
};

}  // namespace game
