#pragma once

#include <boost/describe/class.hpp>

#include "weapons/guns/Blade.h"

namespace game {

// The sword: many light cuts as long as it touches somebody.
class KnifeSword final : public Blade {
 public:
  void TriggerHeld(Collider& other) override;
  void AddHPPlayer() {}  // its cuts heal nobody

  BOOST_DESCRIBE_CLASS(KnifeSword, (), (), (), ())

 private:
  float timecounter = 0;  // level time of the last cut
};

}  // namespace game
