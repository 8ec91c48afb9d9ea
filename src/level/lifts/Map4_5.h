#pragma once

#include <boost/describe.hpp>
#include <vector>

#include "core/Game.h"
#include "enemies/waves/AutoSpawnAuto.h"
#include "engine/Component.h"
#include "engine/Routine.h"
#include "engine/SceneObject.h"
#include "engine/camera/NumericBoundaries.h"

namespace game {

class ThangMayMap4;
class TrapJetpack;

// A ride past waves of enemies, with the view held on the lift. While it stands, a wall gives
// chase.
class Map4_5 : public Component {
 public:
  Ref<ThangMayMap4> thangMay;
  Ref<SceneObject> tfTargetThangMay;
  Ref<SceneObject> tfBanhXe;  // its wheel
  Ref<TrapJetpack> trap;      // may be absent
  std::vector<Ref<SpawnEnemy::AutoSpawnAuto>> autoSpawns;
  float distanceToRunSpawn = 5;  // units of height

  void RunThangMay();  // the scene calls it; there is one ride

  void AtStart() override { StartRoutine(Begin()); }
  void EachFrame() override;

  BOOST_DESCRIBE_CLASS(Map4_5, (),
                       (thangMay, tfTargetThangMay, tfBanhXe, trap, autoSpawns, distanceToRunSpawn,
                        RunThangMay),
                       (), ())

 private:
  Routine Begin();
  void Ride();
  void Arrive();
  void RunWaves();

  bool isInit = false;
  bool hasLeft_ = false;
  size_t _idSpawn = 0;
  float veloL = 0, veloR = 0;
  ViewHold hold_;
};

}  // namespace game
