#pragma once

#include <boost/describe/class.hpp>
#include <functional>

#include "core/Game.h"
#include "enemies/IHealth.h"
#include "engine/Component.h"

namespace game {

// The bolt of one of the UFO's units.
class SkillSet_Boss5_2 final : public Component {
 public:
  std::function<void(IHealth&)> OnSkillSet;

  void TriggerEntered(Collider& other) override;

  BOOST_DESCRIBE_CLASS(SkillSet_Boss5_2, (), (), (), ())
};

}  // namespace game
