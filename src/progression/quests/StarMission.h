#pragma once

#include <array>
#include <boost/describe/class.hpp>
#include <boost/describe/enum.hpp>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "core/persistence/BaseProfileDataType.h"
#include "rtl_text/Localization0.h"

namespace game {

enum class EStarGame : std::int32_t {
  CLEAR = 0,
  COMBO = 1,
  TIME = 2,
  HP_MAIN = 3,
  REVIVE = 5,
  LAST_KILL_BOSS_BY = 6,
  KILL_ENEMY_BY = 7,
  KILL_ENEMY_TRUCK = 9,
  DONT_USE_WEAPON = 10,
  USE_SKILL_BY = 11,
  DONT_USE_SKILL = 14,
  DONT_STOP_JETPACK = 15,
  DESTROY_CH_47 = 16,
  KILL_ENEMY_WITH_GUN = 17,
  REACH_COMBO_WITH_GUN = 18,
};
BOOST_DESCRIBE_ENUM(EStarGame, CLEAR, COMBO, TIME, HP_MAIN, REVIVE, LAST_KILL_BOSS_BY,
                    KILL_ENEMY_BY, KILL_ENEMY_TRUCK, DONT_USE_WEAPON, USE_SKILL_BY, DONT_USE_SKILL,
                    DONT_STOP_JETPACK, DESTROY_CH_47, KILL_ENEMY_WITH_GUN, REACH_COMBO_WITH_GUN)

// One of the three stars of a campaign level, and whether the player has it.
struct MissionData {
  Localization0 idDesc{};
  std::vector<std::string> valueDesc;  // fills the text's gaps
  EStarGame type{};
  // A threshold, '|', an index, and for guns '|' and their family: 0 main, 1 special.
  std::string require;
  std::int32_t gold = 0;
  std::int32_t Exp = 0;
  std::int32_t MS = 0;  // gems

  bool IsCompleted() const { return *completed; }
  void SetCompleted(bool isCompleted) { completed->setValue(isCompleted); }

  std::shared_ptr<BoolProfileData> completed;  // saved
};
BOOST_DESCRIBE_STRUCT(MissionData, (), (idDesc, valueDesc, type, require, gold, Exp, MS))

struct MissionDataLevel {
  std::int32_t idBoss = -1;    // an EBoss, or -1
  std::int32_t Coin_Earn = 0;  // gold that may drop in the level
  std::array<MissionData, 3> missionData;

  // Finds out what the player has, and what he will be paid. The difficulty is "" for the normal
  // one, "hard" or "super_hard".
  void InitData(int level, std::string_view difficulty);
};
BOOST_DESCRIBE_STRUCT(MissionDataLevel, (), (idBoss, Coin_Earn, missionData))

struct MissionDataRoot {
  MissionDataLevel missionDataLevel;
};
BOOST_DESCRIBE_STRUCT(MissionDataRoot, (), (missionDataLevel))

}  // namespace game
