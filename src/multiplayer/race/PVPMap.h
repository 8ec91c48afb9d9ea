#pragma once

#include <boost/describe/class.hpp>
#include <vector>

#include "bosses/EBoss.h"
#include "core/Game.h"
#include "engine/Event.h"
#include "engine/Layers.h"
#include "engine/SceneObject.h"
#include "engine/data/Binding.h"

namespace game {

class AutoSpawnPvp;

// One stage of a race: waves, and then a boss if it names one.
class PVPMap : public Component {
 public:
  std::vector<Ref<AutoSpawnPvp>> autoSpawnEnemy;  // else those below it
  LayerMask maskGround;
  Ref<SceneObject> tfEffectAir;  // where the plane's wind shows; may be absent
  EBoss boss = EBoss::Big_Meat;  // who has no row in `BossKinds`: none comes
  Ref<SceneObject> tfCreateBoss;
  Event<> OnNextTurn;
  Bindings OnCompleteMap;  // the last wave is cleared

  bool isInit = false;
  size_t idTurn = 0;

  void Init(size_t idTurn);
  void OnUpdate(float deltaTime);
  void RunTurn();
  void NextTurn();

  // Rows of bombs over the whole map, for a wave to begin with.
  void CreateBomb(int totalBomb) { StartRoutine(DropBombs(totalBomb)); }  // in each row
  void SetTimeNextTurnBomb(float time) { waitNextTurnBomb = time; }
  void SetTotalTurnBomb(int num) { totalTurnBomb = num; }

  void WhenDestroyed() override;

  BOOST_DESCRIBE_CLASS(PVPMap, (),
                       (autoSpawnEnemy, maskGround, tfEffectAir, boss, tfCreateBoss, OnCompleteMap,
                        CreateBomb, SetTimeNextTurnBomb, SetTotalTurnBomb),
                       (), (waitNextTurnBomb, totalTurnBomb))

 private:
  void CreateBoss() const;
  Routine DropBombs(int totalBomb);
  void DropBomb(float x, float damage) const;

  float waitNextTurnBomb = 0;  // s
  int totalTurnBomb = 0;       // rows
};

}  // namespace game
