#pragma once

#include <boost/describe/class.hpp>
#include <vector>

#include "core/Game.h"
#include "engine/ui/Image.h"
#include "engine/ui/Label.h"

namespace game {

// A bar that counts up to `y`, and starts anew at each threshold on its way.
class Test : public Component {
 public:
  std::vector<float> s;  // the thresholds, ascending
  float y = 0;
  int n = 0;        // the last threshold that `y` reaches
  int old = 0;      // the threshold in hand; -1 before the first
  float x = 0;      // shown
  float z = 0;      // where this stretch ends
  float t = 0;      // where it began
  float delta = 0;  // a frame
  Ref<Image> raw;
  Ref<Label> txt;
  Ref<Image> imgCurrent;
  Ref<Image> imgNext;
  std::vector<Asset<Sprite>> sprites;  // one more than thresholds

  void WhenSwitchedOn() override;

  BOOST_DESCRIBE_CLASS(Test, (), (s, y, n, old, x, z, raw, txt, imgCurrent, imgNext, sprites), (),
                       ())

 private:
  void Set();
  Routine Count();
};

}  // namespace game
