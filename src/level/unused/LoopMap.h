#pragma once

#include <boost/describe/class.hpp>
#include <vector>

#include "core/InScene.h"
#include "engine/draw/Painter.h"

namespace game {

// A strip of scenery without an end: the piece that leaves the view goes to the other end.
class LoopMap : public Component, public InScene<LoopMap> {
 public:
  std::vector<Ref<Drawable>> listBoxMap;
  static inline float allMapSize = 0;  // width of all pieces

  void AtStart() override;
  void EachFrame() override;

  BOOST_DESCRIBE_CLASS(LoopMap, (), (listBoxMap), (), ())
};

}  // namespace game
