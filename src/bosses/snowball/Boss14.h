#pragma once

#include <array>
#include <boost/describe/class.hpp>

#include "bosses/frame/BossOnFoot.h"

namespace game {

class RollingBoss14;
class SnowballBoss14;

// A yeti with a cannon for an arm. It shoots, pounds the ground and bowls snowballs, and catches
// its breath after every few; in its rage it rolls across the arena itself.
class Boss14 final : public BossOnFoot {
 public:
  enum class E_SkillBoss14 { Fire, Punch, Snowballs, Rolling };
  enum class E_StateBoss14 { Fire, Punch, Snowballs, Rolling, Death, Hit, Idle, Walk };

  std::array<float, 4> ratioDamageOfSkills{1, 1, 1, 1};
  std::array<float, 4> ratioSpeedOfSkills{1, 1, 1, 1};
  int maxSkills = 3;  // in a row
  int maxIdle = 2;    // breaths after them
  Ref<SceneObject> transSnowPoint, transPunch;
  std::array<Ref<SceneObject>, 4> transGunPoints;  // for each barrel its muzzle, then its rear
  Ref<RollingBoss14> rollingBoss14;
  Ref<Collider> rollingCollider;  // stands in for its others while it rolls

  Boss14();
  E_StateBoss14 state() const { return E_StateBoss14{stateNumber()}; }
  float GetDamage(E_SkillBoss14 skill) const;
  float GetSpeed(E_SkillBoss14 skill) const;

  BOOST_DESCRIBE_CLASS(Boss14, (BossOnFoot),
                       (ratioDamageOfSkills, ratioSpeedOfSkills, maxSkills, maxIdle, transSnowPoint,
                        transPunch, transGunPoints, rollingBoss14, rollingCollider),
                       (), ())

 private:
  void InitBoss() override;
  int NextState() override;
  void OnStartState() override;
  void OnUpdateState(float deltaTime) override;
  void OnClipEvent(const std::string& name) override;
  void OnClipEnd() override;
  void OnHit() override;
  void Disarm() override;
  void Fall() override;
  Routine DeathSequence() override;

  E_StateBoss14 ChooseState();
  void WalkIn(float deltaTime);
  void MoveSetting();
  void BossMove(float deltaTime);
  void RollingSetting(bool rolls);
  void OnRolling(float deltaTime);
  void CreateBullet();
  void ThrowSnowball();
  static void ShakeCamera() { LevelCamera().Shake(CameraController::Explosion); }

  bool isBegin_ = false;  // it has walked in
  int countSkill_ = 0;
  bool runFire_ = true;      // its walk is a step toward the next shot
  bool fleeKorrin_ = false;  // else it walks to the side of the arena where its target is not
  float way_ = 0;            // of the walk: 1 is right
  float targetX_ = 0;
  Ref<SnowballBoss14> snowBallBoss14_;
};

}  // namespace game
