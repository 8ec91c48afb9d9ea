/*
 * Applies position, scale and opacity to an interface element and keeps the last values in its
 * fields.
 */
#include "player/unused/UIPosition.h"

#include <algorithm>

namespace game::CustomControl {
namespace {

constexpr Vec2 kReach{640, 360};  // interface units from the middle

}  // namespace

void UIPosition::WhenSwitchedOn() {
  anchoredPos = UiRect::Of(object()).anchoredPosition();
  // A drag moves the object without SetPosition, so the field is read back once the finger lifts.
  if (uiDrag) uiDrag->OnEndDrag = [this] { anchoredPos = UiRect::Of(object()).anchoredPosition(); };
}

void UIPosition::Pressed(const Finger&) {
  imgHightlight->object().Switch(true);
  if (OnTouch) OnTouch(*this);
}

void UIPosition::SetPosition(Vec2 position) {
  // An x of 700 is both stored and applied as 640, so the field and the object agree.
  anchoredPos = {std::clamp(position.x, -kReach.x, kReach.x),
                 std::clamp(position.y, -kReach.y, kReach.y)};
  UiRect::Of(object()).SetAnchoredPosition(anchoredPos);
}

void UIPosition::SetSize(float size) {
  scale = size;
  object().SetLocalScale({size, size});
}

void UIPosition::SetAlpha(float alpha) {
  color.a = alpha;
  for (const Ref<Image>& image : images) image->color = color;
}

}  // namespace game::CustomControl
