#pragma once

#include <boost/describe/class.hpp>

#include "core/Game.h"
#include "engine/Component.h"

namespace game {

class Boss5_2;

// The UFO's tractor beam: it hurts once, and draws in whom it has caught.
class SkillHut_Boss5_2 final : public Component {
 public:
  Ref<Boss5_2> boss52;

  void TriggerEntered(Collider& other) override;

  BOOST_DESCRIBE_CLASS(SkillHut_Boss5_2, (), (boss52), (), ())
};

}  // namespace game
