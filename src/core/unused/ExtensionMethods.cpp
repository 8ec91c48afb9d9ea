/*
 * Reads loosely typed JSON by turning a node into text and parsing that, so 5 and "5" give the
 * same number. A single value that does not parse throws std::bad_optional_access. The list
 * conversions are absent for a node that is no array, but one bad number in an array still throws.
 * Searches that find nothing answer with absent, -1 or false.
 */
#include "core/unused/ExtensionMethods.h"

#include <algorithm>

#include "core/ParseText.h"
#include "engine/Random.h"

namespace game {
namespace {

// Dumping a string would keep its quotes and escapes, and "5" would then not parse as a number.
std::string TextOf(const Json& data) {
  return data.is_string() ? data.get<std::string>() : data.dump();
}

template <class T>
std::optional<std::vector<T>> Each(const Json& data, T (*convert)(const Json&)) {
  if (!data.is_array()) return std::nullopt;
  std::vector<T> values;
  for (const Json& element : data) values.push_back(convert(element));
  return values;
}

}  // namespace

std::int32_t ExtensionMethods::ToInt(const Json& data) {
  return ParseNumber<std::int32_t>(TextOf(data)).value();
}

std::int64_t ExtensionMethods::ToLong(const Json& data) {
  return ParseNumber<std::int64_t>(TextOf(data)).value();
}

float ExtensionMethods::ToFloat(const Json& data) {
  return ParseNumber<float>(TextOf(data)).value();
}

bool ExtensionMethods::ToBool(const Json& data) { return ParseBool(TextOf(data)).value(); }

std::optional<std::vector<std::int32_t>> ExtensionMethods::ToArrayInt(const Json& data) {
  return Each(data, ToInt);
}

std::optional<std::vector<float>> ExtensionMethods::ToArrayFloat(const Json& data) {
  return Each(data, ToFloat);
}

std::optional<std::vector<std::string>> ExtensionMethods::ToArrayString(const Json& data) {
  return Each(data, TextOf);
}

std::optional<std::vector<Json>> ExtensionMethods::ToList(const Json& data) {
  // A lambda does not let the compiler deduce the element type, so it is named here.
  return Each<Json>(data, [](const Json& element) { return element; });
}

std::optional<std::string> ExtensionMethods::GetKeyByIndex(const Json& data, size_t index) {
  if (!data.is_object() || index >= data.size()) return std::nullopt;
  return std::next(data.begin(), index).key();
}

int ExtensionMethods::GetIndexByKey(const Json& data, const std::string& key) {
  // The place follows the iteration order of the object, as in GetKeyByIndex. A node that is no
  // object contains no key and gives -1.
  return data.contains(key) ? static_cast<int>(std::distance(data.begin(), data.find(key))) : -1;
}

int ExtensionMethods::GetObjectIndexWithKeyValue(const Json& data, std::string_view value,
                                                 const std::string& key) {
  // Values are compared as text, so a stored 7 matches "7". Elements without the key, or that are
  // no objects, are passed over.
  for (size_t i = 0; data.is_array() && i < data.size(); ++i)
    if (data[i].contains(key) && TextOf(data[i][key]) == value) return static_cast<int>(i);
  return -1;
}

bool ExtensionMethods::ContainsString(const Json& data, std::string_view value) {
  // A string is searched for a part, an array for a whole element: "ab" is found in "cab" but not
  // in ["cab"].
  if (data.is_string()) return TextOf(data).find(value) != std::string::npos;
  return data.is_array() && std::any_of(data.begin(), data.end(), [value](const Json& element) {
           return TextOf(element) == value;
         });
}

Json ExtensionMethods::Shuffle(Json& data, bool apply) {
  Json shuffled = data;
  // Each round swaps a drawn element into the last open place and closes that place, so four
  // elements take three swaps. Anything but an array is returned as an unchanged copy.
  for (int left = data.is_array() ? static_cast<int>(data.size()) : 0; left > 1; --left)
    shuffled[RandomBelow(0, left)].swap(shuffled[left - 1]);
  if (apply) data = shuffled;
  return shuffled;
}

}  // namespace game
