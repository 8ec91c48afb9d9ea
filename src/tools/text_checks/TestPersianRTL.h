#pragma once

#include <boost/describe/class.hpp>

#include "core/Game.h"
#include "engine/Component.h"

namespace game {

// Five checks of the scene's Persian texts, a second after the start.
class TestPersianRTL : public Component {
 public:
  void AtStart() override;

  BOOST_DESCRIBE_CLASS(TestPersianRTL, (), (), (), ())
};

}  // namespace game
