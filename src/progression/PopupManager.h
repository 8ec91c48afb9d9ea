#pragma once

#include <boost/describe/class.hpp>
#include <string_view>

#include "core/InScene.h"
#include "engine/Component.h"

namespace game {

// Stays from the first scene on and keeps the language of the interface.
class PopupManager : public Component, public InScene<PopupManager> {
 public:
  static constexpr std::string_view SaveLanguage = "language_default";

  void AtCreation() override;

  BOOST_DESCRIBE_CLASS(PopupManager, (), (), (), ())
};

}  // namespace game
