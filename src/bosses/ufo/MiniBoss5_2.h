#pragma once

#include <boost/describe/class.hpp>
#include <functional>
#include <memory>
#include <string_view>

#include "enemies/machinery/Machine.h"

namespace game {

// A small saucer that flies to a point, hovers, fires two shots and flies on. Levels send it, and
// so do the UFO and the submarine.
class MiniBoss5_2 final : public Machine {
 public:
  static constexpr std::string_view kTemplate = "GameObject/Enemies/MiniBoss5_2";
  enum class EState { Attack1, Attack2, Death, Hit, Idle, Run };

  float idleTime = 1;  // s that it hovers
  Vec2 targetMove;     // the UFO chooses the first one itself

  void Init(std::shared_ptr<EnemyDataInfo> record) override;
  // By the record that it was given. One of the UFO's is worth nothing.
  using Machine::InitEnemy;
  void InitEnemy(bool isMiniBoss, std::function<void(MiniBoss5_2&)> DeathAction = {});
  void OnUpdate(float deltaTime) override;
  void Hit(float damage) override;
  void MakeNewTarget();

  BOOST_DESCRIBE_CLASS(MiniBoss5_2, (Machine), (idleTime), (), ())

 private:
  void Enter(EState state, float seconds = 0);
  void OnEvent(const std::string& name) override;
  void OnComplete(int state) override;

  EState state_ = EState::Run;
  float timeLeft_ = 0;  // s, of hovering or dying
  Vec2 velocity_;
  bool isMiniBoss_ = false;
};

}  // namespace game
