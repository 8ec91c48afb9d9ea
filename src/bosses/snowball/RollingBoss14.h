#pragma once

#include <boost/describe/class.hpp>

#include "core/Game.h"
#include "engine/Component.h"

namespace game {

// What runs over the player's side while the yeti rolls. Being invisible is no help.
class RollingBoss14 final : public Component {
 public:
  Ref<Collider> box;

  void Active(float damage);
  void InActive();
  void TriggerEntered(Collider& other) override;

  BOOST_DESCRIBE_CLASS(RollingBoss14, (), (box), (), ())

 private:
  float damage_ = 0;
};

}  // namespace game
