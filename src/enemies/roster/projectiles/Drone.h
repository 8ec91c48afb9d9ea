#pragma once

#include <boost/describe/class.hpp>
#include <boost/describe/enum.hpp>
#include <functional>
#include <vector>

#include "enemies/IHealth.h"
#include "engine/motion/Curve.h"
#include "engine/skeleton/Skeleton.h"
#include "weapons/projectiles/Projectile.h"

namespace game {

// Flies a figure, then dives at where the player was, and bursts. So it does when it is shot.
class Drone : public Projectile, public IHealth {
 public:
  enum EState { Hit, Walk };  // its clips, by number
  BOOST_DESCRIBE_NESTED_ENUM(EState, Hit, Walk)

  Ref<Skeleton> skeletonAnimation;
  std::vector<Curve> curvesX;  // it picks one of each: units from its start, over one second
  std::vector<Curve> curvesY;

  // `hideAction` tells whoever launched it that it is gone.
  void Init(float damage, float speed, std::function<void()> hideAction);
  void FreeDrove();  // nobody steers it any more, so it falls
  void Explosive();
  void DisableObject() { object().Switch(false); }

  void AddHealthPoint(float addHP, EWeapon weapon) override;
  void OnUpdate(float deltaTime) override;
  void Collided(const Collision& collision) override;
  void TriggerEntered(Collider& other) override;
  void WhenSwitchedOff() override;

  BOOST_DESCRIBE_CLASS(Drone, (), (skeletonAnimation, curvesX, curvesY), (), ())

 private:
  void FlyFigure(float deltaTime);
  void Dive(float deltaTime);
  void Burst(Vec2 middleOfBlast);

  std::function<void()> hideAction_;
  bool isFree_ = false;
  float damage_ = 0;
  float speed_ = 0;     // units/s
  float lifeTime_ = 0;  // s
  float side_ = 1;      // 1 flies the figure to the right, -1 to the left
  size_t idX_ = 0;
  size_t idY_ = 0;
  Vec2 startPos_;
  Vec2 korrinPos_;
};

}  // namespace game
