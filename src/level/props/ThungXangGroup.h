#pragma once

#include <boost/describe.hpp>
#include <vector>

#include "core/Game.h"
#include "engine/Component.h"
#include "engine/SceneObject.h"

namespace game {

class ThungXang;

// A stack of fuel barrels: the upper ones drop when one is gone.
class ThungXangGroup : public Component {
 public:
  std::vector<Ref<ThungXang>> ListThungXang;  // still standing
  Ref<SceneObject> GroupJump;                 // enemies jump over a single one,
  Ref<SceneObject> GroupWall;                 // and turn at more

  void RemoveObject(const ThungXang& thungxang);

  BOOST_DESCRIBE_CLASS(ThungXangGroup, (), (ListThungXang, GroupJump, GroupWall), (), ())
};

}  // namespace game
