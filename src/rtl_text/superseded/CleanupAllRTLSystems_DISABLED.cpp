/*
 * Destroys the scene objects that carry old text systems or are named like them, logging each one
 * and then the total.
 */
#include "rtl_text/superseded/CleanupAllRTLSystems_DISABLED.h"

namespace game {

void CleanupAllRTLSystems_DISABLED::DisableOldComponents(const OldSystems::Names& names) {
  int count = 0;
  for (const Ref<Component>& old : OldSystems::Components(names, OldSystems::Match::Fragment)) {
    // One object can hold several matches, so an earlier Destroy may have taken this one along.
    // The name is logged first because the component goes with its object.
    if (!old) continue;
    Log::Info("[CleanupAllRTLSystems] Disabled: ", old->type().name);
    old->object().Destroy();
    ++count;
  }
  Log::Info("[CleanupAllRTLSystems] Disabled ", count, " old RTL components");
}

void CleanupAllRTLSystems_DISABLED::DestroyOldGameObjects(const OldSystems::Names& names) {
  int count = 0;
  for (const Ref<SceneObject>& old : OldSystems::Objects(names, SceneObject::Reach::All)) {
    if (!old) continue;
    Log::Info("[CleanupAllRTLSystems] Destroyed GameObject: ", old->name);
    old->Destroy();
    ++count;
  }
  Log::Info("[CleanupAllRTLSystems] Destroyed ", count, " old RTL GameObjects");
}

}  // namespace game
