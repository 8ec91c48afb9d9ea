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
#define ITEM(name, ...) name,
#include "progression/rewards/Items.inc"
#undef ITEM
};

constexpr std::string_view kItemNames[] = {
#define ITEM(name, ...) #name,
#include "progression/rewards/Items.inc"
#undef ITEM
};

constexpr int kItemCount = std::size(kItemNames);

enum class Localization0 : std::int32_t;

// How an item looks on a card.
struct ItemLook {
  int rarity = 0;     // 0 to 4
  int startRank = 0;  // its rank class before any rank-up
  Localization0 name{};
  std::string_view picture;
};

// It stands in the keys of saved values. Empty for a number that is no item.
constexpr std::string_view NameOf(Item item) {
  const auto number = static_cast<size_t>(item);
  return number < std::size(kItemNames) ? kItemNames[number] : "";
}
ItemLook LookOf(Item item);
// Tables hold its number.
void ReadJson(const nlohmann::ordered_json& json, Item& item, FieldContext& context);

}  // namespace game
