#pragma once

#include "weapons/guns/MuzzleGun.h"

namespace game {

// A gun that fires no shots: it works for as long as the trigger is held, and spends its
// ammunition in ticks.
class ContinuousGun : public MuzzleGun {
 public:
  void OnUpdate(float deltaTime) final;
  void OnResetBullet() final { cacheGunProfile->OnResetBullet(); }

 protected:
  using MuzzleGun::MuzzleGun;

  virtual void Work() = 0;  // one frame
  virtual void Rest() = 0;
  // True once for every reload time, with a shake of the camera.
  bool Tick();

 private:
  bool AreHandsBusy() const;

  float timeShooting = -1;  // level time of the last tick
};

}  // namespace game
