/*
 * Starts the gate's fade once the running player has passed this object.
 */
#include "level/gates/StopGateCampaign.h"

#include "level/InLevel.h"
#include "level/gates/GateCampaign.h"

namespace game {

void StopGateCampaign::EachFrame() {
  if (Gate->isStartRun && IsBeyond(object())) Gate->ShowNewStart();
}

}  // namespace game
