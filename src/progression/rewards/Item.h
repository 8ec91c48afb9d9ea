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
#define ITEM(name, rarity, picture) name,
#include "progression/rewards/Items.inc"
#undef ITEM
};

constexpr std::string_view kItemNames[] = {
#define ITEM(name, rarity, picture) #name,
#include "progression/rewards/Items.inc"
#undef ITEM
};

constexpr int kItemCount = std::size(kItemNames);

// How an item looks on a card.
struct ItemLook {
  int rarity = 0;            // 0 to 4
  std::string_view picture;  // empty: it has none yet
};

constexpr ItemLook kItemLooks[] = {
#define ITEM(name, rarity, picture) {rarity, picture},
#include "progression/rewards/Items.inc"
#undef ITEM
};

// It stands in the keys of saved values. Empty for a number that is no item.
constexpr std::string_view NameOf(Item item) {
  const auto number = static_cast<size_t>(item);
  return number < std::size(kItemNames) ? kItemNames[number] : "";
}
constexpr ItemLook LookOf(Item item) {
  const auto number = static_cast<size_t>(item);
  return number < std::size(kItemLooks) ? kItemLooks[number] : ItemLook{};
}
// Tables hold its number.
void ReadJson(const nlohmann::ordered_json& json, Item& item, FieldContext& context);

}  // namespace game
