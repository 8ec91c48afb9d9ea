/*
 * Switches by tap or by Set, which also tells the group and the bindings.
 */
#include "engine/ui/Toggle.h"

#include "engine/ui/ToggleGroup.h"

namespace engine {

void Toggle::Arrange() {
  if (mark) mark->Switch(isOn);
}

void Toggle::Choose() {
  const Ref<ToggleGroup> group = object().FindInParents<ToggleGroup>();
  if (!isOn || !group || group->mayBeEmpty) Set(!isOn);
}

void Toggle::Set(bool on) {
  if (isOn == on) return;
  isOn = on;
  Arrange();
  const Ref<ToggleGroup> group = object().FindInParents<ToggleGroup>();
  // Only switching on reaches the group, so its Set(false) calls on the others end there.
  if (on && group) group->SwitchOffOthers(*this);
  changed(on);
}

}  // namespace engine
