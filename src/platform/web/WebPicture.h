#pragma once

#include <optional>
#include <string_view>

#include "engine/draw/Picture.h"

namespace platform {

constexpr int kLargestWebPicture = 512;  // pixels a side

bool IsPng(std::string_view file);
// A PNG or JPEG from a stranger. Absent if it is anything else, damaged or too large.
std::optional<engine::Picture> DecodeWebPicture(std::string_view file);

}  // namespace platform
