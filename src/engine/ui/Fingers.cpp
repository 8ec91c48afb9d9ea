/*
 * Turns the touches of a frame into presses, drags and clicks for the components under them, and
 * the wheel into turns. A finger that is down has a Contact, made by Begin, followed by Move and
 * closed by End; its `pressed` object gets the touch calls and its `dragged` object the drag
 * calls. Objects are looked for in the canvas layers from the topmost down. Step also drives two
 * clocks, which decide whether taps belong together and whether buttons answer.
 */
#include "engine/ui/Fingers.h"

#include <algorithm>

#include "engine/draw/Drawing.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/TouchButton.h"

namespace engine {
namespace {

// Interface units, eleven of which are a millimetre on a phone.
constexpr float kDragStart = 20;   // a press that moves farther is a drag
constexpr float kNearMiss = 28;    // beside a control, where there is no other
constexpr float kSamePlace = 100;  // between taps that belong together

float UnitsPerPixel(const World& world) {
  return Canvas::kHeight / world.services.device->ScreenSize().y;
}

// Calls each working component of an object that listens in this way. It may destroy the object.
template <class Listener, class Call>
void Tell(Ref<SceneObject> object, std::string_view what, const Call& call) {
  // The object and the count are checked anew each time round, as a listener may destroy the one
  // or change the other.
  for (size_t i = 0; object && i < object->components().size(); ++i) {
    Component& component = *object->components()[i];
    Listener* listener = component.isActive() ? dynamic_cast<Listener*>(&component) : nullptr;
    if (listener) CallGuarded(component, what, [&] { call(*listener); });
  }
}

template <class Listener>
Ref<SceneObject> NearestWith(Ref<SceneObject> object) {
  for (; object; object = object->parent())
    for (const auto& component : object->components())
      if (component->isActive() && dynamic_cast<Listener*>(component.get())) return object;
  return nullptr;
}

// The look of the touched object itself decides: if it isn't interactable, a listener farther up
// isn't asked either.
template <class Listener>
Ref<SceneObject> NearestListening(const Ref<SceneObject>& object) {
  return object && LookOf(*object).isInteractable ? NearestWith<Listener>(object) : nullptr;
}

// True for `top` itself; false when `top` is null, as the walk then ends at nothing.
bool IsWithin(Ref<SceneObject> object, const SceneObject* top) {
  while (object && object.get() != top) object = object->parent();
  return static_cast<bool>(object);
}

}  // namespace

void Fingers::Step(float seconds) {
  restLeft_ -= seconds;
  sinceTouch_ += seconds;
  for (const Touch& touch : world_.input.touches()) {
    const auto find = [&] {
      return std::find_if(contacts_.begin(), contacts_.end(), [&](const Contact& contact) {
        return contact.finger.id == touch.finger;
      });
    };
    auto contact = find();
    if (contact == contacts_.end()) {  // a quick tap begins and ends in one frame
      CountTap(touch.position);
      Begin(touch.finger, touch.position);
      // Begin may have moved the contacts in memory, so the old iterator can't be used.
      contact = find();
    } else {
      Move(*contact, touch.position);
    }
    if (touch.phase == Touch::Phase::Ended) {
      End(*contact);
      contacts_.erase(contact);
    }
  }
  const Wheel& wheel = world_.input.wheel();
  if (wheel.notches == 0) return;
  Tell<DragListener>(NearestListening<DragListener>(ObjectAt(wheel.position)), "wheel turned",
                     [&](DragListener& listener) { listener.WheelTurned(wheel.notches); });
}

// The reverse of Canvas::PointAt: the middle's share of the canvas's span, times the screen. The
// element must have a UiRect and a canvas above it.
Vec2 Fingers::PixelsOf(const SceneObject& element) {
  const Ref<Canvas> canvas = element.FindInParents<Canvas>();
  const Vec2 middle = element.pose().Point(element.Find<UiRect>()->Area().Center());
  const Vec2 screen = element.world().services.device->ScreenSize();
  const Vec2 low = canvas->PointAt({});
  const Vec2 span = canvas->PointAt(screen) - low;
  return {(middle.x - low.x) / span.x * screen.x, (middle.y - low.y) / span.y * screen.y};
}

bool Fingers::CanReach(const SceneObject& element) const {
  if (!element.FindInParents<Canvas>() || !element.Find<UiRect>()) return false;
  const Vec2 pixels = PixelsOf(element);
  return restLeft_ <= 0 && Rect{{}, world_.services.device->ScreenSize()}.Contains(pixels) &&
         IsWithin(ObjectAt(pixels), &element);
}

// After a touch 0.15 s ago, 0.35 s of rest remain; after one 0.3 s ago, the full 0.5 s.
void Fingers::Rest() {
  constexpr float kLongestTap = 0.2f;  // s
  // From touch to touch, so that a calm pace is heard however long each tap lasts.
  restLeft_ = kPause - (sinceTouch_ < kLongestTap ? sinceTouch_ : 0);
  AwaitPause();
}

void Fingers::TapByKey(const Ref<SceneObject>& element) {
  constexpr int kNoFinger = -1;
  // The old place is passed on, so the distance is 0 and a pause alone ends the run.
  CountTap(lastTouch_);
  if (!element) return;
  Begin(kNoFinger, PixelsOf(*element));
  End(contacts_.back());
  contacts_.pop_back();
}

// Compares with the last touch before overwriting it. A tap that comes too late or too far away
// ends the run; starting one is up to AwaitPause.
void Fingers::CountTap(Vec2 pixels) {
  const float way = (pixels - lastTouch_).Length() * UnitsPerPixel(world_);
  if (sinceTouch_ >= kPause || way > kSamePlace) isTappingOn_ = false;
  lastTouch_ = pixels;
  sinceTouch_ = 0;
}

std::vector<Ref<CanvasLayer>> Fingers::LayersFromTheTop() const {
  std::vector<Ref<CanvasLayer>> layers;
  world_.ForEachActive(0, [&layers](const SceneObject& object, int) {
    for (const auto& component : object.components())
      if (component->type().drawsFamily && component->isActive())
        if (auto* layer = dynamic_cast<CanvasLayer*>(component.get())) layers.push_back(layer);
    return 0;
  });
  const Drawing& drawing = world_.Get<Drawing>();
  // Sorted by place, then turned round; of layers in the same place, the one visited last comes
  // out first.
  std::stable_sort(layers.begin(), layers.end(), [&](const auto& a, const auto& b) {
    return drawing.PlaceOf(*a) < drawing.PlaceOf(*b);
  });
  std::ranges::reverse(layers);
  return layers;
}

Fingers::Hit Fingers::FindHit(const std::vector<Ref<CanvasLayer>>& layers, Vec2 pixels) {
  for (const Ref<CanvasLayer>& layer : layers) {
    const Ref<Canvas> canvas = layer->object().FindInParents<Canvas>();
    if (!layer->isActive() || !canvas || canvas->isHidden) continue;
    if (const Ref<SceneObject> object = layer->ObjectAt(canvas->PointAt(pixels)))
      return {object, canvas};
  }
  return {};
}

// Fingertips are blunt, other than a mouse: who touches nothing of use means what is next to it.
Fingers::Hit Fingers::FindMeant(const Finger& finger) const {
  constexpr int kRings = 3, kWays = 12;
  const std::vector<Ref<CanvasLayer>> layers = LayersFromTheTop();
  const Hit hit = FindHit(layers, finger.pixels);
  // A control that isn't interactable still counts as met here, so a tap on it doesn't jump to its
  // neighbour.
  if (finger.id <= kMouse || NearestWith<TouchListener>(hit.object)) return hit;
  const float pixelsPerUnit = world_.services.device->ScreenSize().y / Canvas::kHeight;
  for (int ring = 1; ring <= kRings; ++ring)
    for (int way = 0; way < kWays; ++way) {
      // The rings lie about 9, 19 and 28 units out, the nearest first, with a try every 30
      // degrees.
      const float reach = kNearMiss * pixelsPerUnit * static_cast<float>(ring) / kRings;
      const Vec2 aside = DirectionOf(360.0f * static_cast<float>(way) / kWays) * reach;
      const Hit near = FindHit(layers, finger.pixels + aside);
      if (NearestListening<TouchListener>(near.object)) return near;
    }
  return hit;
}

void Fingers::Begin(int finger, Vec2 pixels) {
  Contact contact;
  contact.finger.id = finger;
  contact.finger.pixels = pixels;
  Press(contacts_.emplace_back(contact));
}

void Fingers::Press(Contact& contact) {
  const Hit hit = FindMeant(contact.finger);
  contact.canvas = hit.canvas;
  // A drag starts from what is exactly under the finger, whereas a press may go to something
  // beside it.
  contact.touched = ObjectAt(contact.finger.pixels);
  contact.pressed = NearestListening<TouchListener>(hit.object);
  // While buttons rest, an object with a TouchControl can still be pressed.
  if (restLeft_ > 0 && contact.pressed && !contact.pressed->Find<TouchControl>())
    contact.pressed = nullptr;
  if (hit.canvas) contact.finger.world = hit.canvas->PointAt(contact.finger.pixels);
  Tell<TouchListener>(
      contact.pressed, "pressed",
      [finger = contact.finger](TouchListener& listener) { listener.Pressed(finger); });
}

void Fingers::TouchAgain() {
  for (Contact& contact : contacts_)
    if (!(contact.pressed && contact.pressed->isActive()) && !contact.dragged) Press(contact);
}

void Fingers::Move(Contact& contact, Vec2 pixels) {
  // What was switched off has let go by itself. Once it is back, it may be touched again.
  if (contact.pressed && !contact.pressed->isActive()) contact.pressed = nullptr;
  Finger& finger = contact.finger;
  finger.moved = (pixels - finger.pixels) * UnitsPerPixel(world_);
  // Travel is a sum of vectors: 15 units right and 15 back make 0, so a trembling finger starts no
  // drag.
  finger.travelled += finger.moved;
  finger.pixels = pixels;
  if (contact.canvas) finger.world = contact.canvas->PointAt(pixels);

  if (!contact.hasLeft && finger.travelled.Length() > kDragStart) {
    // Whether it drags is decided once per contact, by what it touched; if nothing there listens,
    // the finger may slide instead.
    contact.hasLeft = true;
    contact.dragged = NearestListening<DragListener>(contact.touched);
    Tell<DragListener>(contact.dragged, "drag began",
                       [&](DragListener& listener) { listener.DragBegan(finger); });
    // A list dragged by one of its buttons takes the finger from that button, so End finds nothing
    // pressed and no click follows.
    if (contact.dragged && contact.dragged != contact.pressed) Release(contact);
  }
  // Comes before Held, so that a control the finger has just slid onto is the one told.
  Slide(contact);
  Tell<DragListener>(contact.dragged, "dragged",
                     [&](DragListener& listener) { listener.Dragged(finger); });
  Tell<TouchListener>(contact.pressed, "held",
                      [&](TouchListener& listener) { listener.Held(finger); });
}

// A thumb may slide from one button to the next, and from nowhere on to any control; between two
// buttons, the first one stays held. Controls that move away from under it do not count.
void Fingers::Slide(Contact& contact) {
  const Finger& finger = contact.finger;
  if (!contact.hasLeft || contact.dragged || finger.moved == Vec2()) return;
  const Ref<SceneObject>& held = contact.pressed;
  // A TouchButton is left only once the finger is outside its rectangle; any other held object
  // isn't left by sliding.
  if (held && (!held->Find<TouchButton>() || UiRect::Of(*held).Contains(finger.world))) return;
  const Ref<SceneObject> next = NearestListening<TouchListener>(ObjectAt(finger.pixels));
  if (!next || next == held) return;
  if (!(held ? next->Find<TouchButton>() : next->Find<TouchControl>())) return;
  Release(contact);
  Press(contact);
}

void Fingers::Release(Contact& contact) {
  Tell<TouchListener>(std::exchange(contact.pressed, nullptr), "released",
                      [&](TouchListener& listener) { listener.Released(contact.finger); });
}

void Fingers::End(Contact& contact) {
  // Release clears `pressed`, and listeners may change what is on the screen, so all three are
  // taken first.
  const Ref<SceneObject> pressed = contact.pressed;
  const Ref<SceneObject> dragged = contact.dragged;
  const Ref<SceneObject> under = FindMeant(contact.finger).object;
  Release(contact);
  // The finger must end on what it pressed or below it; lifting it elsewhere, or after a drag,
  // releases without a click.
  if (!dragged && IsWithin(under, pressed.get()))
    Tell<TouchListener>(pressed, "clicked",
                        [&](TouchListener& listener) { listener.Clicked(contact.finger); });
  Tell<DragListener>(dragged, "drag ended",
                     [&](DragListener& listener) { listener.DragEnded(contact.finger); });
}

}  // namespace engine
