#pragma once

#include <boost/describe/class.hpp>

#include "weapons/projectiles/Bullet.h"

namespace game {

class LaserBoss1_3;

// A drone that flies up to a point, shines its beam down from there and bursts.
class MiniLaserBoss1_3 final : public Bullet {
 public:
  Ref<LaserBoss1_3> laser;  // to be set up by who sends the drone

  void InitObjec(Vec2 direction, Vec2 targetMove, float speedMove);
  void OnUpdate(float deltaTime) override;
  void hideAction();

  BOOST_DESCRIBE_CLASS(MiniLaserBoss1_3, (Bullet), (laser), (), ())

 private:
  void FlyUp(float deltaTime);

  Vec2 targetMove_;
  bool isMoveDone_ = false;
  float time_ = 0;  // s of its flight
};

}  // namespace game
