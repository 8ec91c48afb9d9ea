#pragma once

#include <boost/describe/class.hpp>
#include <utility>

#include "core/Game.h"
#include "engine/Component.h"
#include "engine/Math.h"

namespace game {

// Where a boss's fight takes place: what a usual screen shows of it. Its sides are walls, and the
// boss takes his bearings from it, so the fight is the same on every screen.
class Arena : public Component {
 public:
  // From `foot` up, with a view of that size. A narrow screen shows more above it, and more ground,
  // so that nobody stands behind the controls; a wide one what lies beside it.
  static void Show(Vec2 foot, float viewSize, float seconds = 0);
  static Rect Bounds();  // of the view, as long as there is no arena
  // Between which the soldier stays: what the view's boundaries open, and all that is seen of the
  // arena, which may be more.
  static std::pair<float, float> Sides();
  static float Middle() { return Bounds().Center().x; }
  static float HalfWidth() { return Bounds().Size().x / 2; }

  BOOST_DESCRIBE_CLASS(Arena, (), (), (), ())

 private:
  static Ref<Arena> shown_;
  Rect bounds_;
};

}  // namespace game
