#pragma once

#include <boost/describe/class.hpp>

#include "core/Game.h"
#include "engine/ui/Label.h"

namespace game {

// Lets a text that is too long for its window pass by, again and again.
class EffMissionText final : public Component {
 public:
  Ref<Label> text;
  Vec2 startPoint;
  float viewSize = 0;  // the window's width

  void Active();
  void Deactive();

  void EachFrame() override;

  BOOST_DESCRIBE_CLASS(EffMissionText, (), (text, startPoint, viewSize, Active, Deactive), (), ())

 private:
  Vec2 targetPoint;
  bool canScroll = false;
};

}  // namespace game
