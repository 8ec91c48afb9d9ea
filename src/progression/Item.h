#pragma once

#include <cstdint>
#include <nlohmann/json_fwd.hpp>
#include <string_view>

#include "core/Game.h"

namespace engine {
class FieldContext;
}

namespace game {

// Everything that the player can own.
enum class Item : std::int32_t {
#define ITEM(name) name,
#include "progression/Items.inc"
#undef ITEM
};

constexpr std::string_view kItemNames[] = {
#define ITEM(name) #name,
#include "progression/Items.inc"
#undef ITEM
};

constexpr int kItemCount = std::size(kItemNames);

// It stands in the keys of saved values. Empty for a number that is no item.
constexpr std::string_view NameOf(Item item) {
  const auto number = static_cast<size_t>(item);
  return number < std::size(kItemNames) ? kItemNames[number] : "";
}
// Tables hold its number.
void ReadJson(const nlohmann::ordered_json& json, Item& item, FieldContext& context);

}  // namespace game
