#pragma once

#include <boost/describe/class.hpp>
#include <functional>

#include "enemies/waves/WaveZone.h"
#include "engine/camera/NumericBoundaries.h"
#include "engine/data/Binding.h"

namespace engine {
class CameraZone;
}

namespace game::SpawnEnemy {

// Waves that start when the player walks in, and hold the view until they are beaten. The level
// names the zone among its EnemyManager's `Spawns`.
class AutoSpawnEnemies : public WaveZone {
 public:
  Ref<engine::CameraZone> basetrigger;  // on an object of its own, which is switched off in the end
  engine::ViewSides view;               // that are held; without a left one, where it is by then
  Bindings eventCompleted;              // takes the place of all that follows
  Bindings eventCompleted2;
  std::function<void()> OnStarted;
  std::function<void()> OnCompleted;  // takes the place of opening the level again

  void OnInit();
  void OnStart(float LeftBoundary);

  BOOST_DESCRIBE_CLASS(AutoSpawnEnemies, (WaveZone), (basetrigger, eventCompleted, eventCompleted2),
                       (), ())

 private:
  void Enter();
  void Complete() override;

  engine::ViewHold hold_;
};

}  // namespace game::SpawnEnemy
