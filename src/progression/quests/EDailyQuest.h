#pragma once

#include <boost/describe/enum.hpp>
#include <cstdint>

namespace game {

// What a daily quest or an achievement counts. Of some kinds there are only achievements.
enum class EDailyQuest : std::int32_t {
  ENEMY,
  BOOSTER,
  BOSS,
  LEVEL,
  WEAPON_SHOP,
  COMBO,
  TRANSFER,
  RESCUE,
  EARN_MONEY,
  EARN_STAR,
  BOSS_MODE,
  CHARACTER_SHOP,
  CAMPAIGN,
  PVP_FINISH,
  LUCKY_SPIN,
  LUCKY_GACHA,
  PVP_WIN,
  BOSS_MODE_FINISH,
  BOSS_MODE_WIN,
};
BOOST_DESCRIBE_ENUM(EDailyQuest, ENEMY, BOOSTER, BOSS, LEVEL, WEAPON_SHOP, COMBO, TRANSFER, RESCUE,
                    EARN_MONEY, EARN_STAR, BOSS_MODE, CHARACTER_SHOP, CAMPAIGN, PVP_FINISH,
                    LUCKY_SPIN, LUCKY_GACHA, PVP_WIN, BOSS_MODE_FINISH, BOSS_MODE_WIN)

}  // namespace game
