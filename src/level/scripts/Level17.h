#pragma once

#include <boost/describe.hpp>

#include "core/Game.h"
#include "engine/Component.h"

namespace game {

class GateCampaign;
class ParallaxLayer;

// Changes the backdrop in the dark of a gate. The camera takes the new one over, and scales it.
class Level17 : public Component {
 public:
  Ref<GateCampaign> gate;
  Ref<ParallaxLayer> Layer1, Layer2;
  bool isInit = false;

  void AtStart() override;

  BOOST_DESCRIBE_CLASS(Level17, (), (gate, Layer1, Layer2), (), ())
};

}  // namespace game
