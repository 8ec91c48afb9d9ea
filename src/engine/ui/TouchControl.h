#pragma once

#include <boost/describe/enum.hpp>
#include <vector>

#include "engine/ui/Image.h"
#include "engine/ui/TouchListener.h"

namespace engine {

// A control for playing, at a place that the player may choose: so many percent of the free way
// from its side of the screen, and from the bottom. Its parent must fill the canvas.
class TouchControl : public Element, public TouchListener {
 public:
  enum class Side { Left, Right };
  BOOST_DESCRIBE_NESTED_ENUM(Side, Left, Right)

  Side side = Side::Left;
  float size = 2;  // tenths of the screen's height, on a usual screen
  Vec2 spacing;    // percent
  Ref<Image> base;
  // With a control to follow, it keeps this way from that one's middle to its own instead. In the
  // upper half of the screen it stands below that one, not above: there the bars have their place.
  Ref<TouchControl> follows;
  Vec2 offset;  // interface units

  // Takes its place, after `spacing` or the followed control changed.
  void Place();
  // Where the lower left corner lies with some spacing, in pixels of the screen, and back.
  Vec2 CornerAt(Vec2 spacing) const;
  Vec2 SpacingAt(Vec2 corner) const;
  // The way that it keeps from a middle at such a height, both in interface units.
  Vec2 OffsetAt(float height) const;

  void AtCreation() override { Place(); }

  BOOST_DESCRIBE_CLASS(TouchControl, (Element), (side, size, spacing, base, follows, offset), (),
                       ())

 protected:
  // That are on it, the newest one last: where a palm rests, a thumb still finds its control.
  std::vector<int> fingers_;

 private:
  Vec2 FreeWay() const;
};

}  // namespace engine
