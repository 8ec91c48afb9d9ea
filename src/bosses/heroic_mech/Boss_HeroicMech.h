#pragma once

#include <boost/describe/class.hpp>
#include <map>
#include <string>

#include "bosses/frame/BossOnFoot.h"

namespace game {

class BodyLine;
class Laser_HeroicMech;

// A walking cockpit that wanders to and fro, and takes turns with its guns and its rockets. Now and
// then an arc runs round it; if that is lit as an attack ends, it crouches and fires its laser.
class Boss_HeroicMech final : public BossOnFoot {
 public:
  enum class EState {
    Aim_Fire,
    Aim_Rocket,
    Fire,
    Rocket,
    Attack3,
    Attack4_1,
    Attack4_2,
    Attack4_3,
    Die,
    Hit,
    Idle,
    Ngoi1,  // it walks on, and crouches
    Ngoi2,  // the laser
    Ngoi3,  // it stands up
    Walk,
    Walk_Back,
  };

  bool isBoss = true;                                    // else the level goes on after it
  std::map<std::string, float> ratioSpeed, ratioDamage;  // of its row's, by the attack's clip
  Ref<SceneObject> objTargetFire;                        // what its weapons point at
  Ref<BodyLine> bodyLine;
  float timeActiveBodyLine = 1.5f;  // s
  Ref<Laser_HeroicMech> laser;
  float laserTimeDelay = 0;   // s
  float laserTimeActive = 0;  // s

  Boss_HeroicMech();
  EState state() const { return EState{stateNumber()}; }
  void SkipPreviewBoss();
  void ResetCountDownTimeBodyLine();

  // One that a scene holds switched on starts when it is seen.
  void EachFrame() override;

  BOOST_DESCRIBE_CLASS(Boss_HeroicMech, (BossOnFoot),
                       (isBoss, ratioSpeed, ratioDamage, objTargetFire, bodyLine,
                        timeActiveBodyLine, laser, laserTimeDelay, laserTimeActive),
                       (), ())

 private:
  void InitBoss() override;
  int NextState() override { return static_cast<int>(ChooseState()); }
  void UpdateBoss(float deltaTime) override;
  void OnStartState() override;
  void OnUpdateState(float deltaTime) override;
  void OnClipEvent(const std::string& name) override;
  void OnClipEnd() override;
  void OnHit() override;
  bool EndsLevel() const override { return isBoss; }
  void Disarm() override;
  void Fall() override;
  Routine DeathSequence() override;

  EState ChooseState() const;
  void WalkIn(float deltaTime);
  void TakeAim();
  void Aim(float deltaTime);
  void SetOut();
  void Wander(float deltaTime);
  void Play(int track, EState clip, bool isLooping);
  void FireGun(const std::string& muzzle, const std::string& rear) const;
  void FireRocket() const;
  void ActiveBodyLine(bool oneShot);
  void DeactiveBodyLine(bool oneShot);
  void DeactiveLaser() { Advance(); }  // it stands up
  float GetDamage() const;
  float GetSpeed() const;

  bool isBegin_ = false;  // it has walked in
  EState nextAttack_ = EState::Fire;
  int bursts_ = 0;  // of this attack
  bool isAiming_ = false;
  Vec2 posAim_, aimVelocity_;
  bool isWalk_ = false;
  bool isGoLeft_ = true;
  float targetX_ = 0;
  bool isBodyLine_ = false;          // the next attack ends in a crouch
  float countDownTimeBodyLine_ = 0;  // s
};

}  // namespace game
