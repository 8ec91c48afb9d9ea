#pragma once

#include <boost/describe/class.hpp>
#include <string>

#include "engine/ui/Label.h"
#include "rtl_text/Localization0.h"

namespace game {

// Binds a label to a text. Forms, popups and panels list these, and show them all when they open.
struct TextLocalization {
  Localization0 key{};
  std::string textStart;
  std::string textEnd;
  Ref<Label> txt_Text;
  bool isUpcaseText = false;

  void Show() const;
};
BOOST_DESCRIBE_STRUCT(TextLocalization, (), (key, textStart, textEnd, txt_Text, isUpcaseText))

}  // namespace game
