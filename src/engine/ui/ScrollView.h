#pragma once

#include "engine/data/Binding.h"
#include "engine/ui/Element.h"
#include "engine/ui/TouchListener.h"

namespace engine {

// A window on something larger, which a finger moves. It rolls on when let go, and springs back
// from beyond its ends.
class ScrollView : public Element, public DragListener {
 public:
  Ref<UiRect> content;  // without one, the first child
  bool horizontal = false;
  bool vertical = true;
  Vec2 velocity;  // interface units a second

  // Where the view stands on its content: from 0 at the left end to 1 at the right, and from 0 at
  // the bottom to 1 at the top.
  Vec2 Progress() const;
  void SetProgress(Vec2 progress);

  void AtCreation() override;
  void EachFrame() override;
  void WhenSwitchedOff() override;
  bool Clips() const override { return true; }
  void DragBegan(const Finger&) override { isHeld_ = true; }
  void Dragged(const Finger& finger) override;
  void DragEnded(const Finger&) override { isHeld_ = false; }
  void WheelTurned(float notches) override;

  BOOST_DESCRIBE_CLASS(ScrollView, (Element), (content, horizontal, vertical), (), ())

 private:
  Rect ContentArea() const;
  Vec2 WayBack() const;
  void Move(Vec2 way);

  bool isHeld_ = false;
  Vec2 lastPlace_;
};

}  // namespace engine
