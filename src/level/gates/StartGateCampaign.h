#pragma once

#include <boost/describe.hpp>

#include "core/Game.h"
#include "engine/Component.h"
#include "engine/SceneObject.h"

namespace game {

class GateCampaign;

// Before a gate, from a line on: the enemies that are left die, and the player runs on by himself.
class StartGateCampaign : public Component {
 public:
  Ref<GateCampaign> Gate;
  float RightBoundaryCameraStop = 160;
  Ref<SceneObject> triggerZone;  // the line

  void EachFrame() override;

  BOOST_DESCRIBE_CLASS(StartGateCampaign, (), (Gate, RightBoundaryCameraStop, triggerZone), (), ())
};

}  // namespace game
