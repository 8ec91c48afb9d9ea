#pragma once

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
// of `nameSpec`; "id:12" there stands for the text of row 12.
std::string GetText(Localization0 key, const std::vector<std::string>& nameSpec = {});

// Ahead of the first text that is asked for; false when the table cannot be read.
bool LoadTexts();

}  // namespace game
