#pragma once

#include <boost/describe/class.hpp>

#include "enemies/waves/WaveZone.h"
#include "engine/data/Binding.h"

namespace game::SpawnEnemy {

// Waves that a script of the level starts and steps, as on a lift.
class AutoSpawnAuto : public WaveZone {
 public:
  Bindings OnStarted;
  Bindings OnCompleted;

  void OnInit();

  BOOST_DESCRIBE_CLASS(AutoSpawnAuto, (WaveZone), (OnStarted, OnCompleted, OnInit), (), ())

 private:
  void Complete() override;
};

}  // namespace game::SpawnEnemy
