/*
 * Looks over the active labels that have a text, and reports the first fault of each with its
 * path. Foreign texts are told by a table of all texts in all languages. It is built at the first
 * need, by switching the interface through the languages, and then kept as long as the program
 * runs.
 */
#include "tools/ShownTexts.h"

#include <algorithm>
#include <map>

#include "engine/Utf8.h"
#include "engine/ui/Label.h"
#include "rtl_text/Localization.h"

namespace game {
namespace {

// The languages that have a text, in capitals, in their column of the table.
using Languages = std::uint32_t;
// Each language has a bit: a text that is the same in languages 0 and 2 gets 1 + 4 = 5, and is at
// home in both. GetText follows the static language, which is why that is changed here and has to
// be put back.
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

// The first range ends where Cyrillic begins; the second has the accented Latin letters and the
// punctuation.
bool IsLatin(char32_t letter) { return letter < 0x400 || (letter >= 0x1e00 && letter < 0x2100); }

// Player names may be in any language, so only what the table has can be told.
bool IsForeign(const std::string& text) {
  static const std::map<std::string, Languages> table = ReadTable();
  // The names of languages pass, whatever language they are written in.
  if (std::ranges::count(kLanguageNames, text) > 0) return false;
  const Languages own = 1u << static_cast<int>(Localization::language);
  const std::string capitals = UpperCase(text);
  if (const auto row = table.find(capitals); row != table.end()) return (row->second & own) == 0;
  // A text that is not in the table as a whole may be composed, so foreign entries are also sought
  // within it. Short entries and those in Latin letters are left out, as they could turn up in a
  // name or a word by chance.
  return std::ranges::any_of(table, [&](const auto& row) {
    constexpr size_t kShortestName = 4;  // letters
    const std::u32string letters = CodePoints(row.first);
    return (row.second & own) == 0 && letters.size() >= kShortestName && !IsLatin(letters[0]) &&
           capitals.find(row.first) != capitals.npos;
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
