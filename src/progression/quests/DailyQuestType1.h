#pragma once

#include <string>
#include <vector>

#include "progression/quests/EDailyQuest.h"
#include "progression/quests/MissionDailyQuest.h"
#include "rtl_text/Localization0.h"

namespace game {

// Where the button of a quest leads.
enum class EIDPopup : std::int32_t {
  CAMPAIGN,
  BOSSMODE,
  ENDLESS,
  INAPP_GEM,
  INAPP_GOLD,
  LUCKY_SPIN,
  ONLINE_REWARD,
  SHOP_WEAPON,
  SHOP_CHARACTER,
  LUCKY_GACHA,
  PvP,
};
BOOST_DESCRIBE_ENUM(EIDPopup, CAMPAIGN, BOSSMODE, ENDLESS, INAPP_GEM, INAPP_GOLD, LUCKY_SPIN,
                    ONLINE_REWARD, SHOP_WEAPON, SHOP_CHARACTER, LUCKY_GACHA, PvP)

// A quest that a day may bring.
struct DailyQuestType1 {
  EDailyQuest Type{};
  Localization0 IdDesc{};
  std::vector<std::string> ValueDesc;  // fills the text's gaps
  std::int32_t Gold = 0;               // when there is none, it pays gems
  std::int32_t Gem = 0;
  EIDPopup IDPopup{};
  MissionDailyQuest Mission;
};
BOOST_DESCRIBE_STRUCT(DailyQuestType1, (), (Type, IdDesc, ValueDesc, Gold, Gem, IDPopup, Mission))

}  // namespace game
