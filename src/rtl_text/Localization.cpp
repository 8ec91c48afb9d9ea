/*
 * Looks up texts by row and language column in one JSON table and fills the gaps in them. The
 * table is asked for through the current World at each lookup. GetText finds its row, then Fill
 * passes up to two arguments through SpellOut, which may fetch another row of the same table.
 */
#include "rtl_text/Localization.h"

#include "core/ParseText.h"
#include "engine/World.h"
#include "engine/data/Json.h"

namespace game {
namespace {

struct LocalizationTable {
  std::vector<std::vector<std::string>> rows;  // by id, then by language

  static Asset<LocalizationTable> Load(World& world, const std::string& path) {
    const auto text = world.services.content->Read("tables/" + path + ".json");
    if (!text) return nullptr;
    const auto table = std::make_shared<LocalizationTable>();
    for (const Json& row : Json::parse(*text)) table->rows.push_back(row);
    return table;
  }

  // Null for an id outside the table and for a row too short to have the current language's
  // column. The pointer is good only while the table lives.
  const std::string* Find(int id) const {
    const auto column = static_cast<size_t>(Localization::language);
    if (id < 0 || id >= static_cast<int>(rows.size()) || column >= rows[id].size()) return nullptr;
    return &rows[id][column];
  }
};

// An argument is spelled out only if its gap occurs. If it names a row that is absent, the
// placeholder stays in the text.
void Fill(std::string& text, std::string_view placeholder, const std::string& argument) {
  if (text.find(placeholder) == text.npos) return;
  if (const std::optional<std::string> inserted = SpellOut(argument))
    ReplaceAll(text, placeholder, *inserted);
}

Asset<LocalizationTable> Table() {
  return World::Current().resources.Load<LocalizationTable>("GUI/Localization");
}

}  // namespace

bool LoadTexts() { return Table() != nullptr; }

std::string GetText(Localization0 key, const std::vector<std::string>& nameSpec) {
  const Asset<LocalizationTable> table = Table();
  const std::string* found = table ? table->Find(static_cast<int>(key)) : nullptr;
  if (!found) {
    const std::string_view name = NameOf(key);
    Log::Warning("Lỗi Localization: GetIndex ",
                 name.empty() ? Text(static_cast<int>(key)) : std::string(name));
    return "";
  }
  std::string text = *found;
  if (nameSpec.size() > 0) Fill(text, "{1}", nameSpec[0]);
  if (nameSpec.size() > 1) Fill(text, "{2}", nameSpec[1]);
  return text;
}

std::optional<std::string> SpellOut(const std::string& argument) {
  if (argument.find("id:") == argument.npos) return argument;
  // Dropping three characters turns "id:12" into 12. What cannot be read as a number becomes -1,
  // which Find answers with null.
  const std::optional<std::int32_t> id = ParseNumber<std::int32_t>(argument.substr(3));
  if (!id) Log::Error("Lỗi int Parse PopupManager/GetText");
  const Asset<LocalizationTable> table = Table();
  const std::string* text = table ? table->Find(id.value_or(-1)) : nullptr;
  return text ? std::optional(*text) : std::nullopt;
}

}  // namespace game
