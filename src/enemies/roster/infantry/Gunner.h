#pragma once

#include <boost/describe/class.hpp>
#include <string>

#include "enemies/GunAim.h"
#include "enemies/Infantry.h"

namespace game {

// A foot soldier who aims at the player and fires, whatever his legs are doing.
class Gunner : public Infantry {
 public:
  std::string strBoneTarget = "aim_target";  // what the gun points at

  void OnUpdate(float deltaTime) override;
  void OnAttack() override;

  void AtCreation() override;

  BOOST_DESCRIBE_CLASS(Gunner, (Infantry), (strBoneTarget), (), ())

 protected:
  using Infantry::Infantry;

  virtual void BeginAttack() { RaiseGun(); }  // once he faces the player
  virtual void OpenFire();                    // once the gun is on him
  void RaiseGun();
  void StartOver() { phase_ = Phase::Waiting; }
  // At the end of a firing clip: plays it again until it has run `cycles` times, then reloads.
  // False once the burst is over.
  bool GoOnFiring(int clip, int cycles);

 private:
  enum class Phase { Waiting, Preparing, Aiming, Firing };

  void Aim(float deltaTime);

  GunAim aim_;
  Phase phase_ = Phase::Waiting;
};

}  // namespace game
