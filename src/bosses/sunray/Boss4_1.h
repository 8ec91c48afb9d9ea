#pragma once

#include <boost/describe/class.hpp>
#include <string>

#include "bosses/frame/BossFrame.h"

namespace game {

// Sun Ray as the campaign meets it: it glides to the middle of the arena and scatters fire, later
// to the left edge, where it also drops mines. It keeps the height at which the level placed it.
class Boss4_1 final : public BossFrame {
 public:
  enum class EState { FirstMove, Idle, Run, Attack1, Attack2, Attack3, Die };

  float time_attack = 7;  // s from one fan to the next
  float time_idle = 15;   // s from one run to the next

  Boss4_1();
  EState state() const { return EState{stateNumber()}; }

  BOOST_DESCRIBE_CLASS(Boss4_1, (BossFrame), (time_attack, time_idle), (), ())

 private:
  void InitBoss() override;
  int NextState() override { return static_cast<int>(ChooseState()); }
  void OnStartState() override;
  void OnUpdateState(float deltaTime) override;
  void OnClipEvent(const std::string& name) override;
  void OnClipEnd() override;
  void OnHit() override;
  void Disarm() override;
  void Fall() override;
  Routine DeathSequence() override;

  EState ChooseState() const;
  void DoMove(float x, float deltaTime);

  float timeToFan_ = 0;  // s
  float timeToRun_ = 0;  // s
  bool hasRun_ = false;
};

}  // namespace game
