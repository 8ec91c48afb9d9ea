#pragma once

#include <boost/describe/class.hpp>
#include <string>
#include <vector>

#include "core/Game.h"
#include "engine/Resources.h"

namespace game {

struct EVL {
  float hp = 0;
  float damage = 0;
  float speed = 0;
  float timeReload = 0;  // s
  float maxVision = 0;
};
BOOST_DESCRIBE_STRUCT(EVL, (), (hp, damage, speed, timeReload, maxVision))

// An enemy kind's strength by enemy level: "Charactor/Enemies/" and the name of its class.
struct DataEVL {
  std::vector<EVL> datas;

  static Asset<DataEVL> Load(World& world, const std::string& path);
};
BOOST_DESCRIBE_STRUCT(DataEVL, (), (datas))

}  // namespace game
