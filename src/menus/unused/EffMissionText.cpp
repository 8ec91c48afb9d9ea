/*
 * Active measures the text and, if it is wider than the window, lets EachFrame slide it left in a
 * loop until Deactive puts it to rest.
 */
#include "menus/unused/EffMissionText.h"

#include "engine/motion/Smoothing.h"

namespace game {
namespace {

constexpr float kSpeed = 20;  // interface units a second
constexpr float kRestingX = -90;

}  // namespace

void EffMissionText::Active() {
  const float width = text->PreferredWidth();
  if (width <= viewSize) return;
  canScroll = true;
  // From x = 0, a window of 200 and a text of 300 give a target of -500.
  targetPoint = {startPoint.x - viewSize - width, text->object().localPosition().y};
}

void EffMissionText::Deactive() {
  if (!canScroll) return;
  canScroll = false;
  text->object().SetLocalPosition({kRestingX, text->object().localPosition().y});
}

void EffMissionText::EachFrame() {
  if (!canScroll) return;
  const Vec2 next = MovedToward(text->object().localPosition(), targetPoint, kSpeed * FrameTime());
  // The loop relies on MovedToward landing exactly on the target.
  text->object().SetLocalPosition(next == targetPoint ? startPoint : next);
}

}  // namespace game
