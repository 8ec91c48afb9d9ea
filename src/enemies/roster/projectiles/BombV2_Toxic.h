#pragma once

#include <boost/describe/class.hpp>

#include "core/Game.h"
#include "engine/Component.h"

namespace game {

// The cloud around a timed bomb: it poisons whoever of the player's side walks into it.
class BombV2_Toxic : public Component {
 public:
  void TriggerEntered(Collider& other) override;

  BOOST_DESCRIBE_CLASS(BombV2_Toxic, (), (), (), ())
};

}  // namespace game
