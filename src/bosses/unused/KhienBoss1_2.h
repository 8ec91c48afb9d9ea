#pragma once

#include <boost/describe/class.hpp>

#include "enemies/BaseEnemy.h"

namespace game {

// A shield that grows before a boss and soaks up the player's fire. It cannot be destroyed.
class KhienBoss1_2 : public BaseEnemy {
 public:
  bool active = false;  // it is meant to be up

  using BaseEnemy::InitObject;
  using BaseEnemy::UpdateObject;
  void InitObject(Vec2 position, bool flip);
  void UpdateObject(float deltaTime);
  void Off() { active = false; }  // it shrinks, and is gone

  void OnUpdate(float deltaTime) override { UpdateObject(deltaTime); }

  BOOST_DESCRIBE_CLASS(KhienBoss1_2, (BaseEnemy), (), (), ())

 private:
  void SetScale(float to);

  float scale = 0;
};

}  // namespace game
