#pragma once

#include "engine/ui/Pressable.h"

namespace engine {

// A switch, or with others below a ToggleGroup, one choice of several.
class Toggle : public Pressable {
 public:
  bool isOn = false;
  Ref<SceneObject> mark;  // shown while it is on
  Bindings changed;       // with the new state

  // Tells what is new; writing `isOn` changes the state silently.
  void Set(bool on);
  void Arrange() override;

  BOOST_DESCRIBE_CLASS(Toggle, (Pressable), (isOn, mark, changed, Set), (), ())

 protected:
  void Choose() override;
};

}  // namespace engine
