#pragma once

#include <boost/describe.hpp>

#include "core/Game.h"
#include "engine/Component.h"

namespace game {

// For what lies here on normal alone. Whoever plays the other difficulties has better of his own.
class OnNormalOnly : public Component {
 public:
  void AtCreation() override;

  BOOST_DESCRIBE_CLASS(OnNormalOnly, (), (), (), ())
};

}  // namespace game
