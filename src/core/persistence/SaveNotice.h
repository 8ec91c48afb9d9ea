#pragma once

#include <array>
#include <boost/describe/class.hpp>

#include "core/Game.h"
#include "engine/Component.h"

namespace game {

// Tells the player once that his saved game was set aside, or that it cannot be written.
class SaveNotice : public Component {
 public:
  void EachFrame() override;

  BOOST_DESCRIBE_CLASS(SaveNotice, (), (), (), ())

 private:
  std::array<bool, 2> isTold_{};
};

}  // namespace game
