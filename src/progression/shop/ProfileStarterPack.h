#pragma once

#include "core/persistence/BaseProfileDataType.h"

namespace game {

// How far a starter pack has been offered.
class ProfileStarterPack {
 public:
  explicit ProfileStarterPack(int id)
      : CountDisplay(Key("countTimesDisplayProfile", id), 0),
        isShowed(Key("isShowedProfile", id), false),
        isBuy(Key("isBuyProfile", id), false) {}

  IntProfileData CountDisplay;
  BoolProfileData isShowed;  // it has had its turn
  BoolProfileData isBuy;

 private:
  static std::string Key(std::string_view field, int id) {
    return Text("com.zandor.quillet.Sale.ProfileStarterPack.", field, id);
  }
};

}  // namespace game
