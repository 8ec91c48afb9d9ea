#include "tools/ShownTexts.h"

#include <algorithm>
#include <map>

#include "engine/Utf8.h"
#include "engine/ui/Label.h"
#include "rtl_text/Localization.h"

namespace game {
namespace {

enum class Alphabet { Latin, Cyrillic, Arabic, Thai };

Alphabet AlphabetOf(char32_t letter) {
  if (letter >= 0x400 && letter < 0x530) return Alphabet::Cyrillic;
  if (letter >= 0x600 && letter < 0x700) return Alphabet::Arabic;
  return letter >= 0xe00 && letter < 0xe80 ? Alphabet::Thai : Alphabet::Latin;
}

// The languages that have a text, in capitals, in their column of the table.
using Languages = std::uint32_t;
std::map<std::string, Languages> ReadTable() {
  std::map<std::string, Languages> table;
  const Language shown = Localization::language;
  for (int language = 0; language < kLanguageCount; ++language) {
    Localization::language = static_cast<Language>(language);
    for (int id = 0; id < kTextCount; ++id)
      table[UpperCase(GetText(static_cast<Localization0>(id)))] |= 1u << language;
  }
  Localization::language = shown;
  return table;
}

bool IsForeign(const std::string& text) {
  static const std::map<std::string, Languages> table = ReadTable();
  if (std::ranges::count(kLanguageNames, text) > 0) return false;
  const auto row = table.find(UpperCase(text));
  if (row != table.end())
    return (row->second & 1u << static_cast<int>(Localization::language)) == 0;
  const std::string own(kLanguageNames[static_cast<int>(Localization::language)]);
  const Alphabet alphabet = AlphabetOf(CodePoints(own).front());
  return std::ranges::any_of(CodePoints(text), [&](char32_t letter) {
    const Alphabet its = AlphabetOf(letter);
    return its != Alphabet::Latin && its != alphabet;
  });
}

std::string_view FaultOf(Label& label) {
  for (const std::string_view gap : {"id:", "{1}", "{2}"})
    if (label.text.find(gap) != label.text.npos) return "has a gap";
  if (IsForeign(label.text)) return "is in another language";
  return label.Fits() ? "" : "does not fit";
}

}  // namespace

std::string FaultsOfTexts(World& world) {
  std::string faults;
  for (const Ref<Label>& label : world.FindAll<Label>())
    if (label->isActive() && !label->text.empty())
      if (const std::string_view fault = FaultOf(*label); !fault.empty())
        faults += Text("\n  ", label->object().Path(), " ", fault, ": ", label->text);
  return faults;
}

}  // namespace game
