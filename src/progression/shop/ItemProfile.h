#pragma once

#include "core/persistence/BaseProfileDataType.h"

namespace game {

// What a slot of the item shop sells.
struct ItemInfo {
  int id = -1;  // a row of the slot's kind of goods
  int price = 0;
  bool buy = false;  // it is sold
};

class ItemProfile {
 public:
  // The number is that of the slot among those of its kind, or empty.
  ItemProfile(std::string_view kind, std::string_view number)
      : id_(Key(kind, ".id", number), ItemInfo().id),
        price_(Key(kind, ".price", number), ItemInfo().price),
        buy_(Key(kind, ".buy", number), ItemInfo().buy) {}

  operator ItemInfo() const { return {id_, price_, buy_}; }
  void setValue(const ItemInfo& info) {
    id_.setValue(info.id);
    price_.setValue(info.price);
    buy_.setValue(info.buy);
  }

 private:
  static std::string Key(std::string_view kind, std::string_view field, std::string_view number) {
    return Text("com.zandor.quillet.shopitem.", kind, field, number);
  }
  IntProfileData id_;
  IntProfileData price_;
  BoolProfileData buy_;
};

}  // namespace game
