#pragma once

#include <array>
#include <cstddef>
#include <utility>

namespace game {

// An array of things that cannot be moved: `make` makes each in its place, from its number.
template <size_t Count, class Make>
auto MakeArray(const Make& make) {
  return [&]<size_t... I>(std::index_sequence<I...>) {
    return std::array<decltype(make(0)), Count>{make(static_cast<int>(I))...};
  }
  (std::make_index_sequence<Count>());
}

}  // namespace game
