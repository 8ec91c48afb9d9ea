#pragma once

#include <boost/describe/class.hpp>

#include "core/Game.h"
#include "engine/ui/UiRect.h"

namespace game {

// Screens are laid out for reading from the left. In Persian this mirrors the layout of all that
// stands below its object: places, anchors, rows, bars and the alignment of texts. Pictures stay as
// they are, except on objects with the tag "Points", such as arrows.
//
// Below an object with a `ReadingOrder` of its own that one decides, so `follows: false` keeps a
// part, such as a map, as it is. Copies that are made later need their own.
class ReadingOrder : public Component {
 public:
  bool follows = true;
  bool isLaidOutFromRight = false;  // then it is mirrored for every language but Persian

  static bool IsFromRight();
  static float Across(float x) { return IsFromRight() ? -x : x; }
  static void Follow(SceneObject& object);  // just this one, in the world too, if it has the tag
  static void PlaceAcross(UiRect& rect, float x);  // from its anchor, as if read from the left

  void AtCreation() override;

  BOOST_DESCRIBE_CLASS(ReadingOrder, (), (follows, isLaidOutFromRight), (), ())
};

}  // namespace game
