#pragma once

#include <boost/describe.hpp>
#include <vector>

#include "core/Game.h"

namespace game {

struct InforTrapLaser {
  float x = 0, y = 0;
  float distance = 0;  // between its emitters
  float angle = 0;     // degrees
  bool isrotate = false;
  bool isCreated = false;
};
BOOST_DESCRIBE_STRUCT(InforTrapLaser, (), (x, y, distance, angle, isrotate, isCreated))

// Laser gates that a table places, besides those of the scene.
struct DataTrapLaser {
  bool isReaded = false;
  std::vector<game::InforTrapLaser> InforTrapLaser;
};
BOOST_DESCRIBE_STRUCT(DataTrapLaser, (), (isReaded, InforTrapLaser))

}  // namespace game
