#pragma once

#include <boost/describe/class.hpp>

#include "core/Game.h"
#include "engine/Component.h"

namespace game {

// The place for messages that the server pushes. It pushes none.
class FirebaseNotificationController : public Component {
  BOOST_DESCRIBE_CLASS(FirebaseNotificationController, (), (), (), ())
};

}  // namespace game
