#pragma once

#include <string>
#include <string_view>

#include "core/Game.h"
#include "core/ParseText.h"
#include "engine/Text.h"

namespace game {

// Numbers are written and read the same way, whatever the device's language.
struct CultureFix {
  static void InitializeCulture();

  template <class Number>
  static std::string ToInvariantString(Number number) {
    return Text(number);
  }
  template <class Number>
  static bool TryParseInvariant(std::string_view text, Number& number) {
    const std::optional<Number> read = ParseNumber<Number>(text);
    number = read.value_or(0);
    return read.has_value();
  }
};

}  // namespace game
