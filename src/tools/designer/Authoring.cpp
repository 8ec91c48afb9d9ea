/*
 * Reads and writes the JSON tables for designer components, and merges into new JSON what an older
 * one had besides.
 */
#include "tools/designer/Authoring.h"

#include <algorithm>

#include "engine/World.h"

namespace game {

std::string Authoring::ReadTable(const std::string& path) const {
  const auto text = world().services.content->Read("tables/" + path + ".json");
  if (!text) throw DataError(Text("there is no table ", path));
  return *text;
}

void Authoring::WriteTable(const std::string& path, const Json& json) const {
  const std::string file = "tables/" + path + ".json";
  if (!world().services.content->Write(file, json.dump()))
    throw DataError(Text("cannot write ", file));
  Log::Info("wrote ", file);
}

// What `known` has wins: {"Level": 3} with {"level": 2, "gift": 1} kept becomes {"Level": 3,
// "gift": 1}. Arrays are paired by index, and surplus kept entries are dropped.
void KeepUnknown(Json& known, const Json& kept) {
  if (known.is_array() && kept.is_array())
    for (size_t i = 0; i < std::min(known.size(), kept.size()); ++i) KeepUnknown(known[i], kept[i]);
  if (!known.is_object() || !kept.is_object()) return;
  for (const auto& [key, value] : kept.items()) {
    auto own = known.begin();
    while (own != known.end() && !engine::detail::EqualIgnoringCase(own.key(), key)) ++own;
    if (own == known.end()) {
      known[key] = value;
    } else {
      KeepUnknown(*own, value);
    }
  }
}

}  // namespace game
