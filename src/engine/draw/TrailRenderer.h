#pragma once

#include <boost/describe/class.hpp>
#include <vector>

#include "engine/draw/Ribbon.h"

namespace engine {

// The wake of a moving object. It narrows and fades toward its end.
class TrailRenderer : public Drawable {
 public:
  static constexpr int kOrder = order::kEffects;

  float time = 0.3f;   // s until a point of it is gone
  float width = 0.2f;  // world units, at the object
  float endWidth = 0;
  Color startColor;
  Color endColor{1, 1, 1, 0};
  Material material;

  // Forgets the way so far, as a pooled object must before it starts from elsewhere.
  void Clear() { way_.clear(); }

  void AfterUpdates() override;
  void WhenSwitchedOff() override { Clear(); }
  void Draw(Painter& painter) override;
  Rect Bounds() const override;

  BOOST_DESCRIBE_CLASS(TrailRenderer, (Drawable),
                       (time, width, endWidth, startColor, endColor, material, Clear), (), ())

 private:
  struct Step {
    Vec2 position;
    float age;  // s
  };
  void Lay() const;
  std::vector<Step> way_;  // oldest first
  mutable Ribbon ribbon_;
};

}  // namespace engine
