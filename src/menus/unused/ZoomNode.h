#pragma once

#include <boost/describe/class.hpp>
#include <functional>
#include <vector>

#include "core/Game.h"
#include "engine/ui/UiRect.h"

namespace game {

// An item of a carousel.
class ZoomNode final : public Component {
 public:
  std::function<void(bool isMiddle)> actionMider;
  Ref<UiRect> rectTransNode;  // without one, its own
  Vec2 normalSize;

  void SetSizeNode(float size);

  void AtCreation() override;

  BOOST_DESCRIBE_CLASS(ZoomNode, (), (rectTransNode, SetSizeNode), (), ())

 private:
  float oldSize = 1;
};

}  // namespace game
