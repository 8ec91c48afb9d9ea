#pragma once

#include <boost/describe/class.hpp>
#include <string>

#include "core/data/LevelData.h"
#include "enemies/machinery/Machine.h"
#include "engine/skeleton/Bone.h"

namespace game {

// A dug-in cannon that fires to the left: shells, and homing rockets at who comes near. Its wreck
// stays.
class Phao final : public Machine {
 public:
  enum class EState { Attack1, Attack2, Die, Hit, Idle };  // shell, rocket

  int Level = kAsTheLevel;
  std::string gunbone = "gun_tip";

  using Machine::Init;
  void Init();
  void Hit(float damage) override;
  void EachFrame() override;

  BOOST_DESCRIBE_CLASS(Phao, (Machine), (Level, gunbone), (), ())

 private:
  void OnEvent(const std::string& name) override;
  void OnComplete(int state) override;
  void Enter(EState state);
  void ChangeState();

  EState state_ = EState::Idle;
  engine::Bone gunBone_;
};

}  // namespace game
