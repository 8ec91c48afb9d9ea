#pragma once

#include <boost/describe/class.hpp>
#include <boost/describe/enum.hpp>

#include "core/Game.h"
#include "core/data/LevelData.h"
#include "enemies/ETypeEnemy.h"
#include "engine/Component.h"

namespace game {

BOOST_DESCRIBE_ENUM(ETypeEnemy, SNIPER, TANKER, GRENADES, FIRE, ROCKET, PISTOL, MINI_GUN, KNIFE,
                    ENEMY_SUNG_COI, ENEMY_DRONE, BUG_BOMB, ROCKET_MOUSE, THUYEN_1, THUYEN_2,
                    NHEN_NHAY, SAU, MINI_SPIDER, ENEMY_FLYMAN, ENEMY_RIU, MINI_GUN_2, TANK_1,
                    TANK_2, TANK_3, ENEMY_TRACK, ENEMY_BESUNG, ENEMY_BESUNG_2, ZOMBIE_KNIFE,
                    ZOMBIE_ROBOT, HELICOPTER, AIRPLANE_BOMB, BEE, UAV, SPACE_SHIP, MINI_SHIP,
                    ENEMY_330, ENEMY_350, ROCKET_JETPACK)

namespace SpawnEnemy {

// Marks where an enemy of a wave appears.
class Enemy : public Component {
 public:
  ETypeEnemy Type = ETypeEnemy::TANKER;
  int Level = kAsTheLevel;
  float TimeDelay = 0;       // s after the one before
  bool isParachute = false;  // comes down from the top of the level
  bool isMove = true;
  bool DropCoin = false;  // its zone decides
  int ValueCoin = 0;

  BOOST_DESCRIBE_CLASS(Enemy, (), (Type, Level, TimeDelay, isParachute, isMove), (), ())
};

}  // namespace SpawnEnemy
}  // namespace game
