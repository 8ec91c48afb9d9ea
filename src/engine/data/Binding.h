#pragma once

#include <functional>
#include <string>
#include <variant>
#include <vector>

namespace engine {

// What an interface event carries: nothing, or the new value of a toggle, slider or text field.
using EventValue = std::variant<std::monostate, bool, float, std::string>;

// One line of "when this happens, call that", written in a scene file:
//   { "to": "Managers/HUD", "call": "HUDManager.OnPauseGame", "with": 3 }
// Without "with", an operation that takes an argument gets the event's own value.
struct Binding {
  std::function<void(const EventValue&)> call;
};

// An event that scene files connect. Code may add calls of its own.
struct Bindings {
  std::vector<Binding> calls;

  void Add(std::function<void()> call) {
    calls.push_back({[call = std::move(call)](const EventValue&) { call(); }});
  }
  void operator()(const EventValue& value = {}) const {
    for (size_t i = 0; i < calls.size(); ++i) calls[i].call(value);
  }
};

}  // namespace engine
