#pragma once

#include <array>
#include <boost/describe/class.hpp>
#include <string>

#include "bosses/frame/BossOnFoot.h"
#include "engine/Layers.h"

namespace game {

class LaserHandMade;

// A tank on four legs, with a sweeping laser, a machine gun, a main gun that lobs bouncing balls,
// and homing rockets. The distance and the weapon that it used last decide on the next.
class Boss_Schneider_G25 final : public BossOnFoot {
 public:
  enum class EState {
    Aim_Laser,
    Aim_MachineGun,
    Attack_Laser,
    Attack_MachineGun,
    Attack_MainGun,
    Attack_Rocket,
    Die,
    Hit,
    Idle,
    Run,
  };
  using Barrel = std::array<std::string, 2>;  // bones: the muzzle and the rear

  Ref<SceneObject> targetLaser, targetMachineGun;  // what they point at
  Barrel laserBone, mainGunBone, machineGunBone;
  std::array<std::string, 6> rocketBone;  // three muzzles, then their rears
  Ref<LaserHandMade> laser;
  LayerMask korrinMask;
  Ref<SceneObject> effPreLaserFire;
  float timeFireMachineGun = 2;    // s
  float timeReloadMachineGun = 1;  // s
  // Of its row's. The laser's is that of each frame.
  float rateDamageMainGun = 1, rateDamageLaser = 1, rateDamageMachineGun = 1, rateDamageRocket = 1;
  float rateSpeedMainGun = 1, rateSpeedMachineGun = 1, rateSpeedRocket = 1;

  Boss_Schneider_G25();
  EState state() const { return EState{stateNumber()}; }
  void InitMachine();
  float GetDistanceKorrin() const { return DistanceToTarget(); }
  // Where two are possible, the coin decides.
  static EState AttackAfter(EState lastAttack, float distance, bool coin);

  BOOST_DESCRIBE_CLASS(Boss_Schneider_G25, (BossOnFoot),
                       (targetLaser, targetMachineGun, laserBone, mainGunBone, machineGunBone,
                        rocketBone, laser, korrinMask, effPreLaserFire, timeFireMachineGun,
                        timeReloadMachineGun, rateDamageMainGun, rateDamageLaser,
                        rateDamageMachineGun, rateDamageRocket, rateSpeedMainGun,
                        rateSpeedMachineGun, rateSpeedRocket),
                       (), ())

 private:
  void InitBoss() override;
  int NextState() override;
  void OnStartState() override;
  void OnUpdateState(float deltaTime) override;
  void OnClipEvent(const std::string& name) override;
  void OnClipEnd() override;
  void Disarm() override;
  void Fall() override;
  Routine DeathSequence() override;

  EState ChooseState() const;
  void TakeAim(const Ref<SceneObject>& pointer, Vec2 from, Vec2 to);
  float Aim(float lag, float deltaTime);  // how far it is still off
  void SweepLaser(float deltaTime);
  void SwitchLaserOff();
  void FireMachineGun(float deltaTime);
  void FireMainGun();
  void FireRocket();
  void ChooseSpot();
  void RunOn(float deltaTime);
  Vec2 MuzzleOf(const Barrel& barrel) const { return BoneOf(barrel[0]).position(); }

  bool isBegin_ = false;  // it has run in
  EState oldAttack_ = EState::Attack_MainGun;
  float timer_ = 0;  // s in this state
  float targetRunX_ = 0;
  Vec2 aim_, aimVelocity_;
  float timeToShot_ = 0;  // s
  int rocketId_ = 0;
};

}  // namespace game
