#pragma once

#include <vector>

#include "engine/draw/Painter.h"
#include "engine/ui/Element.h"

namespace engine {

// Passes drawing on with the look that the interface has at this place.
class ShadedPainter : public Painter {
 public:
  // `room` is lent, so that drawing does not allocate.
  ShadedPainter(Painter& target, std::vector<Vertex>& room) : target_(target), changed_(room) {}

  Look look;

  void DrawTriangles(const Texture* texture, std::span<const Vertex> vertices,
                     std::span<const int> indices, Blend blend) override;
  void PushClip(const Rect& area) override;
  void PopClip() override { target_.PopClip(); }

 private:
  Painter& target_;
  std::vector<Vertex>& changed_;
};

}  // namespace engine
