#pragma once

#include <span>
#include <vector>

#include "engine/draw/Material.h"

namespace engine {

// A strip along points, as lines and trails draw it.
class Ribbon {
 public:
  void Clear() { points_.clear(); }
  void Add(Vec2 position, float width, const Color& color) {
    points_.push_back({position, width, color});
  }
  Rect Bounds() const;
  // The materials lie over one another. Each runs once along the whole ribbon.
  void Draw(Painter& painter, std::span<const Material> materials);

 private:
  struct Point {
    Vec2 position;
    float width;
    Color color;
  };
  Vec2 SideOf(size_t point) const;

  std::vector<Point> points_;
  std::vector<Vertex> vertices_;
  std::vector<int> indices_;
};

}  // namespace engine
