#pragma once

#include <boost/describe.hpp>
#include <string>
#include <vector>

#include "core/Game.h"
#include "engine/Component.h"

namespace game {

// Strews small scenery along the bank on its object. The same bank always gets the same.
class Strewn : public Component {
 public:
  struct Kind {
    std::string what;  // a template
    float every = 4;   // units between two, on average
    float width = 1;   // units that it needs for itself
    BOOST_DESCRIBE_CLASS(Kind, (), (what, every, width), (), ())
  };

  std::vector<Kind> kinds;  // the first ones choose their places first
  float density = 1;
  int seed = 0;

  void AtStart() override;

  BOOST_DESCRIBE_CLASS(Strewn, (), (kinds, density, seed), (), ())
};

}  // namespace game
