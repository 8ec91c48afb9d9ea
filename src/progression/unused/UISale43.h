#pragma once

#include <boost/describe/class.hpp>

#include "core/Game.h"
#include "engine/World.h"

namespace game {

// Shrinks a wide panel on screens that are narrower than about 16 : 9.
class UISale43 : public Component {
 public:
  Vec2 scaleTarget{1, 1};

  void AtStart() override {
    constexpr float kNarrow = 1.333f + 0.9f * 0.444f;  // width by height
    const Vec2 screen = world().services.device->ScreenSize();
    if (screen.x < kNarrow * screen.y) object().SetLocalScale(scaleTarget);
  }

  BOOST_DESCRIBE_CLASS(UISale43, (), (scaleTarget), (), ())
};

}  // namespace game
