#pragma once

#include <boost/describe.hpp>
#include <vector>

#include "core/Game.h"
#include "enemies/waves/AutoSpawnAuto.h"
#include "engine/Component.h"
#include "engine/Routine.h"
#include "engine/draw/SpriteRenderer.h"
#include "engine/physics/Collider.h"

namespace game {

class ThangMayMap4;

// A level on a lift that goes down a shaft: waves at every stop, and bombs from above.
class Map4_3 : public Component {
 public:
  std::vector<Ref<SpawnEnemy::AutoSpawnAuto>> autoSpawns;  // each stands at its stop
  std::vector<Ref<SpriteRenderer>> thanhChan;              // the bar below each stop but the last
  std::vector<Ref<Collider>> colThanhChan;
  Ref<ThangMayMap4> thangMay;
  float startTime = 2;       // s
  float timeReloadBomb = 3;  // s
  float damageBomb = 100;
  bool isVerticalDown = true;
  size_t stepId = 0;  // the next stop

  void GoStep();  // the scene calls it when a stop is cleared,
  void EndMap();  // and this after the last
  void RunThangMay();

  void AtStart() override;
  void EachFrame() override;
  void WhenSwitchedOff() override;

  BOOST_DESCRIBE_CLASS(Map4_3, (),
                       (autoSpawns, thanhChan, colThanhChan, thangMay, startTime, timeReloadBomb,
                        damageBomb, isVerticalDown, GoStep, EndMap, RunThangMay),
                       (), ())

 private:
  Routine Begin();
  void Arrive();
  void DropBombs();
  void LeaveWhenClear();
  void Warn();

  bool isInit = false;
  bool checkEnd = false;
  float _timeWarning = 0;  // s until the bar gives way
  float _coolDownBomb = 0;
};

}  // namespace game
