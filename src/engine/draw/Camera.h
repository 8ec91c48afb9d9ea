#pragma once

#include <boost/describe/class.hpp>

#include "engine/Component.h"
#include "engine/Layers.h"
#include "engine/Math.h"

namespace engine {

// Looks at the scene from its object's place. The view keeps its height on any screen; the width
// follows the screen's shape.
class Camera : public Component {
 public:
  float orthographicSize = 3.6f;  // half the height of the view, world units
  Color background{0.1f, 0.1f, 0.14f, 1};
  bool clears = true;                   // fills its part with the background before it draws
  LayerMask layers = LayerMask::All();  // of the objects that it shows
  Rect part{{0, 0}, {1, 1}};            // of the screen that it draws into, from the bottom left
  int order = 0;                        // cameras with higher orders draw on top
  Vec2 shake;                           // moves the view, but nothing that follows the camera

  // The active camera that draws first; absent if there is none.
  static Ref<Camera> Main();

  Vec2 ViewSize() const;
  Vec2 Center() const;
  Rect View() const;  // what it sees; with a turned camera, the box around that
  Affine WorldToView() const;
  // Points of the view go from (0, 0), bottom left, to (1, 1); points of the screen are pixels from
  // its bottom left corner, as touches are.
  Vec2 WorldToView(Vec2 world) const { return WorldToView().Point(world); }
  Vec2 ViewToWorld(Vec2 view) const { return WorldToView().Inverse().Point(view); }
  Vec2 WorldToScreen(Vec2 world) const;
  Vec2 ScreenToWorld(Vec2 pixels) const;

  void WhenSwitchedOn() override;
  void WhenSwitchedOff() override;

  BOOST_DESCRIBE_CLASS(Camera, (), (orthographicSize, background, clears, layers, part, order), (),
                       ())
};

}  // namespace engine
