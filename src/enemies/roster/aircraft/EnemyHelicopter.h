#pragma once

#include <boost/describe/class.hpp>

#include "enemies/BaseEnemy.h"
#include "enemies/ETypeEnemy.h"
#include "engine/Layers.h"

namespace engine {
class Skeleton;
}

namespace game {

// The transport helicopter waits unseen in the scene until play begins. Then it crosses the top of
// the view again and again, dropping soldiers, until it is shot down.
class EnemyHelicopter final : public BaseEnemy {
 public:
  float Speed = 3;  // units/s
  float TOTAL_HP = kAsTheLevel;
  LayerMask layerMask;  // what soldiers can land on
  Ref<Skeleton> skeletonAnimation;

  using BaseEnemy::Init;
  void Init();
  void OnUpdate(float deltaTime) override;
  void Restart();
  void CreateEnemy() { Drop(ETypeEnemy::SNIPER, 3, 9); }
  void CreateEnemy2() { Drop(ETypeEnemy::GRENADES, 3, 9); }
  void CreateEnemy3() { Drop(ETypeEnemy::FIRE, 1, 3); }
  void Hit(float damage) override;

  void AtStart() override;
  void EachFrame() override;
  void TriggerEntered(Collider& other) override;

  BOOST_DESCRIBE_CLASS(EnemyHelicopter, (BaseEnemy),
                       (Speed, TOTAL_HP, layerMask, skeletonAnimation), (), ())

 private:
  enum class Step { Approach, Hover, FlyOn, Away };

  void Enter(Step step);
  void Fly(float deltaTime);
  void DropDue();
  void Drop(ETypeEnemy kind, float leastVision, float mostVision);
  void ShowHealth() const;

  Step step_ = Step::Approach;
  int countEnemy_ = 0;  // dropped on this pass
  float time_ = 0;      // s since it last looked down, or since it left
};

}  // namespace game
