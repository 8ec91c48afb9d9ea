/*
 * Maps vertices and clip areas by `look`, and tints the vertices, before they reach the target
 * painter.
 */
#include "engine/ui/ShadedPainter.h"

namespace engine {

void ShadedPainter::DrawTriangles(const Texture* texture, std::span<const Vertex> vertices,
                                  std::span<const int> indices, Blend blend) {
  // The input is const, so each call overwrites the lent buffer with a changed copy.
  changed_.assign(vertices.begin(), vertices.end());
  for (Vertex& vertex : changed_) {
    vertex.position = look.map.Point(vertex.position);
    vertex.color = vertex.color * look.tint;
  }
  target_.DrawTriangles(texture, changed_, indices, blend);
}

void ShadedPainter::PushClip(const Rect& area) { target_.PushClip(BoundsOf(area, look.map)); }

}  // namespace engine
