#pragma once

#include <boost/describe/class.hpp>
#include <string_view>

#include "core/Game.h"
#include "engine/Component.h"

namespace game {

// Lets the clips of the skeleton beside it show things without any code: the event "@Dust" switches
// the child "Dust" on anew. Such a child is an `Effect` or an `Omen`, and goes off by itself.
class ClipCues : public Component {
 public:
  static bool IsCue(std::string_view event) { return event.starts_with('@'); }

  void AtCreation() override;

  BOOST_DESCRIBE_CLASS(ClipCues, (), (), (), ())
};

}  // namespace game
