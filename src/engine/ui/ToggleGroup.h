#pragma once

#include "engine/ui/Toggle.h"

namespace engine {

// Of all toggles below it, at most one is on.
class ToggleGroup : public Element {
 public:
  bool mayBeEmpty = false;  // tapping the chosen one switches it off

  void SwitchOffOthers(const Toggle& chosen);

  BOOST_DESCRIBE_CLASS(ToggleGroup, (Element), (mayBeEmpty), (), ())
};

}  // namespace engine
