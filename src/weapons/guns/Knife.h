#pragma once

#include <boost/describe/class.hpp>

#include "weapons/guns/Blade.h"

namespace game {

// The hammer and the axe: one blow a swing, for the first one in reach.
class Knife final : public Blade {
 public:
  float XOffset = -0.7f;  // units, when he looks left

  void Show(PlayerMain& player, TrackEntry& entry) override;
  void TriggerEntered(Collider& other) override;

  BOOST_DESCRIBE_CLASS(Knife, (), (XOffset), (), ())
};

}  // namespace game
