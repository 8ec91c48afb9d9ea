/*
 * Joins a soldier's saved state with texts that are fixed at construction. The saved members are
 * keyed by his name and GameInfor::VERSION.
 */
#pragma once

#include "core/data/GameInfor.h"
#include "core/persistence/BaseProfileDataType.h"

namespace game {

// Who a soldier is, and whether the player has him.
class InforCharactor {
 public:
  InforCharactor(std::string_view name, bool isUnLocked, std::string from, std::string weapon,
                 std::string howToUnlock)
      : Name(Text("korrin.data.charactor.name", name, GameInfor::VERSION), std::string(name)),
        IsUnLocked(Text("korrin.data.charactor.islocked", name, GameInfor::VERSION), isUnLocked),
        IsUnlockedMap(Text("korrin.data.charactor.islockedmap", name, GameInfor::VERSION), false),
        from(std::move(from)),
        weapon(std::move(weapon)),
        Description(IsUnLocked ? "UnLocked" : std::move(howToUnlock)) {}

  StringProfileData Name;
  BoolProfileData IsUnLocked;
  BoolProfileData IsUnlockedMap;
  const std::string from;
  const std::string weapon;
  // Chosen from the loaded IsUnLocked, so a saved unlock outweighs the default passed in; it must
  // stay declared behind that member. A later unlock does not change it in this object.
  const std::string Description;
};

}  // namespace game
