#pragma once

#include <boost/describe/class.hpp>
#include <string>
#include <vector>

#include "progression/rewards/Item.h"
#include "rtl_text/Localization0.h"

namespace game {

struct VipReward {
  std::int32_t ReducedTimeSpin = 0;  // min less to wait for a free spin
  std::int32_t MedkitMax = 0;        // in one fight
  std::int32_t GemBonusBossInCampaign = 0;
  float ReducedPriceTicketSpin = 0;  // fraction
  std::int32_t AddReviveWithGem = 0;
  std::int32_t GemBonusAchievement = 0;
  std::vector<Item> items;
  std::vector<std::int32_t> amounts;
  bool isX2RewarDailyGift = false;
  bool isX2RewardDailyQuest = false;
  bool isX2Achievement = false;
  bool isX2RewardBossMode = false;

  int GetAmountOfItem(Item item) const {  // -1: it is not among them
    for (size_t i = 0; i < items.size() && i < amounts.size(); ++i)
      if (items[i] == item) return amounts[i];
    return -1;
  }
};
BOOST_DESCRIBE_STRUCT(VipReward, (),
                      (ReducedTimeSpin, MedkitMax, GemBonusBossInCampaign, ReducedPriceTicketSpin,
                       AddReviveWithGem, GemBonusAchievement, items, amounts, isX2RewarDailyGift,
                       isX2RewardDailyQuest, isX2Achievement, isX2RewardBossMode))

struct VipLevel {
  std::int32_t point = 0;  // all the points that it takes
  VipReward nowReward;     // once
  VipReward dailyReward;   // while the player has this level
  std::vector<Localization0> idDes;
  std::vector<std::vector<std::string>> valueDes;  // fill the gaps of each text
};
BOOST_DESCRIBE_STRUCT(VipLevel, (), (point, nowReward, dailyReward, idDes, valueDes))

struct VipData {
  std::vector<VipLevel> Levels;
};
BOOST_DESCRIBE_STRUCT(VipData, (), (Levels))

}  // namespace game
