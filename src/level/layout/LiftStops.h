#pragma once

#include <boost/describe.hpp>
#include <vector>

#include "core/Game.h"
#include "core/data/LevelData.h"
#include "enemies/waves/AutoSpawnAuto.h"
#include "engine/Component.h"
#include "engine/Math.h"
#include "level/layout/Carrier.h"
#include "level/layout/WaveLines.h"

namespace game {

class Map4_3;
class Map4_5;
class ThangMayMap4;

// Sets the lift script on its object up from a list of stops: a `Map4_3` halts at each, a `Map4_5`
// passes them on its way to `to`. The places of the waves count from the middle of the platform.
class LiftStops : public Component, public Carrier {
 public:
  struct Stop {
    float y = 0;  // from where the lift starts
    WaveLines waves;
    BOOST_DESCRIBE_CLASS(Stop, (), (y, waves), (), ())
  };

  std::vector<Stop> stops;
  Vec2 to;                  // from where the lift starts
  int level = kAsTheLevel;  // of enemies who name none

  Way WayOfRide() const override;

  void AtCreation() override;

  BOOST_DESCRIBE_CLASS(LiftStops, (), (stops, to, level), (), ())

 private:
  SpawnEnemy::AutoSpawnAuto& AddStop(const Stop& stop);
  void SetUp(Map4_3& shaft);
  void SetUp(Map4_5& ferry);

  Ref<ThangMayMap4> platform_;
};

}  // namespace game
