#pragma once

#include <boost/describe/class.hpp>
#include <cstdint>
#include <string>
#include <vector>

#include "progression/rewards/Item.h"
#include "rtl_text/Localization0.h"

namespace game {

// One gun. Lists hold an entry for each upgrade level. A price is an item's number, a comma and an
// amount: "1,500".
struct WeaponDataLoader {
  std::string Name;
  Localization0 IdName{};
  std::vector<float> DAMAGED;
  std::vector<float> FIRE_RATE;  // the bullet's speed, whatever the name says
  std::vector<float> CAPACITY;
  std::vector<float> TIME_RELOAD;  // s between two shots
  std::vector<float> CRITICAL;     // chance
  std::vector<std::string> CoinUpgrade;
  std::vector<std::int32_t> CampaignUpgrade;
  std::vector<std::string> PassiveDesc;
  std::int32_t BulletPrice = 0;
  std::int32_t MSPrice = 0;  // gems
  bool Vip = false;
  std::int32_t RankBase = 0;
  std::vector<std::int32_t> CostRankUp;
  Item CurrencyRankUp{};
  Item CurrencyUnlock{};
};
BOOST_DESCRIBE_STRUCT(WeaponDataLoader, (),
                      (Name, IdName, DAMAGED, FIRE_RATE, CAPACITY, TIME_RELOAD, CRITICAL,
                       CoinUpgrade, CampaignUpgrade, PassiveDesc, BulletPrice, MSPrice, Vip,
                       RankBase, CostRankUp, CurrencyRankUp, CurrencyUnlock))

}  // namespace game
