#pragma once

#include <boost/describe/class.hpp>

#include "core/Game.h"
#include "engine/Component.h"
#include "engine/Event.h"

namespace game {

// A zone that tells when the player walks in. Its child "Arrow", if any, points the way to it.
class BaseTrigger : public Component {
 public:
  Event<> OnEnteredTrigger;

  void HideArrow();

  void TriggerEntered(Collider& other) override;

  BOOST_DESCRIBE_CLASS(BaseTrigger, (), (), (), ())
};

}  // namespace game
