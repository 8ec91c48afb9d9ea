/*
 * Finds a language by the place of its code in the code table.
 */
#include "rtl_text/Language.h"

#include <algorithm>
#include <iterator>
#include <stdexcept>

#include "engine/Text.h"

namespace game {

Language LanguageOfCode(std::string_view code) {
  const auto found = std::ranges::find(kLanguageCodes, code);
  if (found == std::end(kLanguageCodes))
    throw std::invalid_argument(engine::Text("there is no language \"", code, '"'));
  // The codes must stand in the order of the enum: "id" is found at 2, which is Indonesia.
  return static_cast<Language>(found - std::begin(kLanguageCodes));
}

}  // namespace game
