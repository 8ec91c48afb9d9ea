/*
 * Sizes a control and places it by its percentages or beside the control it follows. Place works
 * in interface units, the conversions between corner and spacing in pixels.
 */
#include "engine/ui/TouchControl.h"

#include <algorithm>
#include <cmath>

#include "engine/World.h"
#include "engine/ui/Canvas.h"

namespace engine {
namespace {

// On a narrow screen, as tablets have, controls cover no more of its width than elsewhere.
float Scale() {
  constexpr float kUsualScreen = 16.0f / 9;
  const Vec2 screen = World::Current().services.device->ScreenSize();
  // A 4:3 screen gives 1.33 / 1.78 = 0.75; wider ones stay at 1.
  return std::min(screen.x / screen.y / kUsualScreen, 1.0f);
}

float LengthOf(float size) { return size / 10 * Canvas::kHeight * Scale(); }

}  // namespace

void TouchControl::Place() {
  const float length = LengthOf(size);
  rect().size = {length, length};
  if (follows) {
    // Its anchors and middle are read next, so it must stand first. Controls must not follow each
    // other in a circle.
    follows->Place();
    rect().anchors = follows->rect().anchors;
    rect().pivot = Vec2{0.5f, 0.5f};
    const Vec2 middle = follows->rect().anchoredPosition() + follows->rect().Area().Center();
    rect().SetAnchoredPosition(middle + OffsetAt(middle.y) * Scale());
    return;
  }
  rect().anchors = Anchors::At(side == Side::Left ? Spot::BottomLeft : Spot::BottomRight);
  const float unitsPerPixel = Canvas::kHeight / world().services.device->ScreenSize().y;
  const Vec2 way = Scaled(FreeWay(), spacing / 100) * unitsPerPixel;
  // From the right edge, the way leads towards negative x.
  rect().SetAnchoredPosition({side == Side::Left ? way.x : -way.x, way.y});
}

Vec2 TouchControl::OffsetAt(float height) const {
  return {offset.x, height > Canvas::kHeight / 2 ? -std::abs(offset.y) : offset.y};
}

Vec2 TouchControl::FreeWay() const {
  const Vec2 screen = world().services.device->ScreenSize();
  // On 1920 by 1080 pixels, size 2 is 216 pixels long and leaves a free way of 1704 by 864.
  const float length = LengthOf(size) * screen.y / Canvas::kHeight;
  return screen - Vec2{length, length};
}

Vec2 TouchControl::CornerAt(Vec2 spacing) const {
  const Vec2 way = Scaled(FreeWay(), spacing / 100);
  return {side == Side::Left ? way.x : FreeWay().x - way.x, way.y};
}

Vec2 TouchControl::SpacingAt(Vec2 corner) const {
  const Vec2 free = FreeWay();
  // Undoes CornerAt: with 1704 free, a corner at 1278 on the right side is 426 away, or 25
  // percent.
  const float way = side == Side::Left ? corner.x : free.x - corner.x;
  return {way / free.x * 100, corner.y / free.y * 100};
}

}  // namespace engine
