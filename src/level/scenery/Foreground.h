#pragma once

#include <boost/describe/class.hpp>
#include <vector>

#include "core/Game.h"
#include "engine/Component.h"

namespace game {

class ParallaxLayer;
class Terrain;

// The dark strip close before the camera, along the lower edge of the view: ferns, dunes, ropes. It
// passes by a little faster than the ground, and ducks wherever somebody could stand behind it.
class Foreground : public Component {
 public:
  static constexpr int kOrder = order::kFollowers;

  void AfterUpdates() override;

  BOOST_DESCRIBE_CLASS(Foreground, (), (), (), ())

 private:
  void Dress();
  float LowestGround(float from, float to) const;

  Ref<ParallaxLayer> backdrop_;  // that it was made for
  std::vector<Ref<Terrain>> banks_;
  Vec2 size_;       // units, of one picture
  float sunk_ = 0;  // units below the edge of the view
};

}  // namespace game
