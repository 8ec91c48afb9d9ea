#pragma once

#include <boost/describe/class.hpp>
#include <cstdint>
#include <optional>
#include <string>
#include <vector>

namespace game {

struct ItemGunData {
  std::string Name;
  std::int32_t ID = 0;
  std::int32_t Type = 0;  // 0: a main gun, 1: a special one
};
BOOST_DESCRIBE_STRUCT(ItemGunData, (), (Name, ID, Type))

struct ItemBoosterData {
  std::int32_t ID = 0;
  std::int32_t Value = 0;
  std::string Desc;
};
BOOST_DESCRIBE_STRUCT(ItemBoosterData, (), (ID, Value, Desc))

struct CharacterPackData {
  std::string Name;
  std::int32_t ID = 0;
};
BOOST_DESCRIBE_STRUCT(CharacterPackData, (), (Name, ID))

// Describes a starter pack. Only its weight acts: what is granted stands in the table of packs.
struct PackInforData {
  std::string Name;
  std::optional<ItemGunData> Gun, Gun2;
  std::vector<std::int32_t> Coin;
  std::vector<ItemBoosterData> Booster;
  std::optional<CharacterPackData> Character;
  std::int32_t Weight = 500;  // in the draw of the pack on offer
};
BOOST_DESCRIBE_STRUCT(PackInforData, (), (Name, Gun, Gun2, Coin, Booster, Character, Weight))

}  // namespace game
