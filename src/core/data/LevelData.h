#pragma once

#include <boost/describe/class.hpp>
#include <cstdint>
#include <vector>

namespace game {

struct GiftWeapon {
  std::int32_t ID1 = 0;
  std::int32_t ID2 = 0;
  std::int32_t Level = 0;
};
BOOST_DESCRIBE_STRUCT(GiftWeapon, (), (ID1, ID2, Level))

constexpr std::int32_t kAsTheLevel = -1;  // for who names no level of his own

// One enemy to spawn.
struct EnemyDataInfo {
  std::int32_t type = 0;  // the enemy's kind
  bool created = false;   // set while the level runs
  bool ismove = false;
  std::int32_t level = kAsTheLevel;  // row of his table
  float pos_x = 0;
  float pos_y = 0;
  bool gift = false;
  std::int32_t gift_value = 0;
  GiftWeapon giftWeapon;
  bool DropCoin = false;
  std::int32_t ValueCoin = 0;
};
BOOST_DESCRIBE_STRUCT(EnemyDataInfo, (),
                      (type, created, ismove, level, pos_x, pos_y, gift, gift_value, giftWeapon,
                       DropCoin, ValueCoin))

struct EnemyData {
  std::vector<EnemyDataInfo> enemyDataInfo;
};
BOOST_DESCRIBE_STRUCT(EnemyData, (), (enemyDataInfo))

// A zone of the level, which ends at a checkpoint.
struct Points {
  float checkpoint_pos_x = 0;
  float checkpoint_pos_y = 0;
  bool isUnlocked = false;      // its enemies may appear
  bool isGo = false;            // it is done; set while the level runs
  std::int32_t totalEnemy = 0;  // enemies left; counted when the level is read
  EnemyData enemyData;
};
BOOST_DESCRIBE_STRUCT(Points, (),
                      (checkpoint_pos_x, checkpoint_pos_y, isUnlocked, isGo, totalEnemy, enemyData))

inline namespace MyDataLoader {

// The enemies of a level, zone by zone.
struct LevelData {
  bool isReaded = false;   // without it the level counts as having no description
  std::int32_t level = 0;  // how strong all is that stands in it: a row of every table
  std::vector<Points> points;
};
BOOST_DESCRIBE_STRUCT(LevelData, (), (isReaded, level, points))

}  // namespace MyDataLoader
}  // namespace game
