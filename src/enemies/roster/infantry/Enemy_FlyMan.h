#pragma once

#include <array>
#include <boost/describe/class.hpp>
#include <boost/describe/enum.hpp>
#include <string>

#include "enemies/BaseEnemy2.h"
#include "enemies/GunAim.h"

namespace game {

// The jet-pack soldier: he flies about the upper half of the view, and attacks with homing rockets
// or an aimed burst of three miniguns.
class Enemy_FlyMan : public BaseEnemy2 {
 public:
  enum class EState {
    Aim_MiniGun,
    Attack_Mini,
    Attack_Rocket,
    Death,
    Death_2,
    Death_Elec,
    Death_Fire,
    Death_Ice,
    Hit,
    Hit_Elec,
    Hit_Ice,
    Idle,
    PowerUp,
    Run
  };
  BOOST_DESCRIBE_NESTED_ENUM(EState, Aim_MiniGun, Attack_Mini, Attack_Rocket, Death, Death_2,
                             Death_Elec, Death_Fire, Death_Ice, Hit, Hit_Elec, Hit_Ice, Idle,
                             PowerUp, Run)

  std::string strBoneBan = "aim_target";
  std::array<std::string, 2> strBoneRoket;  // the muzzle, and a bone behind it
  std::array<std::string, 6> strBoneMini;   // three such pairs

  void Init(std::shared_ptr<EnemyDataInfo> enemyDataInfo) override;
  void StartState() override;
  void OnUpdate(float deltaTime) override;
  void UpdateState(float deltaTime) override;
  void ChangeState() override;
  void OnPowerUp() override { Play(EState::PowerUp, kPower); }
  using BaseEnemy2::Hit;
  void Hit() override;
  void Die(bool isKorrin) override;
  void OnEvent(TrackEntry& entry, const std::string& name) override;
  void OnComplete(TrackEntry& entry) override;

  void AtCreation() override;

  BOOST_DESCRIBE_CLASS(Enemy_FlyMan, (BaseEnemy2), (strBoneBan, strBoneRoket, strBoneMini), (), ())

 private:
  enum Track { kBody, kFiring, kAiming, kPower, kHurt };
  struct Gun {
    engine::Bone muzzle, back;
    Vec2 Direction() const { return muzzle.position() - back.position(); }
  };

  void Play(EState clip, Track track, bool loop = false);
  EState NextState() const;
  EState DeathBy(EWeapon weapon) const;
  void FacePlayer();
  void ChooseSpot();
  void Aim(float deltaTime);
  void Fly(float deltaTime);
  void GoOnFiring();
  void LowerGuns();
  bool LiesOnFloor() const;

  EState state_ = EState::Idle;
  GunAim aim_;
  Gun launcher_;
  std::array<Gun, 3> miniguns_;
  Vec2 spot_;  // that he flies to
  Vec2 velocity_;
  float coolDownIdle_ = 0;  // s that he still hovers
};

}  // namespace game
