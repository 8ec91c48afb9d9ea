#pragma once

#include "enemies/waves/WaveZone.h"
#include "engine/Event.h"
#include "engine/data/Binding.h"

namespace game {

// One wave of a race: the turns on its object, one after the other.
class AutoSpawnPvp : public SpawnEnemy::WaveZone {
 public:
  Bindings OnStarted;
  Event<> OnCompleted;

  void OnInit();

  BOOST_DESCRIBE_CLASS(AutoSpawnPvp, (WaveZone), (OnStarted), (), ())

 private:
  void Complete() override;
};

}  // namespace game
