#pragma once

#include <boost/describe/class.hpp>

#include "core/data/LevelData.h"
#include "enemies/machinery/Machine.h"

namespace game {

// A gun on a wall that follows the player wherever he goes. The object of its skeleton turns, with
// its up axis ahead.
class SungTreoTuong final : public Machine {
 public:
  int level = kAsTheLevel;
  int bulletType = 5;
  Ref<SceneObject> firePoint;

  using Machine::Init;
  void Init();
  void OnUpdate(float deltaTime) override;
  void Hit(float damage) override;
  void EachFrame() override;

  BOOST_DESCRIBE_CLASS(SungTreoTuong, (Machine), (level, bulletType, firePoint), (), ())

 private:
  void LookAtKorrin();
  void ResetCoolDown() { coolDown_ = cacheEnemy->Time_Reload_Attack; }
  void Reload(float deltaTime);
  void Attack();

  bool canAttack_ = false;  // the player has come near
  float coolDown_ = 0;      // s until the next shot
};

}  // namespace game
