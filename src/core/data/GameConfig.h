#pragma once

#include <cstdint>
#include <string>

namespace game {

// Limits and defaults that the whole game relies on.
struct GameConfig {
  static constexpr int START_LEVEL_SPECIAL =
      1000;  // the special campaign's level numbers start here
  static constexpr int CAMPAIGN_MAP_MAX = 5;
  static constexpr int CAMPAIGN_LEVEL_MAX = 60;
  static constexpr int CAMPAIGN_LEVEL_MAX_INMAP = 12;
  static constexpr int CAMPAIGN_SPECIAL_LEVEL_MAX = 0;
  static constexpr int BOSSMODE_LEVEL_MAX = 16;
  static constexpr int ENEMY_LEVEL_MAX = 14;
  static constexpr float BULLET_ENEMY_LENGHT_MAX = 10;

  // Upgrade levels: how many there are, and the highest one counted from 0.
  static constexpr int WEAPON_LEVEL_MAX = 30;
  static constexpr int WEAPON_LEVEL_MAX_2 = 29;
  static constexpr int WEAPON_LEVEL_RANKUP = 10;
  static constexpr int WEAPON_LEVEL_RANKUP_2 = 9;
  static constexpr int KORRIN_LEVEL_MAX = 30;
  static constexpr int KORRIN_LEVEL_MAX_2 = 29;
  static constexpr int KORRIN_LEVEL_RANKUP = 10;
  static constexpr int KORRIN_LEVEL_RANKUP_2 = 9;

  static constexpr int MAX_GUN_DEFAULT = 6;  // main guns
  static constexpr int MAX_GUN_SPECIAL = 6;
  static constexpr int TIME_CLEAR_ITEM_GUN = 10;     // s until a dropped gun disappears
  static constexpr float PERCENT_DROP_GUN = 0.03f;   // chance
  static constexpr int TIME_RESET_SHOPITEM = 14400;  // s
  static constexpr int DEFAULT_SPIN_WAITTIME = 60;   // s
  static constexpr int DEFAULT_TICKET_BOSSMODE = 3;
  static constexpr double DEFAULT_BONUS_VIDEO = 0;

  // What holds while the remote configuration says nothing else.
  static constexpr std::int64_t DEFAULT_SERVER_SALE_TODAY = 0;
  static constexpr std::int64_t DEFAULT_MULTIPLAYER_RUNNING = 0;     // 1: closed
  static constexpr std::int64_t DEFAULT_MULTIPLAYER_FAKEPLAYER = 1;  // 1: on
  static constexpr std::int64_t DEFAULT_TIME_SHOW_INTER = 90;  // s between full-screen adverts
  static constexpr double DEFAULT_RATE_SHOW_INTERS = 1;
  static constexpr std::int64_t DEFAULT_GEM_RANKUP = 100;
  static constexpr double SCALE_PRICE_UPGRADE = 1;
  static constexpr std::int64_t STARTERPACK_TEST = 1;
  static constexpr double DROP_GOLD_MISSION = 0.5;

  // The game's pages in the stores, from "settings/store.json".
  static std::string URL_RATE_ANDROID();
  static std::string URL_RATE_STORE1();
  static std::string URL_UPDATE_STORE1() { return URL_RATE_STORE1(); }
  static std::string URL_RATE_STORE2();
  static std::string URL_UPDATE_STORE2();
  static std::string URL_RATE_IOS();

  // The store that this build is sold in. 0: the general one; 1, 2: Persian ones.
  static constexpr int GetCurrentMarket() { return 2; }
  static std::string GetRateURL() { return URL_RATE_STORE2(); }
  static std::string GetUpdateURL() { return URL_UPDATE_STORE2(); }
  static bool IsInstalledFromStore1();
  static bool IsInstalledFromStore2();
  static void OpenRateURL();
  static void OpenUpdateURL();
};

}  // namespace game
