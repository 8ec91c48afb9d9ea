#pragma once

#include <boost/describe.hpp>

#include "core/Game.h"
#include "engine/Component.h"
#include "engine/physics/Collider.h"

namespace game {

class Dalan;

// The part of a rolling stone that hurts, once on each way down.
class DalanAttack : public Component {
 public:
  Ref<Dalan> dalan;
  bool isAttack = false;  // it has

  void WhenSwitchedOn() override { isAttack = false; }
  void TriggerEntered(Collider& other) override;

  BOOST_DESCRIBE_CLASS(DalanAttack, (), (dalan), (), ())
};

}  // namespace game
