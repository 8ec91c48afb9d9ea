#pragma once

#include <array>
#include <boost/describe/class.hpp>
#include <functional>
#include <string>

#include "enemies/machinery/Barrel.h"
#include "enemies/machinery/Machine.h"
#include "engine/Layers.h"

namespace game {

class LaserHandMade;

// A drone that glides about the view. Its volleys of large bullets and its laser take turns.
class UAV final : public Machine {
 public:
  enum class EState {
    Aim_sung,
    Attack1,
    Attack2,
    Die,
    Hit,
    Idle,
    Run_Left_1,
    Run_Left_2,
    Run_Left_3,
    Run_Right_1,
    Run_Right_2,
    Run_Right_3,
    Run
  };

  std::array<std::string, 2> guntips{"gun_tip", "gun"};
  Ref<SceneObject> tfTargetGun;  // what its skeleton aims at
  Ref<LaserHandMade> laser;
  Ref<SceneObject> tfLaserEff;  // glows at the muzzle, also while it aims
  LayerMask playerMask;

  void Init(std::shared_ptr<EnemyDataInfo> record) override;
  void Init(std::shared_ptr<EnemyDataInfo> record, std::function<void(UAV&)> dieCallback);
  void OnUpdate(float deltaTime) override;
  void Hit(float damage) override;
  void AtCreation() override;

  BOOST_DESCRIBE_CLASS(UAV, (Machine), (guntips, tfTargetGun, laser, tfLaserEff, playerMask), (),
                       ())

 private:
  void OnEvent(const std::string& name) override;
  void OnComplete(int state) override;
  void Play(EState state, int track, bool loop = false) {
    PlayAnim(static_cast<int>(state), track, loop);
  }
  void InitLaser();
  void StopLaser();
  void SetMoveState();
  void StartState();
  void UpdateState(float deltaTime);
  void ChangeState();
  void MoveToTarget(float deltaTime);
  void AimAt(Vec2 point, float lag, float deltaTime);
  void Burn(float deltaTime);
  void ResetCoolDownAttack();

  EState state_ = EState::Run;
  EState nextAttack_ = EState::Attack1;
  bool changeState_ = false;  // the state has begun
  Barrel gun_;
  Vec2 targetMove_;  // of its flight, or of its aim
  Vec2 velocityMove_;
  int shotsLeft_ = 0;
  float coolDownAttack_ = 0;  // s
};

}  // namespace game
