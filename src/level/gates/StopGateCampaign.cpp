#include "level/gates/StopGateCampaign.h"

#include "engine/physics/Collider.h"
#include "level/InLevel.h"
#include "level/gates/GateCampaign.h"

namespace game {

void StopGateCampaign::TriggerEntered(Collider& other) {
  if (IsKorrin(other)) Gate->ShowNewStart();
}

}  // namespace game
