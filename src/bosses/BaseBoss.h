#pragma once

#include <boost/describe/class.hpp>
#include <string>

#include "bosses/EBoss.h"
#include "enemies/BaseEnemy.h"

namespace game {

// Every boss: its hits show on the large health bar, and it may run a cycle of states.
class BaseBoss : public BaseEnemy {
 public:
  EBoss boss = EBoss::Heroic_Mech;
  std::string Data_Encrypt;  // paths of its table of strengths
  std::string Data_Decrypt;
  bool isChangeState = false;  // the state has begun
  bool isPaused = false;

  using BaseEnemy::Init;
  void Hit(float damage) override;
  virtual void Init();
  virtual void OnUpdateBoss(float deltaTime);
  virtual void OnStartState() { isChangeState = true; }
  virtual void OnUpdateState(float /*deltaTime*/) {}
  virtual void OnChangeState() { isChangeState = false; }
  virtual void OnPause(bool v) { isPaused = v; }
  virtual void OnHit() {}
  virtual void OnDie() { isInit = false; }

  BOOST_DESCRIBE_CLASS(BaseBoss, (BaseEnemy), (boss, Data_Encrypt, Data_Decrypt), (), ())
};

}  // namespace game
