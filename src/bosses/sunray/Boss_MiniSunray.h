#pragma once

#include <boost/describe/class.hpp>

#include "bosses/parts/BossCompanion.h"

namespace game {

class AttackBox;

// A spark of Sun Ray: unseen until it is called, it flies out, hovers, and saws through the place
// where the player stood.
class Boss_MiniSunray final : public BossCompanion {
 public:
  enum class MiniSunrayState { ATTACK, IDLE };

  Ref<AttackBox> Attack_Box;
  float damagePercent = 1, moveSpeedPercent = 1;  // factors on its row
  float timer = 1;                                // s that it hovers
  float angle = 0;                                // degrees: on which side of the boss

  bool triggerMiniAttack = false;  // lost while it attacks
  MiniSunrayState bossState = MiniSunrayState::IDLE;

  void Init() override;
  void OnUpdate(float deltaTime) override;

  BOOST_DESCRIBE_CLASS(Boss_MiniSunray, (BossCompanion),
                       (Attack_Box, damagePercent, moveSpeedPercent, timer, angle), (), ())

 private:
  void OnIdle();
  void OnAttak();

  Vec2 targetRun_;
  Vec2 dashEnd_;
  float timerLeft_ = 0;  // s; below 0 it dashes
};

}  // namespace game
