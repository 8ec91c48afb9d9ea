#pragma once

#include "engine/Math.h"
#include "engine/Ref.h"

namespace engine {

// A finger on the interface, or the mouse, which is finger 0.
struct Finger {
  int id = 0;
  Vec2 pixels;     // on the screen, from its bottom left corner
  Vec2 world;      // the point of the world under it, where the canvases stand
  Vec2 moved;      // interface units since the last frame
  Vec2 travelled;  // interface units since it came down
};

// Components that hear of fingers that came down on their object, or on something below it that
// does not listen itself.
class TouchListener {
 public:
  virtual ~TouchListener() = default;
  virtual void Pressed(const Finger&) {}
  virtual void Held(const Finger&) {}      // each frame in between
  virtual void Released(const Finger&) {}  // wherever the finger is; also when a drag takes it away
  virtual void Clicked(const Finger&) {}   // it was released on the same object
};

// Components that are dragged. A finger that has moved some way leaves what it pressed for the
// nearest of them at or above it.
class DragListener {
 public:
  virtual ~DragListener() = default;
  virtual void DragBegan(const Finger&) {}
  virtual void Dragged(const Finger&) = 0;
  virtual void DragEnded(const Finger&) {}
  virtual void WheelTurned(float /*notches*/) {}  // with the mouse over it
};

}  // namespace engine
