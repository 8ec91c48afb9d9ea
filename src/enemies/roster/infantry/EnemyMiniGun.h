/*
 * Declares a Gunner with a second muzzle and barrel, whose bones are looked up by name in
 * AtCreation before any shot can use them. OpenFire only starts the wind-up, and OnComplete goes
 * on from there.
 */
#pragma once

#include <boost/describe/class.hpp>
#include <string>

#include "enemies/roster/infantry/Gunner.h"

namespace game {

// His two barrels wind up before they fire.
class EnemyMiniGun : public Gunner {
 public:
  SOLDIER_STATES(Aim_Target, Attack_1, Attack_2, Death, Death_Elec, Death_Fire, Death_Bomb,
                 Death_Bomb2, Death_Ice, Hit, Hit_Elec, Hit_Ice, Idle, Idle_Walk, Jump1, Jump2,
                 Jump3, Parachute, PowerUp, Walk1, Walk2, Day1, Day2)

  std::string strBoneGuntip3 = "gun_tip2";     // the second muzzle
  std::string strBoneGuntip4 = "gun_barrel2";  // behind the first

  EnemyMiniGun() : Gunner(SharedStates<EState>()) {}
  void OnEvent(TrackEntry& entry, const std::string& name) override;
  void OnComplete(TrackEntry& entry) override;

  void AtCreation() override;

  BOOST_DESCRIBE_CLASS(EnemyMiniGun, (Gunner), (strBoneGuntip3, strBoneGuntip4), (), ())

 private:
  void OpenFire() override { PlayAnim(Attack_1, kFiring, /*loop=*/false); }
  // Holding his place and resting are both plain Idle, so neither puts him in Idle_Walk.
  void HoldPlace() override { Enter(Idle); }
  void Rest() override { Enter(Idle); }
  // He strolls in both cases, and after a parachute landing he is given a nearer range.
  void Advance() override { StrollTo(StepToCentre({2, 5})); }
  void LeaveParachute() override { StrollTo(StepToCentre({1, 3})); }

  engine::Bone muzzle2_;
  engine::Bone barrel2_;
};

}  // namespace game
