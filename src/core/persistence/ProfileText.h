#pragma once

#include <array>
#include <cstdint>
#include <optional>
#include <string>
#include <string_view>

#include "core/Game.h"
#include "engine/Clock.h"
#include "engine/Math.h"

namespace game {

// How saved values are written. These texts are the save format.
std::string ProfileText(std::int32_t value);
std::string ProfileText(std::int64_t value);
std::string ProfileText(float value);
std::string ProfileText(double value);
std::string ProfileText(bool value);       // "True"
std::string ProfileText(LocalTime value);  // "03/07/2024 18:05:09": the seventh of March
std::string ProfileText(Vec2 value);       // "0.5,-2"
std::string ProfileText(const std::array<float, 3>& value);  // "1,2,3"
std::string ProfileText(const std::array<float, 4>& value);

// Reads what ProfileText wrote; absent when the text is something else.
template <class T>
std::optional<T> ParseProfileText(std::string_view text);

}  // namespace game
