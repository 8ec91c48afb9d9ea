#pragma once

#include <array>
#include <string>

#include "enemies/machinery/Barrel.h"
#include "enemies/roster/vehicles/WalkingGun.h"

namespace game {

// Three guns on four legs, which sweep up and down while they fire. At an edge it stays for good.
class BeSung2 final : public WalkingGun {
 public:
  enum EState { Aim, Attack, Death, Hit, Hit_Elec, Hit_Ice, Idle1, Idle2, Idle1_2, Run, Run2 };

  std::string strBoneAim = "aim_target";
  // Muzzle and back of the large gun, then of the two small ones.
  std::string strBoneGun1 = "gun_tip";
  std::string strBoneGun2 = "gun";
  std::string strBoneGun3 = "upper_tip";
  std::string strBoneGun4 = "upper";
  std::string strBoneGun5 = "lower_tip";
  std::string strBoneGun6 = "lower";

  BeSung2() : WalkingGun(Attack) {}
  void UpdateState(float deltaTime) override;
  void OnEvent(TrackEntry&, const std::string& name) override;
  void AtCreation() override;
  void TriggerEntered(Collider& other) override;

  BOOST_DESCRIBE_CLASS(BeSung2, (WalkingGun),
                       (strBoneAim, strBoneGun1, strBoneGun2, strBoneGun3, strBoneGun4, strBoneGun5,
                        strBoneGun6),
                       (), ())

 private:
  void StartAttack() override;
  bool GoesOnFiring() override { return attackCount < maxAttack_; }
  void LowerGuns(float seconds) override;

  std::array<Barrel, 3> guns_;
  engine::Bone boneAim_;
  Vec2 lowestAim_;             // of the sweep
  float timePingPongAim_ = 0;  // s
  int maxAttack_ = 0;          // plays of this attack
};

}  // namespace game
