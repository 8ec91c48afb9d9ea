#pragma once

#include <vector>

#include "engine/draw/Painter.h"
#include "engine/ui/Element.h"

namespace engine {

class ShadedPainter;

// Draws a part of the interface in the order of its hierarchy: each object, then what stands below
// it; sprites, skeletons and particles as well. On an object inside a canvas, it takes that part
// out of the canvas and gives it a sorting of its own.
class CanvasLayer : public Drawable {
 public:
  static constexpr bool kDrawsFamily = true;

  CanvasLayer() { sortingLayer = "GUI_P"; }

  bool takesTouches = true;

  void Draw(Painter& painter) override;
  Rect Bounds() const override;

  // The topmost object that accepts touches at a point of the world.
  Ref<SceneObject> ObjectAt(Vec2 point) const;

  BOOST_DESCRIBE_CLASS(CanvasLayer, (Drawable), (takesTouches), (), ())

 private:
  void DrawFamily(const SceneObject& object, ShadedPainter& painter) const;
  SceneObject* FindAt(SceneObject& object, Vec2 point) const;
  bool IsElsewhere(const SceneObject& object) const;
  std::vector<Vertex> room_;
};

// The look that the elements around an object give it.
Look LookOf(const SceneObject& object);

}  // namespace engine
