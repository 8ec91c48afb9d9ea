#pragma once

#include <string>
#include <utility>

#include "core/Game.h"
#include "engine/Component.h"
#include "engine/data/Fields.h"

namespace game {

// A component that works for a designer, never in play. Its flags are push buttons.
class Authoring : public Component {
 public:
  virtual void WhenAdded() {}
  virtual void WhenChanged() {}  // one of its fields
  virtual Json Inspect() const = 0;

 protected:
  static bool Pressed(bool& button) { return std::exchange(button, false); }
  // By the path below "tables/", without the ending. Both throw DataError.
  std::string ReadTable(const std::string& path) const;
  void WriteTable(const std::string& path, const Json& json) const;
};

// Adds to `known` what only `kept` has, at every depth. Capitals do not matter in keys.
void KeepUnknown(Json& known, const Json& kept);

// Every described field in its order, and behind them what a record has `kept` from its file.
template <class T>
Json AllFields(const T& value) {
  using namespace boost::describe;
  Json json;
  if constexpr (engine::detail::kIsVector<T> || engine::detail::kIsArray<T>) {
    json = Json::array();
    for (const auto& entry : value) json.push_back(AllFields(entry));
  } else if constexpr (has_describe_members<T>::value) {
    boost::mp11::mp_for_each<describe_members<T, mod_public>>(
        [&](auto member) { json[member.name] = AllFields(value.*member.pointer); });
    if constexpr (requires { value.kept; }) KeepUnknown(json, value.kept);
  } else {
    WriteValue(json, value);
  }
  return json;
}

}  // namespace game
