#pragma once

#include <boost/describe/class.hpp>
#include <string_view>

#include "core/InScene.h"
#include "engine/Component.h"
#include "progression/rewards/Item.h"

namespace game {

// Stays from the first scene on and keeps the language of the interface.
class PopupManager : public Component, public InScene<PopupManager> {
 public:
  static constexpr std::string_view SaveLanguage = "language_default";

  // Adds to what the player owns; a price is a negative amount. Whoever charges looks first
  // whether he has so much.
  static void SaveReward(Item item, int amount);

  void AtCreation() override;

  BOOST_DESCRIBE_CLASS(PopupManager, (), (), (), ())
};

}  // namespace game
