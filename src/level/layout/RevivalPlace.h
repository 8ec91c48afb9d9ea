#pragma once

#include <boost/describe.hpp>

#include "core/Game.h"
#include "engine/Component.h"
#include "engine/SceneObject.h"
#include "engine/World.h"
#include "gameplay/GameManager.h"
#include "level/scripts/ListRevival.h"

namespace game {

// A place where the player may come back to life. It enters itself in the level's list.
class RevivalPlace : public Component {
 public:
  void AtStart() override {
    if (const Ref<ListRevival> list = world().FindFirst<ListRevival>())
      list->ListObject.push_back(object());
    Game().listRevival.push_back(object());
  }

  BOOST_DESCRIBE_CLASS(RevivalPlace, (), (), (), ())
};

}  // namespace game
