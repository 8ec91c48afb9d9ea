#pragma once

#include <array>

#include "progression/rewards/VipProfile.h"
#include "progression/shop/ShopItemProfile.h"

namespace game {

// What the shop remembers.
class InAppProfile {
 public:
  InAppProfile();

  BoolProfileData FirstTime{"korrin.first.time", true};

  bool GetBuyPack(int pack) const { return buySalePacks_.at(pack); }
  void SetBuyPack(int pack, bool isBought) { buySalePacks_.at(pack).setValue(isBought); }
  bool HasPackSale() const;
  int DiscountTotalTime() const { return discountTotalTime_; }

 private:
  static constexpr int kGroups = 3;
  static constexpr int kPacksPerGroup = 5;

  void InitDiscountTime();  // every three days the sale packs change
  void ResetSalePack();
  int DrawSalePack(int group) const;  // -1: the player has them all

  std::array<BoolProfileData, kGroups * kPacksPerGroup> buySalePacks_;
  std::array<IntProfileData, kGroups> salePacks_;
  IntProfileData discountTotalTime_{"korrin.discount.total.time", 0};  // minutes: the next draw

 public:
  VipProfile vipProfile;
  ShopItemProfile shopItemProfile;
};

}  // namespace game
