#include "engine/ui/TouchControl.h"

#include "engine/World.h"
#include "engine/ui/Canvas.h"

namespace engine {

void TouchControl::Place() {
  const float length = size / 10 * Canvas::kHeight;
  rect().size = {length, length};
  if (follows) {
    follows->Place();
    rect().anchors = follows->rect().anchors;
    rect().pivot = Vec2{0.5f, 0.5f};
    const Vec2 middle = follows->rect().anchoredPosition() + follows->rect().Area().Center();
    rect().SetAnchoredPosition(middle + offset);
    return;
  }
  rect().anchors = Anchors::At(side == Side::Left ? Spot::BottomLeft : Spot::BottomRight);
  const float unitsPerPixel = Canvas::kHeight / world().services.device->ScreenSize().y;
  const Vec2 way = Scaled(FreeWay(), spacing / 100) * unitsPerPixel;
  rect().SetAnchoredPosition({side == Side::Left ? way.x : -way.x, way.y});
}

Vec2 TouchControl::FreeWay() const {
  const Vec2 screen = world().services.device->ScreenSize();
  const float length = size / 10 * screen.y;
  return screen - Vec2{length, length};
}

Vec2 TouchControl::CornerAt(Vec2 spacing) const {
  const Vec2 way = Scaled(FreeWay(), spacing / 100);
  return {side == Side::Left ? way.x : FreeWay().x - way.x, way.y};
}

Vec2 TouchControl::SpacingAt(Vec2 corner) const {
  const Vec2 free = FreeWay();
  const float way = side == Side::Left ? corner.x : free.x - corner.x;
  return {way / free.x * 100, corner.y / free.y * 100};
}

}  // namespace engine
