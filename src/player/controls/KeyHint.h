#pragma once

#include <boost/describe/class.hpp>

#include "core/Game.h"
#include "engine/SceneObject.h"
#include "engine/ui/Label.h"
#include "player/controls/GameKeys.h"

namespace game {

// A key cap with the letter for something, or with all of them.
class KeyHint : public Component {
 public:
  GameKey action{};
  bool namesAll = false;

  void AtCreation() override {
    const std::string letters = LettersFor(action);
    object().FindInChildren<Label>()->text = namesAll ? letters : letters.substr(0, 1);
  }
  // Below `family`, only while the keyboard is in use.
  static void Show(SceneObject& family, bool isShown) {
    for (const auto& hint : family.FindAllInChildren<KeyHint>(SceneObject::Reach::All))
      hint->object().Switch(isShown);
  }

  BOOST_DESCRIBE_CLASS(KeyHint, (), (action, namesAll), (), ())
};

}  // namespace game
