#pragma once

#include <boost/describe/class.hpp>

#include "core/data/DataEVL.h"
#include "enemies/BaseHumanLv2.h"

namespace engine {
class CircleCollider;
}

namespace game {

// He stays behind his mounted gun and fires straight ahead.
class Enemy33 : public BaseHumanLv2 {
 public:
  Asset<DataEVL> data;
  Vec2 CircleHeadCache{0.52f, 1.37f};  // where his head is while he looks left
  Ref<engine::CircleCollider> circleColliderHead;

  void Init(std::shared_ptr<EnemyDataInfo> enemyDataInfo) override;
  void OnInitEnemy(int Level, float pos_x, float pos_y);
  void OnUpdate(float deltaTime) override;
  void OnShoot() override { SetAttack1(); }
  void ChangeLevel(ELevel) override {}
  void Shoot(float pos_x, float pos_y);

  void AtCreation() override;

  BOOST_DESCRIBE_CLASS(Enemy33, (BaseHumanLv2), (data, CircleHeadCache, circleColliderHead), (), ())

 private:
  void HandleEvent(TrackEntry& entry, const std::string& name);
  void HandleComplete(TrackEntry& entry);

  EnemyCharactor table_;
};

}  // namespace game
