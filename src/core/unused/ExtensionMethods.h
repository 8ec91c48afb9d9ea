#pragma once

#include <cstdint>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "core/Game.h"
#include "engine/data/Json.h"

namespace game {

// Values out of a JSON tree of unknown shape. A number may stand there as a text; what is neither
// throws. The lists are absent for a node that is no array.
struct ExtensionMethods {
  static std::int32_t ToInt(const Json& data);
  static std::int64_t ToLong(const Json& data);
  static float ToFloat(const Json& data);
  static bool ToBool(const Json& data);
  static std::optional<std::vector<std::int32_t>> ToArrayInt(const Json& data);
  static std::optional<std::vector<float>> ToArrayFloat(const Json& data);
  static std::optional<std::vector<std::string>> ToArrayString(const Json& data);
  static std::optional<std::vector<Json>> ToList(const Json& data);

  static bool ContainsKey(const Json& data, const std::string& key) { return data.contains(key); }
  static std::optional<std::string> GetKeyByIndex(const Json& data, size_t index);
  static int GetIndexByKey(const Json& data, const std::string& key);  // -1: none
  static int GetObjectIndexWithKeyValue(const Json& data, std::string_view value,
                                        const std::string& key);
  static bool ContainsString(const Json& data, std::string_view value);
  static Json Shuffle(Json& data, bool apply);  // without `apply`, only the result is shuffled
};

}  // namespace game
