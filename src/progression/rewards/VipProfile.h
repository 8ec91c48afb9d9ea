#pragma once

#include <array>

#include "core/persistence/RangedProfileData.h"

namespace game {

struct VipLevel;

enum E_Vip { Vip0 = -1, Vip1, Vip2, Vip3, Vip4, Vip5, Vip6, Vip7, Vip8 };  // levels; Vip0: none
enum class E_VipGiftStyle { Rewards, Benefits };  // a level's one gift, or its daily items

// The player's way up the ladder of VIP levels, which begins at 0.
class VipProfile {
 public:
  VipProfile();

  int Point() const { return point_; }
  void SetPoint(int point);
  void GetVipLevel();  // finds it anew; a new one shortens the wait for the free spin
  int level() const { return level_; }  // -1: none
  const VipLevel* Current() const;      // absent without a level
  static int LevelAt(int point);        // -1: none

  // Whether the gift of a level is still to be claimed, whether or not the level is reached.
  bool HasGift(int level) const { return hasGift_.at(level); }
  void ReceivedGift(int level) { hasGift_.at(level).setValue(false); }
  bool CanClaim(int level) const { return level <= level_ && HasGift(level); }
  bool HasAnyGift() const;  // that he can claim
  void ReceiveGift(E_VipGiftStyle style, int level);

 private:
  RangedProfileData point_{"korrin.inapp.ms.total", 0, 0};
  std::array<BoolProfileData, 9> hasGift_;
  int level_ = Vip1;
};

}  // namespace game
