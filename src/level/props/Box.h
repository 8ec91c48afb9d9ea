/*
 * A destructible box whose health is reset by InitObject, at creation or on a later call.
 */
#pragma once

#include <boost/describe.hpp>

#include "core/CachingComponent.h"
#include "core/Game.h"
#include "enemies/IHealth.h"
#include "engine/Routine.h"
#include "engine/motion/FrameAnimator.h"
#include "weapons/EWeapon.h"

namespace game {

// A box that breaks at the first shot.
class Box : public CachingComponent, public IHealth {
 public:
  static constexpr const char* KEY_DIE = "die";

  Ref<FrameAnimator> animator;

  void InitObject() override;
  // Adds hp to the health, so damage comes in as a negative number.
  void AddHealthPoint(float hp, EWeapon lastWeapon) override;
  float GetHealthPoint() const { return hp; }
  Routine Hide();

  void AtCreation() override { InitObject(); }

  BOOST_DESCRIBE_CLASS(Box, (), (animator), (), ())

 private:
  void SetSolid(bool isSolid);

  // Zero counts as broken, so hits do nothing until InitObject has run.
  float hp = 0;
};

}  // namespace game
