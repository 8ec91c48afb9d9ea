#pragma once

#include <cstdint>
#include <map>
#include <optional>
#include <string>
#include <string_view>
#include <variant>
#include <vector>

namespace platform {

using Bytes = std::vector<std::uint8_t>;
using Numbers = std::vector<std::int32_t>;

// What a property, an event or a call can carry.
using Value = std::variant<std::monostate, std::uint8_t, std::int32_t, float, bool, std::string,
                           Numbers, Bytes>;

using Properties = std::map<std::string, Value, std::less<>>;

// Others may have written anything: a value of another type counts as absent.
template <class T>
std::optional<T> ValueOf(const Properties& properties, std::string_view key) {
  const auto found = properties.find(key);
  const T* value = found == properties.end() ? nullptr : std::get_if<T>(&found->second);
  return value ? std::optional<T>(*value) : std::nullopt;
}

inline void Merge(Properties& properties, const Properties& changes) {
  for (const auto& [key, value] : changes) properties.insert_or_assign(key, value);
}

}  // namespace platform
