#include "progression/rewards/Item.h"

#include "engine/data/Fields.h"

namespace game {

void ReadJson(const Json& json, Item& item, FieldContext&) {
  const Item read{json.get<std::int32_t>()};
  if (NameOf(read).empty()) throw DataError(Text("there is no item ", json.dump()));
  item = read;
}

}  // namespace game
