#pragma once

#include <boost/describe/class.hpp>
#include <functional>
#include <vector>

#include "core/data/LevelData.h"
#include "enemies/EnemyCallback.h"
#include "enemies/machinery/Machine.h"
#include "engine/Layers.h"
#include "engine/motion/Curve.h"

namespace game {

class LaserHandMade;

// The satellite hangs in the scene and patrols a short stretch. When its scanning beam finds the
// player it stops, charges, and burns straight down.
class VeTinh final : public Machine {
 public:
  enum class EState { Hit, Hit_Ice, Attack1, Attack2, Attack3, Run, Die };  // charge, burn, cool

  int level = kAsTheLevel;
  Ref<LaserHandMade> laser;
  Ref<SceneObject> laserPointTrans;
  float protectRange = 3;  // units that it patrols, to the right of where it hangs
  int moveType = 0;        // which of the curves it bobs along
  std::vector<Curve> curves;
  LayerMask checkMask;  // what stops its beam
  std::function<void(EnemyCallback)> EDieCallback;

  using Machine::Init;
  void Init();
  void OnUpdate(float deltaTime) override;
  void Hit(float damage) override;
  void Die(bool isKorrin);
  void EachFrame() override;

  BOOST_DESCRIBE_CLASS(VeTinh, (Machine),
                       (level, laser, laserPointTrans, protectRange, moveType, curves, checkMask),
                       (), ())

 private:
  void OnComplete(int state) override;
  void StartState();
  void ChangeState();
  void Patrol(float deltaTime);
  void ResetTargetX();
  Ref<IHealth> Shine(float deltaTime);  // who of the player's side stands in the beam

  EState state_ = EState::Run;
  bool changeState_ = false;  // the state has begun
  Vec2 startPos_;
  float targetX_ = 0;
  float time_ = 0;        // s on patrol
  float timeReload_ = 0;  // s until it may attack again
  int attackCount_ = 0;
};

}  // namespace game
