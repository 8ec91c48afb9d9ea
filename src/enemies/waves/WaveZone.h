#pragma once

#include <boost/describe/class.hpp>
#include <vector>

#include "enemies/waves/Turn.h"

namespace game::SpawnEnemy {

// A place of a level that throws its waves at the player, one after the other.
class WaveZone : public Component {
 public:
  std::vector<Ref<Turn>> turns;  // else those below it
  bool isInit = false;           // it has started
  size_t IDTurn = 0;

  void OnUpdate(float deltaTime);
  void SetLevelEnemy(int level);
  void OnSetCoinDrop();        // shares out some of the level's coins
  void OnResetTotalEnemies();  // adds its enemies to the level's

  void AtCreation() override;

  BOOST_DESCRIBE_CLASS(WaveZone, (), (turns), (), ())

 protected:
  virtual void Complete() = 0;  // after the last wave
  static bool IsTutorialLevel();
  void Prepare();
  void StartWaves() { StartRoutine(RunWaves()); }

 private:
  Routine RunWaves();
  void StartRunTurn();
  void NextWave();
};

}  // namespace game::SpawnEnemy
