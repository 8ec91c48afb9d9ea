#pragma once

#include <boost/describe/class.hpp>
#include <vector>

#include "engine/draw/Material.h"

namespace engine {

// A surface with a repeating, scrolling texture: one unit wide and high around the object, or as
// its outline says. On an outline the texture repeats at its own size.
class MeshRenderer : public Drawable {
 public:
  Material material;
  std::vector<Vec2> outline;  // corners in order; read when the component is switched on

  void WhenSwitchedOn() override;
  void Draw(Painter& painter) override;
  Rect Bounds() const override;

  BOOST_DESCRIBE_CLASS(MeshRenderer, (Drawable), (material, outline), (), ())

 private:
  std::vector<Vertex> corners_;  // of the object's space
  std::vector<Vertex> placed_;
  std::vector<int> indices_;
  Rect area_;
};

}  // namespace engine
