#pragma once

#include <boost/describe/class.hpp>

#include "core/CachingComponent.h"
#include "engine/data/Binding.h"

namespace game {

class BaseEnemy;

// Stands beside what draws an enemy and tells the enemy whether it is in view.
class SpriteVisible : public CachingComponent {
 public:
  Ref<BaseEnemy> baseEnemy;  // else the one on its own object
  Bindings OnVisible;
  Bindings OnInvisible;

  void AtCreation() override;
  void BecameVisible() override;
  void BecameInvisible() override;

  BOOST_DESCRIBE_CLASS(SpriteVisible, (), (baseEnemy, OnVisible, OnInvisible), (), ())
};

}  // namespace game
