#pragma once

#include <algorithm>
#include <cstdint>
#include <span>

// A fuzzer's input as steps: a byte that says what happens, a length, and so many bytes.
template <class Step>
void ForEachStep(std::span<const std::uint8_t> input, const Step& step) {
  while (input.size() >= 2) {
    const auto bytes = input.subspan(2, std::min<size_t>(input[1], input.size() - 2));
    step(input[0], bytes);
    input = input.subspan(2 + bytes.size());
  }
}
