#pragma once

#include "enemies/roster/creatures/Creature.h"

namespace game {

class AttackBox;

// The wolf with a gun on its back, a small boss that stands in a scene. A `ZoneChoSoi` lets it
// loose; else it starts by itself after a second in view.
class ChoSoi final : public Creature {
 public:
  enum EState {
    Aim_Sung,
    Attack_Sung,     // the gun
    Attack_Lua,      // the flame
    Attack_KhongLo,  // the roar
    Attack_Vo,       // the pounce
    Die,
    Hurt,
    Idle,
    Run,
  };

  Ref<AttackBox> attackBoxLua;
  Ref<AttackBox> attackBoxVo;
  Ref<SceneObject> targetGun;
  Ref<ParticleSystem> particleAttackLua;
  std::string gunBone1 = "muzzle";
  std::string gunBone2 = "gun";

  using Creature::Init;
  void Init(int level, std::function<void()> dieCallback);
  void OnUpdate(float deltaTime) override;
  void Hit(float damage) override;
  void EachFrame() override;

  static void OpenTheWay();  // up to the current checkpoint

  BOOST_DESCRIBE_CLASS(ChoSoi, (Creature),
                       (attackBoxLua, attackBoxVo, targetGun, particleAttackLua, gunBone1,
                        gunBone2),
                       (), ())

 private:
  void OnEvent(const std::string& name) override;
  void OnComplete() override;
  void WaitInView(float deltaTime);
  void ChangeState();
  EState NextState() const;
  static EState RunOrIdle();
  EState ChangeAttack() const;
  void StartState(EState state);
  void ChooseRun();
  void Fire();
  float GetDamage() const;
  void Disarm();
  void ShowHealth() const;
  Routine Collapse();

  float maxHP_ = 0;
  float vision_ = 0;       // units
  bool _isBegin = false;   // it has noticed the player
  bool _isCcrazy = false;  // in a rage
  float _targetMove = 0;   // x that it runs to
  Vec2 _targetGunPoint;
  Vec2 _veloMoveTargetGun;
  float _autoActive = 0;  // s in view before its start
};

}  // namespace game
