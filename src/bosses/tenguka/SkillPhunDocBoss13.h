#pragma once

#include <boost/describe/class.hpp>

#include "core/Game.h"
#include "engine/Component.h"

namespace game {

// Tenguka's breath, which burns and poisons who stands in it.
class SkillPhunDocBoss13 final : public Component {
 public:
  float damage = 0;  // a second

  void Active();
  void Off();
  void TriggerHeld(Collider& other) override;

  BOOST_DESCRIBE_CLASS(SkillPhunDocBoss13, (), (), (), ())
};

}  // namespace game
