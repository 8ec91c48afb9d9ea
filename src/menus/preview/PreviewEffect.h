#pragma once

#include <boost/describe/class.hpp>
#include <string_view>

#include "core/Game.h"
#include "engine/SceneObject.h"

namespace game {

// Shows one of the effects below it, by name, for half a second.
class PreviewEffect final : public Component {
 public:
  void OnShow(std::string_view name) {
    object().Child(name)->Switch(true);
    After(0.5f, [this] { object().Switch(false); });
  }

  BOOST_DESCRIBE_CLASS(PreviewEffect, (), (), (), ())
};

}  // namespace game
