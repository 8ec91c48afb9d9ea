#pragma once

#include "engine/data/Binding.h"
#include "engine/ui/Image.h"
#include "engine/ui/TouchListener.h"

namespace engine {

// A value on a line. With `interactable` off it is a bar that only shows.
class Slider : public Element, public TouchListener, public DragListener {
 public:
  float value = 0;
  float min = 0;
  float max = 1;
  bool wholeNumbers = false;
  bool interactable = true;
  Ref<Image> fill;          // its fill amount follows the value
  Ref<SceneObject> handle;  // moves from one end of this element to the other
  Bindings changed;         // by a finger; with the new value

  void Arrange() override;
  void Pressed(const Finger& finger) override { SetFrom(finger); }
  void Dragged(const Finger& finger) override { SetFrom(finger); }

  BOOST_DESCRIBE_CLASS(Slider, (Element),
                       (value, min, max, wholeNumbers, interactable, fill, handle, changed), (), ())

 private:
  float Fraction() const { return max == min ? 0 : Clamp01((value - min) / (max - min)); }
  void SetFrom(const Finger& finger);
};

}  // namespace engine
