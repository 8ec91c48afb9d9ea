#pragma once

#include <boost/describe/class.hpp>

#include "core/Game.h"
#include "engine/Component.h"

namespace game {

// A fist, a foot, a beak: it hurts who enters it while its owner has `col` switched on.
class HandBoss1_6 final : public Component {
 public:
  Ref<Collider> col;  // a trigger; else the one on its own object. At first it is off.
  float damage = 0;

  void SetDamage(float value) { damage = value; }

  void AtCreation() override;
  void TriggerEntered(Collider& other) override;

  BOOST_DESCRIBE_CLASS(HandBoss1_6, (), (col, damage), (), ())
};

}  // namespace game
