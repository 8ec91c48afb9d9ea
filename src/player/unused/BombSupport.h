#pragma once

#include <boost/describe/class.hpp>

#include "core/CachingComponent.h"
#include "engine/Layers.h"
#include "engine/Math.h"

namespace game {

// The bomber's bomb. However its fall ends, it hurts the enemies around.
class BombSupport final : public CachingComponent {
 public:
  bool isInit = false;  // it falls
  LayerMask layermask;  // what the blast reaches

  void Create(Vec2 position);
  void UpdateBomb(float deltaTime);
  void WhenSwitchedOff() override;

  BOOST_DESCRIBE_CLASS(BombSupport, (), (layermask), (), ())
};

}  // namespace game
