#include "rtl_text/Language.h"

#include <algorithm>
#include <iterator>
#include <stdexcept>

#include "engine/Text.h"

namespace game {

Language LanguageOfCode(std::string_view code) {
  constexpr std::string_view kCodes[kLanguageCount] = {"en", "vi", "id", "pt",
                                                       "es", "th", "ru", "fa"};
  const auto found = std::ranges::find(kCodes, code);
  if (found == std::end(kCodes))
    throw std::invalid_argument(engine::Text("there is no language \"", code, '"'));
  return static_cast<Language>(found - std::begin(kCodes));
}

}  // namespace game
