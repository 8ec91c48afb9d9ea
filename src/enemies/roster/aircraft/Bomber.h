#pragma once

#include <boost/describe/class.hpp>
#include <string>

#include "enemies/BaseEnemy.h"

namespace engine {
class Skeleton;
}

namespace game {

// Once it is seen, it crosses the top of the view and lays a row of bombs. Nothing can hurt it, yet
// it counts as a kill when it is gone.
class Bomber final : public BaseEnemy {
 public:
  Ref<Skeleton> skeletonAnimation;
  std::string runAnim;

  void Init(int level);
  void Init(std::shared_ptr<EnemyDataInfo> record) override { Init(record->level); }
  void UpdateObject() override;
  void OnUpdate(float) override { UpdateObject(); }
  void WhenSwitchedOff() override;

  BOOST_DESCRIBE_CLASS(Bomber, (BaseEnemy), (skeletonAnimation, runAnim), (), ())

 private:
  void StartRun();

  Enemy row_;
  float nextTargetX_ = 0;  // where the next bomb falls
  int bombsLeft_ = 0;
};

}  // namespace game
