#pragma once

#include <boost/describe/class.hpp>

#include "core/Game.h"
#include "engine/SceneObject.h"

namespace game {

// The blast of a bomb, or the small one of a shot.
class DemoEfBomb final : public Component {
 public:
  void Show(bool isBombEf) {
    object().SetLocalScale(Vec2{1, 1} * (isBombEf ? 1 : 0.5f));
    object().Child(isBombEf ? "explosion" : "bomno4")->Switch(true);
    After(isBombEf ? 0.8f : 0.5f, [this] { OnHide(); });
  }
  void OnHide() { object().Switch(false); }

  BOOST_DESCRIBE_CLASS(DemoEfBomb, (), (), (), ())
};

}  // namespace game
