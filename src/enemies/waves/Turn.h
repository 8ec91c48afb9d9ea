#pragma once

#include <boost/describe/class.hpp>
#include <functional>
#include <vector>

#include "enemies/waves/Enemy.h"
#include "engine/Math.h"

namespace game {
class BaseEnemy;
}

namespace game::SpawnEnemy {

// One wave of a zone. It is over when its enemies are dead, or none of them has been in view for
// a while.
class Turn : public Component {
 public:
  std::vector<Ref<Enemy>> enemies;  // in the order in which they come; else those below it
  float Time_Delay = 0;             // s before it starts
  float Time_To_Next_Turn = 10;     // s that it lasts, if it is told not to wait for its enemies
  bool ignoreTimeToNext = true;

  std::function<void()> OnClear;
  bool isInit = false;  // it runs
  int TotalEnemy = 0;   // still to be killed

  void OnShow();
  void OnUpdate(float deltaTime);

  void AtCreation() override;

  BOOST_DESCRIBE_CLASS(Turn, (), (enemies, Time_Delay, Time_To_Next_Turn), (), ())

 private:
  Routine CreateEnemies();
  void Create(const Enemy& marker, Vec2 travel);  // of the marker, units/s
  void CountOut();
  void Clear();

  float time_countdown = 0;
  size_t countEnemyBorn = 0;
  std::vector<Ref<BaseEnemy>> own_;  // until they die or leave
};

}  // namespace game::SpawnEnemy
