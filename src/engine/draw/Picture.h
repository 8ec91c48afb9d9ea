#pragma once

#include <cstdint>
#include <string>
#include <string_view>
#include <vector>

namespace engine {

// Pixels in rows from the top; each is the bytes red, green, blue and alpha.
struct Picture {
  int width = 0;
  int height = 0;
  std::vector<std::uint32_t> pixels;

  Picture() = default;
  Picture(int width, int height) : width(width), height(height), pixels(width * height) {}

  // From a PNG or JPEG file. Throws if the file is neither.
  static Picture Decode(std::string_view file);
  bool SavePng(const std::string& path) const;
};

}  // namespace engine
