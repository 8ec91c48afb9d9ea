/*
 * Switches the others off through Set, so those that were on fire `changed`.
 */
#include "engine/ui/ToggleGroup.h"

namespace engine {

void ToggleGroup::SwitchOffOthers(const Toggle& chosen) {
  for (const Ref<Toggle>& toggle : object().FindAllInChildren<Toggle>())
    if (toggle && toggle != &chosen) toggle->Set(false);
}

}  // namespace engine
