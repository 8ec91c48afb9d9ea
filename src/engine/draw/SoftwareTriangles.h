#pragma once

#include <span>
#include <vector>

#include "engine/draw/Surface.h"

namespace engine {

// Triangles as they suit SDL's renderer for machines without a graphics chip. It copies upright
// pictures several times as quickly as others, if it recognises them. It counts with 32 bits, and
// reads beyond the texture when a triangle needs more.
class SoftwareTriangles {
 public:
  struct Target {
    Vec2 size;    // in the units of corners
    Vec2 pixels;  // for each of them
  };
  struct UprightPicture {
    Rect area;
    Rect uv;
    std::uint32_t color;
  };
  void Set(std::span<const Surface::Corner> corners, std::span<const int> indices,
           const Target& target, Vec2 texels);
  std::span<const Surface::Corner> corners() const { return corners_; }
  std::span<const int> indices() const { return indices_; }

 private:
  bool AddPicture(const UprightPicture& picture);
  void AddTriangle(const Surface::Corner& a, const Surface::Corner& b, const Surface::Corner& c);

  Target target_;
  Vec2 texels_;  // of the whole texture
  std::vector<Surface::Corner> corners_;
  std::vector<int> indices_;
};

}  // namespace engine
