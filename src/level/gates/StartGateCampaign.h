#pragma once

#include <boost/describe.hpp>

#include "core/Game.h"
#include "engine/Component.h"
#include "engine/camera/CameraZone.h"

namespace game {

class GateCampaign;

// Before a gate: the enemies that are left die, and the player runs on by himself.
class StartGateCampaign : public Component {
 public:
  Ref<GateCampaign> Gate;
  float RightBoundaryCameraStop = 160;
  Ref<CameraZone> triggerZone;

  void AtStart() override { triggerZone->entered.Add(this, &StartGateCampaign::StartRun); }

  BOOST_DESCRIBE_CLASS(StartGateCampaign, (), (Gate, RightBoundaryCameraStop, triggerZone), (), ())

 private:
  void StartRun();
};

}  // namespace game
