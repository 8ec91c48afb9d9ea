#pragma once

#include <boost/describe.hpp>

#include "core/Game.h"
#include "engine/Component.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Collision.h"

namespace game {

// A floor with a parapet: whoever stands on it is drawn behind it.
class AutoSortLayer : public Component {
 public:
  bool isInit = false;

  void EachFrame() override;
  void Collided(const Collision& collision) override { Sort(collision.other, true); }
  void CollisionEnded(Collider& other) override { Sort(other, false); }

  BOOST_DESCRIBE_CLASS(AutoSortLayer, (), (), (), ())

 private:
  static void Sort(const Collider& who, bool standsHere);
};

}  // namespace game
