#pragma once

#include <boost/describe.hpp>
#include <boost/describe/enum.hpp>
#include <string>
#include <vector>

#include "core/Game.h"
#include "engine/Component.h"

namespace game {

// Strews small scenery along the bank on its object, clear of all that the level has placed. The
// same bank always gets the same.
class Strewn : public Component {
 public:
  enum Where { Anywhere, Outside, Inside };
  BOOST_DESCRIBE_NESTED_ENUM(Where, Anywhere, Outside, Inside)

  struct Kind {
    std::string what;  // a template
    float every = 4;   // units between two, on average
    float width = 1;   // units that it needs for itself
    Where where = Anywhere;
    BOOST_DESCRIBE_CLASS(Kind, (), (what, every, width, where), (), ())
  };

  std::vector<Kind> kinds;  // the first ones choose their places first
  float density = 1;
  int seed = 0;

  void AtStart() override;

  BOOST_DESCRIBE_CLASS(Strewn, (), (kinds, density, seed), (), ())
};

}  // namespace game
