#pragma once

#include <boost/describe.hpp>

#include "core/Game.h"
#include "engine/Component.h"
#include "engine/SceneObject.h"
#include "engine/camera/NumericBoundaries.h"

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

 private:
  ViewHold hold_;  // until he comes out at the other end
};

}  // namespace game
