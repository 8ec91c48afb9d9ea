#include "engine/ui/ScrollView.h"

#include "engine/World.h"

namespace engine {
namespace {

constexpr float kSpring = 0.2f;      // of the way back to the end, each frame
constexpr float kRoll = 0.96f;       // of the speed that is left after a frame
constexpr float kRollBeyond = 0.7f;  // the same beyond an end
constexpr float kStiffness = 0.4f;   // of a finger's way that a view beyond its end follows
constexpr float kResponse = 0.4f;    // how fast the speed follows the finger's
constexpr float kNotch = 260;        // interface units a second that a notch of the wheel adds
constexpr float kStandstill = 5;     // interface units a second

// How far a line must shift to cover the window from end to end; a short one keeps to `start`.
float WayInto(float min, float max, float windowMin, float windowMax, float start) {
  if (max - min <= windowMax - windowMin)
    return Lerp(windowMin, windowMax, start) - Lerp(min, max, start);
  return std::max(windowMax - max, 0.0f) + std::min(windowMin - min, 0.0f);
}

}  // namespace

void ScrollView::AtCreation() {
  Element::AtCreation();
  if (content) return;
  const Ref<SceneObject> first = object().Child(0);
  content = UiRect::Of(first ? *first : world().Create("Content", object()));
}

Rect ScrollView::ContentArea() const {
  content->Arrange();
  const Rect area = content->Area();
  const Vec2 place = content->object().localPosition();
  return {area.min + place, area.max + place};
}

Vec2 ScrollView::WayBack() const {
  const Rect window = rect().Area();
  const Rect area = ContentArea();
  return {WayInto(area.min.x, area.max.x, window.min.x, window.max.x, 0),
          WayInto(area.min.y, area.max.y, window.min.y, window.max.y, 1)};
}

void ScrollView::Move(Vec2 way) {
  const Vec2 free{horizontal ? way.x : 0, vertical ? way.y : 0};
  content->object().SetLocalPosition(content->object().localPosition() + free);
}

Vec2 ScrollView::Progress() const {
  const Rect window = rect().Area();
  const Rect area = ContentArea();
  const Vec2 travel = area.Size() - window.Size();
  return {travel.x > 0 ? (window.min.x - area.min.x) / travel.x : 0,
          travel.y > 0 ? (window.min.y - area.min.y) / travel.y : 1};
}

void ScrollView::SetProgress(Vec2 progress) {
  velocity = {};
  const Vec2 travel = ContentArea().Size() - rect().Size();
  Move(Scaled(Progress() - progress, {std::max(travel.x, 0.0f), std::max(travel.y, 0.0f)}));
}

void ScrollView::Dragged(const Finger& finger) {
  const Vec2 back = WayBack();
  Move(Scaled(finger.moved, {back.x == 0 ? 1 : kStiffness, back.y == 0 ? 1 : kStiffness}));
}

void ScrollView::WheelTurned(float notches) {
  velocity += (vertical ? Vec2{0, -kNotch} : Vec2{kNotch, 0}) * notches;
}

void ScrollView::EachFrame() {
  const Vec2 place = content->object().localPosition();
  if (isHeld_) {
    velocity = Lerp(velocity, (place - lastPlace_) / kFrameTime, kResponse);
  } else {
    const Vec2 back = WayBack();
    Move(velocity * kFrameTime + back * kSpring);
    velocity =
        Scaled(velocity, {back.x == 0 ? kRoll : kRollBeyond, back.y == 0 ? kRoll : kRollBeyond});
    if (velocity.Length() < kStandstill) velocity = {};
  }
  lastPlace_ = place;
}

void ScrollView::WhenSwitchedOff() {
  isHeld_ = false;
  velocity = {};
}

}  // namespace engine
