#pragma once

#include <boost/describe/class.hpp>
#include <cstdint>
#include <string>
#include <vector>

namespace game {
inline namespace MyDataLoader {

// What an enemy of one level can do. Each enemy keeps its own copy.
struct Enemy {
  std::int32_t Level = 0;
  float HP = 0;
  float Damage = 0;
  float Speed = 0;
  float Speed_Bullet = 0;
  float Time_Reload_Attack = 0;  // s
  float Vision_Min = 0;
  float Vision_Max = 0;
  float Radius_Damage = 0;
  float Distance_Shoot = 0;
  std::int32_t Number_Bomb = 0;
  float Distance_Bomb = 0;
  bool Gift = false;
  std::int32_t Gift_Value = 0;
  float DamageLv2 = 0;
  float Speed_BulletLv2 = 0;
  float Time_Reload_AttackLv2 = 0;  // s
  float CacheVision = 0;            // how far this one sees

  // Draws how far it sees.
  void Vision();
};
BOOST_DESCRIBE_STRUCT(Enemy, (),
                      (Level, HP, Damage, Speed, Speed_Bullet, Time_Reload_Attack, Vision_Min,
                       Vision_Max, Radius_Damage, Distance_Shoot, Number_Bomb, Distance_Bomb, Gift,
                       Gift_Value, DamageLv2, Speed_BulletLv2, Time_Reload_AttackLv2))

// One enemy kind, by enemy level.
struct EnemyCharactor {
  std::string name;
  std::vector<Enemy> enemy;
};
BOOST_DESCRIBE_STRUCT(EnemyCharactor, (), (name, enemy))

}  // namespace MyDataLoader
}  // namespace game
