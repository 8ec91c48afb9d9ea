#pragma once

#include <cstdint>
#include <string>
#include <string_view>
#include <vector>

#include "engine/Math.h"

namespace engine {

// Pixels in rows from the top; each is the bytes red, green, blue and alpha.
struct Picture {
  int width = 0;
  int height = 0;
  std::vector<std::uint32_t> pixels;

  Picture() = default;
  Picture(int width, int height) : width(width), height(height), pixels(width * height) {}

  // From the content of a PNG, JPEG or SVG file. Throws if it is none of them.
  static Picture Decode(std::string_view file);
  bool SavePng(const std::string& path) const;

  // The game's own form for art: flat areas are short in it, and it is read several times faster.
  // Unpacking keeps the memory that the picture has.
  void Unpack(std::string_view packed);
  std::string Pack() const;
};

inline std::uint32_t PackedColor(const Color& color) {
  const auto byte = [](float part) {
    return static_cast<std::uint32_t>(Clamp01(part) * 255 + 0.5f);
  };
  return byte(color.r) | byte(color.g) << 8 | byte(color.b) << 16 | byte(color.a) << 24;
}

}  // namespace engine
