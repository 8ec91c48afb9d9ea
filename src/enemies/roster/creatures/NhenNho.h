#pragma once

#include "enemies/roster/creatures/Creature.h"

namespace game {

// The small spider hatches from the ground, runs at the player, leaps at him and strikes to both
// sides.
class NhenNho final : public Creature {
 public:
  enum EState {
    Hurt,
    Born,
    Attack2_1,  // the leap: it crouches,
    Attack2_2,  // takes off,
    Attack2_3,  // rises,
    Attack2_4,  // falls,
    Attack2_5,  // and lands
    Attack3_1,  // it strikes ahead
    Attack3_2,  // and behind
    Attack4,
    Idle,
    Run,
  };
  using Hide = std::function<void(NhenNho&)>;

  void Init(std::shared_ptr<EnemyDataInfo> record) override;
  using Creature::InitObject;
  void InitObject(float damage, float hp, float speed, Vec2 position, Hide hide, bool useByBoss);
  void OnUpdate(float deltaTime) override;
  using Creature::UpdateObject;
  void UpdateObject(float deltaTime) { OnUpdate(deltaTime); }
  void PauseObject(bool pause) { Pause(pause); }
  void Hit(float damage) override;
  void Die();
  void WhenSwitchedOff() override;

  BOOST_DESCRIBE_CLASS(NhenNho, (Creature), (), (), ())

 private:
  void OnEvent(const std::string& name) override;
  void OnComplete() override;
  Vec2 PlaceOfBirth() const;
  void CheckAttack();
  float Lunge(float step) const;   // its way while it strikes
  float FreeWay(float way) const;  // none into a cliff
  void Leap(float deltaTime);
  bool IsPlayerAhead() const { return (PlayerX() - GetPosition().x) * Ahead() >= 0; }
  void Strike(float reach) const;

  std::vector<Enemy> stats_;  // by level
  Hide OnHide;
  float _momentX = 0;   // its way to the side, as a factor of its speed
  float _timeJump = 0;  // s in this leap
};

}  // namespace game
