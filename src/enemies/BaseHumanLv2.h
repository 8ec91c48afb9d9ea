#pragma once

#include <boost/describe/class.hpp>
#include <boost/describe/enum.hpp>
#include <string>

#include "enemies/BaseHuman.h"
#include "enemies/EEnemyAIType.h"
#include "enemies/IIce.h"
#include "enemies/IToxic.h"
#include "engine/Layers.h"

namespace game {

// A soldier who thinks: he picks a target, walks up to it, looks for it and stops at pits and
// walls. A kind calls `OnInit`, then `OnUpdateAI` each frame, and adds its weapons. Only `Enemy33`
// is one; the other soldiers are `Infantry`.
class BaseHumanLv2 : public BaseHuman, public IIce, public IToxic {
 public:
  enum class ETypeWeapon { KNIFE, GUN, GRENADE, GUN_AND_KNIFE, GRENADE_AND_KNIFE };
  BOOST_DESCRIBE_NESTED_ENUM(ETypeWeapon, KNIFE, GUN, GRENADE, GUN_AND_KNIFE, GRENADE_AND_KNIFE)
  enum class ETypeHandControl { NORMAL, ROTATE };  // the arm turns toward the target
  BOOST_DESCRIBE_NESTED_ENUM(ETypeHandControl, NORMAL, ROTATE)
  enum class ETypeTargetAttack { NORMAL, MAIN_CHARACTER, NPC, HP };
  BOOST_DESCRIBE_NESTED_ENUM(ETypeTargetAttack, NORMAL, MAIN_CHARACTER, NPC, HP)

  std::string hit_ice;
  std::string powerAnim;
  ETypeWeapon TypeWeapon = ETypeWeapon::GUN;
  ETypeHandControl TypeHandControl = ETypeHandControl::NORMAL;
  ETypeTargetAttack TypeTargetAttack = ETypeTargetAttack::NORMAL;
  LayerMask layerMaskKnife;  // what his knife reaches
  LayerMask layerWall;       // what may block his sight

  EEnemyAIType EAIType = EEnemyAIType::CLEAR;
  Ref<SceneObject> TargetCurrent;
  float SPEED_SCALE = 1, DAMAGE_SCALE = 1, FIRE_RATE_SCALE = 1, DEF_SCALE = 1;

  void OnInit(const EnemyCharactor& DataEnemy, int Level, Vec2 pos);
  void OnUpdateAI();
  void ResetAIEnemy(bool isResetPosition) override;
  void Hit(float damage) override;
  void Hit(float damaged, EWeapon weapon) override;
  void HitToxic(float fraction) override;
  void ReleaseToxic(float fraction) override;

  virtual void RotateHandControl() {}
  virtual void OnShoot() {}
  virtual void OnKnife() {}
  virtual void OnGrenade() {}
  virtual void ChangeLevel(ELevel) { Play(kPower, PowerAnim); }

  void SetIdle();
  void SetRun();
  void SetAttack1();
  void SetAttack2();
  void SetTypeLevel(ELevel level);
  void SetTypeWeapon(ETypeWeapon type);
  void SetTypeHandControl(ETypeHandControl type) { TypeHandControl = type; }
  Ref<SceneObject> GetTarget();  // whom he attacks
  bool TargetInView(const SceneObject& target, Vec2 dir) const;

  void TriggerEntered(Collider& other) override;
  void TriggerHeld(Collider& other) override;

  BOOST_DESCRIBE_CLASS(BaseHumanLv2, (BaseHuman),
                       (hit_ice, powerAnim, TypeWeapon, TypeHandControl, TypeTargetAttack,
                        layerMaskKnife, layerWall),
                       (), ())

 protected:
  const Clip* IceAnim = nullptr;
  bool isHitIcle = false;  // frozen; the kind clears it when that clip ends

 private:
  void SetUpgradeTimes();
  bool DiesForgotten();
  void GainLevel();
  void Show();
  void OnStatic(const SceneObject& target);
  void OnDynamic(const SceneObject& target);
  void Approach(const SceneObject& target);
  void LookAround(const SceneObject& target);
  void Patrol(float otherEnd);
  void WaitAtGulf(const SceneObject& target);
  void WaitAtWall(const SceneObject& target);
  void Find(const SceneObject& target);
  void ChooseTypeAttack(const SceneObject& target);
  void ResetAI(float dts);
  void SetFound();
  void Move();
  void Jump(const std::string& marker);
  void DetectedCamera();
  void DetectedGulf();
  void DetectedWall();
  void Face(float x) { SetFlip(GetPosition().x > x); }
  Vec2 Ahead() const { return {Flip() ? -1.0f : 1.0f, 0}; }
  float DistanceToTarget() const;
  bool Sees(const SceneObject& target) const;  // if he turned to it
  bool IsInCone(Vec2 point, Vec2 dir) const;

  const Clip* PowerAnim = nullptr;
  float TIME_UPGRADE_TO_HARD = 15;  // s in view
  float TIME_UPGRADE_TO_SUPER_HARD = 15;
  float timeCounterUpgrade_ = 0;
  Vec2 posBegin_;
  float anchorX_ = 0;  // where a patrol began
  float gulfX_ = 0;
  bool isGulfLeft_ = false;
  bool isMovedTarget_ = false;  // the patrol is on its way back
  float timeFinding_ = 0;       // level time at which he began to look around
  float timeRested_ = 0;        // s at an end of the patrol
  float timeGetTarget_ = 0;     // level time
  float timeAtWall_ = 0;        // s
  float lastTimeStuck_ = 0;     // level time of the last look for being stuck
  Rect stuckBound_;
};

}  // namespace game
