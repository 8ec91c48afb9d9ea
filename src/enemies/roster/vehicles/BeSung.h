/*
 * Declares a walker that hands its own `Attack` state to `WalkingGun` and overrides its set-up,
 * its skeleton events and the choice to go on firing.
 */
#pragma once

#include <boost/describe/enum.hpp>
#include <string>

#include "enemies/machinery/Barrel.h"
#include "enemies/roster/vehicles/WalkingGun.h"

namespace game {

// One heavy gun on two legs. Its shells fly level.
class BeSung final : public WalkingGun {
 public:
  enum EState { Attack, Death, Hit, Hit_Elec, Hit_Ice, Idle1, Idle2, Idle1_2, Run, Run2 };

  // The muzzle's bone comes first, then the one behind it; `gun_` is built in this order.
  std::string strBoneGun1 = "gun_tip";
  std::string strBoneGun2 = "gun";

  BeSung() : WalkingGun(Attack) {}
  void OnEvent(TrackEntry&, const std::string& name) override;
  void AtCreation() override;

  BOOST_DESCRIBE_CLASS(BeSung, (WalkingGun), (strBoneGun1, strBoneGun2), (), ())

 private:
  bool GoesOnFiring() override;

  Barrel gun_;
};

}  // namespace game
