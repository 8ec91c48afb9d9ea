#pragma once

#include <boost/describe/class.hpp>
#include <functional>

#include "core/Game.h"
#include "engine/Component.h"

namespace game {

class IHealth;

// One of the Heavy Mech's weapons. It only tells whom it touches; the mech knows what that costs.
class SkillBoss5_1 final : public Component {
 public:
  std::function<void(IHealth&)> AttackDamage;

  void TriggerEntered(Collider& other) override;

  BOOST_DESCRIBE_CLASS(SkillBoss5_1, (), (), (), ())
};

}  // namespace game
