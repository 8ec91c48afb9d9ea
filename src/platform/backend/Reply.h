#pragma once

#include <functional>
#include <optional>
#include <string>
#include <variant>

namespace platform {

// What a hosted service answers, on the main thread. Without a value and without an error it has
// nothing under that name.
template <class T>
struct Reply {
  std::optional<T> value;
  std::string error;
};

template <class T>
using Answer = std::function<void(Reply<T>)>;

using Done = std::monostate;  // the value of a request that only changes something

}  // namespace platform
