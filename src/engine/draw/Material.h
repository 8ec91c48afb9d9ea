#pragma once

#include <boost/describe/class.hpp>

#include "engine/draw/Painter.h"

namespace engine {

// What a mesh, a line or a trail is filled with.
struct Material {
  Asset<Sprite> texture;  // without one, plain colour
  Vec2 offset;            // scrolls the texture; 1 is its whole width or height
  Vec2 tiling{1, 1};      // how often it repeats
  Color tint;
  Blend blend = Blend::Normal;

  // Draws triangles whose uv go from (0, 0), bottom left, to (1, 1) across the whole shape.
  void Fill(Painter& painter, std::span<const Vertex> vertices, std::span<const int> indices) const;

  BOOST_DESCRIBE_CLASS(Material, (), (texture, offset, tiling, tint, blend), (), ())
};

}  // namespace engine
