/*
 * Looks up how an item is drawn and reads items from data tables, where they stand as numbers.
 */
#include "progression/rewards/Item.h"

#include "engine/data/Fields.h"
#include "rtl_text/Localization0.h"

namespace game {

ItemLook LookOf(Item item) {
  // Built from the same list as the enum and the names, so an item's number is its index here.
  static constexpr ItemLook kLooks[] = {
#define ITEM(name, rarity, startRank, text, picture) \
  {rarity, startRank, Localization0::text, picture},
#include "progression/rewards/Items.inc"
#undef ITEM
  };
  const auto number = static_cast<size_t>(item);
  // A negative number turns into a huge size_t, so this one comparison covers both ends.
  return number < std::size(kLooks) ? kLooks[number] : ItemLook{};
}

void ReadJson(const Json& json, Item& item, FieldContext&) {
  const Item read{json.get<std::int32_t>()};
  // Checked before the assignment, so a bad number throws and leaves the caller's item as it was.
  if (NameOf(read).empty()) throw DataError(Text("there is no item ", json.dump()));
  item = read;
}

}  // namespace game
