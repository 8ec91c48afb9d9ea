#pragma once

#include <optional>
#include <string>
#include <vector>

#include "rtl_text/Language.h"
#include "rtl_text/Localization0.h"

namespace game {

struct Localization {
  // Of the interface. Texts that are already shown keep theirs.
  inline static Language language = Language::Persian;
};

// The text in the interface's language, in typing order. "{1}" and "{2}" in it become the first two
// of `nameSpec`, as `SpellOut` reads them.
std::string GetText(Localization0 key, const std::vector<std::string>& nameSpec = {});

// What fills a gap: "id:12" stands for the text of row 12, anything else for itself. Absent where
// there is no such row.
std::optional<std::string> SpellOut(const std::string& argument);

// A text that is kept by its id, and so follows the language whenever it is shown.
struct LocalText {
  Localization0 id{};
  operator std::string() const { return GetText(id); }
};

// Ahead of the first text that is asked for; false when the table cannot be read.
bool LoadTexts();

}  // namespace game
