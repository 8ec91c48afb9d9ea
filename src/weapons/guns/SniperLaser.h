#pragma once

#include <boost/describe/class.hpp>

#include "core/Game.h"
#include "engine/Component.h"
#include "engine/Layers.h"

namespace engine {
class LineRenderer;
}

namespace game {

// The thin line of a sight, along the right axis of its object up to what a shot would meet.
class SniperLaser final : public Component {
 public:
  LayerMask maskLaserSniper;
  Ref<LineRenderer> lineRenderer;  // local, with two points

  void AfterUpdates() override;

  BOOST_DESCRIBE_CLASS(SniperLaser, (), (maskLaserSniper, lineRenderer), (), ())
};

}  // namespace game
