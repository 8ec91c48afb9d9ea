#pragma once

#include <vector>

#include "fx/FxFire.h"

namespace game {

class IToxic;

// The toxic cloud of a smoke grenade, which also slows down those inside.
class FxFire2 final : public FxFire {
 public:
  FxFire2() : FxFire(EGrenade::Smoke, 1) {}

  void TriggerEntered(Collider& other) override;
  void TriggerLeft(Collider& other) override;
  void WhenSwitchedOff() override;

  BOOST_DESCRIBE_CLASS(FxFire2, (FxFire), (), (), ())

 private:
  void Burn(const Ref<BaseEnemy>& enemy) override;

  std::vector<Ref<IToxic>> CachedToxic;  // one entry for each time that somebody came in
};

}  // namespace game
