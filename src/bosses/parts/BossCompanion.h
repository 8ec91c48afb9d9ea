#pragma once

#include <boost/describe/class.hpp>

#include "bosses/BaseBoss.h"
#include "engine/skeleton/Skeleton.h"

namespace game {

// A small helper that comes with a boss and cannot be hurt. The boss starts, steps and ends it.
class BossCompanion : public BaseBoss {
 public:
  Ref<Skeleton> skeletonAnimation;
  Ref<SceneObject> bigBossTransform;

  // Reads its own row, and leaves the boss's object, so as to move by itself.
  void Init() override;
  void Burst();

  BOOST_DESCRIBE_CLASS(BossCompanion, (BaseBoss), (skeletonAnimation, bigBossTransform), (), ())
};

}  // namespace game
