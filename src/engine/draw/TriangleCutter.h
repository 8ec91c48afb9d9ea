#pragma once

#include <span>
#include <vector>

#include "engine/draw/Surface.h"

namespace engine {

// SDL's renderer for machines without a graphics chip counts with 32 bits, and reads beyond the
// texture when a triangle needs more. This one leaves it triangles that it can draw.
class TriangleCutter {
 public:
  // Leaves out what lies outside of the view. `texels` is the texture's longer side.
  void Cut(std::span<const Surface::Corner> corners, std::span<const int> indices, const Rect& view,
           int texels);
  std::span<const Surface::Corner> corners() const { return corners_; }
  std::span<const int> indices() const { return indices_; }

 private:
  void Add(int a, int b, int c);
  int AddMiddle(int a, int b);

  Rect view_;
  float texels_ = 0;
  std::vector<Surface::Corner> corners_;
  std::vector<int> indices_;
};

}  // namespace engine
