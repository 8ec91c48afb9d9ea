#pragma once

#include <boost/describe/class.hpp>

#include "core/Game.h"
#include "engine/Component.h"

namespace game {

// For a login button, as long as nothing logs in: says so.
class NoAccounts : public Component {
 public:
  void Tell();

  BOOST_DESCRIBE_CLASS(NoAccounts, (), (Tell), (), ())
};

}  // namespace game
