/*
 * Writes a key's text between its affixes into the label; upper-casing covers the affixes too.
 */
#include "rtl_text/TextLocalization.h"

#include "engine/Utf8.h"
#include "rtl_text/Localization.h"

namespace game {

void TextLocalization::Show() const {
  if (!txt_Text) return;
  const std::string text = textStart + GetText(key) + textEnd;
  txt_Text->text = isUpcaseText ? UpperCase(text) : text;
}

}  // namespace game
