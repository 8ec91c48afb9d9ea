#pragma once

#include <boost/describe/class.hpp>

#include "core/Game.h"
#include "engine/Component.h"

namespace game {

// The T-Rex's breath: it hurts in every physics step that someone spends in its trigger.
class DinoFlame final : public Component {
 public:
  Ref<ParticleSystem> particle;
  float damage = 0;

  void Active();
  void Off();

  void TriggerHeld(Collider& other) override;

  BOOST_DESCRIBE_CLASS(DinoFlame, (), (particle), (), ())
};

}  // namespace game
