#pragma once

#include <boost/describe/class.hpp>
#include <functional>
#include <string>

#include "enemies/machinery/Barrel.h"
#include "enemies/machinery/Machine.h"
#include "engine/Layers.h"

namespace game {

class AttackBox;

// It warps in at the edge of the view and goes through its weapons: machine gun, laser, a run of
// mines, and a ball of lightning. Its object stands as far below the hull as the ground does while
// it fires the laser.
class SpaceShip final : public Machine {
 public:
  enum class EState {
    Aim_MachineGun,
    Attack_Laser,
    Attack_MachineGun,
    Attack_Flash,
    Attack_Bomb,
    Die,
    Hit,
    Hit2,
    Idle,
    Start_1,
    Start_2,
    Run
  };

  std::string boneOrigin = "body";
  std::string boneGunDirector = "aim_target";
  std::string boneGun0 = "gun_tip";
  std::string boneGun1 = "gun";
  std::string boneBulletLaser = "nose";
  std::string boneBulletFlash = "ball";
  std::string boneBlood = "top";
  LayerMask maskGround;
  Ref<AttackBox> attackLaser;
  Ref<SceneObject> laserOmen;  // shown while the laser charges
  Ref<AttackBox> attackFlash;
  Ref<SceneObject> tfFxFire;
  float timeReloadBomb = 0.5f;  // s

  void Init(std::shared_ptr<EnemyDataInfo> record) override;
  void Init(std::function<void(SpaceShip&)> callbackDie,
            bool isMiniBoss);  // by the record that it was given
  void OnUpdate(float deltaTime) override;
  void Hit(float damage) override;
  void Die();

  void AtCreation() override;
  void WhenSwitchedOff() override;

  BOOST_DESCRIBE_CLASS(SpaceShip, (Machine),
                       (boneOrigin, boneGunDirector, boneGun0, boneGun1, boneBulletLaser,
                        boneBulletFlash, boneBlood, maskGround, attackLaser, laserOmen, attackFlash,
                        tfFxFire, timeReloadBomb),
                       (), ())

 private:
  enum class Dive { Down, Firing, Up };

  void OnEvent(const std::string& name) override;
  void OnComplete(int state) override;
  void Play(EState state, int track, bool loop = false) {
    PlayAnim(static_cast<int>(state), track, loop);
  }
  void SetSize(bool isMiniBoss);
  void UpdateOriginAndBox();
  void Disarm();

  void StartState();
  void UpdateState(float deltaTime);
  void ChangeState();
  EState NextState();
  EState NextAttack() const;

  void GetStartPos();
  void StartAiming();
  void StartDive();
  void StartRun();
  bool AimAt(Vec2 point, float lag, float deltaTime);   // true once the gun is on it
  bool MoveTo(Vec2 point, float lag, float deltaTime);  // true once it is there
  void GoOnDiving(float deltaTime);
  void LayMines(float deltaTime);
  void Rest(float deltaTime);
  Routine Crash();

  EState state_ = EState::Start_1;
  EState oldAttack_ = EState::Attack_Flash;
  bool changeState_ = false;  // the state has begun
  bool isMiniBoss_ = false;
  Barrel gun_;
  engine::Bone origin_, gunDirector_, laser_, flash_, fire_, blood_;
  Vec2 targetPos_;   // where it warps to, or where its gun points
  Vec2 targetLock_;  // where it flies, or where its gun shall point
  Vec2 veloMove_;
  Dive dive_ = Dive::Down;
  float oldPosY_ = 0;           // before the dive
  float time_ = 0;              // s until it warps in, or drops the next mine
  float timeReloadAttack_ = 0;  // s that it still rests
  int countBullet_ = 0;
};

}  // namespace game
