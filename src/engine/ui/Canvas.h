#pragma once

#include "engine/draw/Camera.h"
#include "engine/ui/CanvasLayer.h"

namespace engine {

// The top of an interface. Its object follows the camera, and is scaled so that one unit below it
// is one pixel of a screen 720 pixels high. Sprites, skeletons and particles can stand below it
// too; a scale of 100 gives them the size that they have in the world.
class Canvas : public CanvasLayer {
 public:
  static constexpr float kHeight = 720;  // interface units

  Ref<Camera> camera;     // without one, the main camera
  bool isHidden = false;  // neither drawn nor touched, though all below it goes on

  UiRect& rect() const { return UiRect::Of(object()); }
  // Takes its place before the camera, and arranges what stands below it.
  void Arrange();
  // Where a point of the screen, in pixels, lies on the canvas, as a point of the world.
  Vec2 PointAt(Vec2 pixels) const;

  void AtCreation() override;
  void WhenSwitchedOn() override;
  void WhenSwitchedOff() override;

  BOOST_DESCRIBE_CLASS(Canvas, (CanvasLayer), (camera, isHidden), (), ())
};

}  // namespace engine
