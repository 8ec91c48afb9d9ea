/*
 * Applies the spacing stored in the profile whenever the object is switched on, then places all
 * controls under the same parent again, itself included.
 */
#include "player/controls/editor/ControlOptionValue.h"

#include "core/persistence/ProfileManager.h"
#include "engine/ui/TouchControl.h"
#include "player/ControlProfile.h"

namespace game {

void ControlOptionValue::WhenSwitchedOn() {
  object().Find<TouchControl>()->spacing =
      ProfileManager::controlProfile->GetPosOption(control, option);
  // Some of its neighbours follow it.
  for (const auto& each : object().parent()->FindAllInChildren<TouchControl>()) each->Place();
}

}  // namespace game
