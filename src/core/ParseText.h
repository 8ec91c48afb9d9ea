#pragma once

#include <cstdint>
#include <optional>
#include <string_view>

namespace game {

// Numbers and truths from texts, read the same way whatever the device's language. White space
// around them and a plus sign are fine; anything else makes them absent.
template <class Number>
std::optional<Number> ParseNumber(std::string_view text);
std::optional<bool> ParseBool(std::string_view text);  // "True" or "False", in any letter case

extern template std::optional<std::int32_t> ParseNumber(std::string_view text);
extern template std::optional<std::int64_t> ParseNumber(std::string_view text);
extern template std::optional<float> ParseNumber(std::string_view text);
extern template std::optional<double> ParseNumber(std::string_view text);

}  // namespace game
