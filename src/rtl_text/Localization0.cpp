/*
 * Gives text ids their names and reads ids from JSON, by number or by name.
 */
#include "rtl_text/Localization0.h"

#include <algorithm>
#include <iterator>

#include "engine/data/Fields.h"

namespace game {
namespace {

// A name's index here must equal its number in the list, since NameOf and ReadJson use one for the
// other.
constexpr std::string_view kNames[] = {
#define TEXT_ID(name, number) #name,
#include "rtl_text/Localization0Ids.inc"
#undef TEXT_ID
};

}  // namespace

std::string_view NameOf(Localization0 id) {
  const int number = static_cast<int>(id);
  return number >= 0 && number < kTextCount ? kNames[number] : std::string_view();
}

// `id` is assigned only after the check, so it keeps its former value when this throws.
void ReadJson(const Json& json, Localization0& id, FieldContext&) {
  if (json.is_number_integer()) {
    const Localization0 read{json.get<std::int32_t>()};
    if (NameOf(read).empty()) throw DataError(Text("there is no text ", json.dump()));
    id = read;
    return;
  }
  const auto name = std::find(std::begin(kNames), std::end(kNames), json.get<std::string>());
  if (name == std::end(kNames)) throw DataError(Text("there is no text ", json.dump()));
  id = Localization0{static_cast<std::int32_t>(name - std::begin(kNames))};
}

}  // namespace game
