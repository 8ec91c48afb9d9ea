#pragma once

#include <algorithm>
#include <functional>
#include <string>
#include <string_view>

#include "engine/data/Binding.h"

namespace engine {

// What a binding from a file calls. It knows its name, so that a script can check how it is wired.
struct NamedCall {
  std::string name;  // "HUDManager.OnPauseGame"
  std::function<void(const EventValue&)> call;

  void operator()(const EventValue& value) const { call(value); }
};

inline bool Calls(const Bindings& event, std::string_view name) {
  return std::ranges::any_of(event.calls, [name](const Binding& binding) {
    const NamedCall* named = binding.call.target<NamedCall>();
    return named && named->name == name;
  });
}

}  // namespace engine
