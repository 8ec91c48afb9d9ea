/*
 * Walks the scene once a frame and flattens it into `items_`, a list with one sort key for each
 * drawable. `Draw` sorts that list and paints it through each camera in turn, and
 * `UpdateVisibility` runs over the same list to find what came into view or left it. Both need
 * `Collect` first, as it fills the list and puts the cameras in order. The items hold bare
 * pointers, so they serve only until callbacks run.
 */
#include "engine/draw/Drawing.h"

#include <algorithm>
#include <climits>

#include "engine/data/Fields.h"
#include "engine/draw/Screen.h"
#include "engine/draw/Texture.h"

namespace engine {
namespace {

void Tell(const Drawable& drawable, std::string_view what, void (Component::*callback)()) {
  const auto& components = drawable.object().components();
  // Counts by index and asks for the size each time, since a callback may add components, which
  // iterators might not survive.
  for (size_t i = 0; i < components.size(); ++i) {
    Component& component = *components[i];
    if (component.isSwitchedOn()) CallGuarded(component, what, [&] { (component.*callback)(); });
  }
}

}  // namespace

Drawing::Drawing(World& world) : world_(world) {
  const std::string path = "settings/sorting_layers.json";
  // Without the file the list stays empty: each drawable then gets layer 0, and only order and
  // place in the scene decide.
  if (const auto text = world.services.content->Read(path))
    Guarded(path, [&] { sortingLayers_ = ReadRecord<std::vector<std::string>>(*text, path); });
}

void Drawing::Step(float) {
  Collect();
  if (screen_) {
    SendTextures();
    Draw(*screen_);
  }
  // Has to follow `Draw`, because its callbacks can destroy drawables that `items_` still points
  // to.
  UpdateVisibility();
}

// All that the scene has, before the picture in which it takes over. Until then the last one stands
// still, with its loading panel; in the middle of a fight the wait would be felt.
void Drawing::SendTextures() {
  const Resources& resources = world_.resources;
  // Stores the new count and compares the old one: with 3 sent and 5 loaded, 3 == 5 fails and all
  // textures go out; the next frame finds 5 == 5 and returns.
  if (std::exchange(loadsSent_, resources.loads()) == resources.loads()) return;
  resources.ForEach<Texture>([this](const Texture& texture) { screen_->Send(texture); });
}

void Drawing::DrawOn(Screen& screen) {
  Collect();
  Draw(screen);
}

void Drawing::Collect() {
  std::sort(cameras_.begin(), cameras_.end(),
            [](const Camera* a, const Camera* b) { return a->order < b->order; });
  items_.clear();
  world_.ForEachActive(/*isInCanvas=*/false, [this](const SceneObject& object, bool isInCanvas) {
    const auto& components = object.components();
    isInCanvas |= std::any_of(components.begin(), components.end(), [](const auto& component) {
      return component->type().drawsFamily && component->isActive();
    });
    for (const auto& component : components) {
      const ComponentType& type = component->type();
      // Where a component that draws its family is active, ordinary drawables get no item of their
      // own. The cast below relies on `isDrawn` being set just for types that derive from
      // `Drawable`.
      if (!type.isDrawn || !component->isActive() || (isInCanvas && !type.drawsFamily)) continue;
      Drawable& drawable = static_cast<Drawable&>(*component);
      // The index in the lower half makes each key unique, so the unstable `std::sort` in `Draw`
      // still keeps scene order among equals.
      items_.push_back(
          {PlaceOf(drawable) | items_.size(), &drawable, drawable.Bounds(), type.drawsFamily});
    }
    return isInCanvas;
  });
}

// Leaves the lower half free for the place in the scene. An unknown layer lies on top, where one
// notices it.
std::uint64_t Drawing::PlaceOf(const Drawable& drawable) const {
  const auto layer =
      std::find_if(sortingLayers_.begin(), sortingLayers_.end(), [&](const std::string& name) {
        return detail::EqualIgnoringCase(name, drawable.sortingLayer);
      });
  // Shifts the order to 0 to 65535, so that negative ones sort properly as unsigned bits: -1
  // becomes 32767 and 0 becomes 32768. Clamping keeps a huge order from spilling into the layer's
  // bits.
  const int order = std::clamp(drawable.sortingOrder, SHRT_MIN, SHRT_MAX) - SHRT_MIN;
  return static_cast<std::uint64_t>(layer - sortingLayers_.begin()) << 48 |
         static_cast<std::uint64_t>(order) << 32;
}

bool Drawing::Item::IsIn(const Rect& view, const Camera& camera) const {
  return bounds.Overlaps(view) && camera.layers.Has(drawable->object().layer());
}

void Drawing::Draw(Screen& screen) {
  std::sort(items_.begin(), items_.end(),
            [](const Item& a, const Item& b) { return a.place < b.place; });
  screen.BeginWorld();
  for (const Camera* camera : cameras_) {
    const Rect view = camera->View();
    screen.Look(camera->WorldToView(), camera->part);
    if (camera->clears) screen.Fill(camera->background);
    for (const Item& item : items_) {
      if (!item.IsIn(view, *camera)) continue;
      // Runs for each interface item and once more after the loops, so `EndWorld` has to bear
      // repeated calls.
      if (item.isInterface) screen.EndWorld();
      CallGuarded(*item.drawable, "drawing", [&] { item.drawable->Draw(screen); });
    }
  }
  screen.EndWorld();
  screen.Flush();
}

// What was switched off while in view leaves it as well. The callbacks may switch, create and
// destroy anything, so they come last.
void Drawing::UpdateVisibility() {
  // Between frames `isInView_` is true just for what `visible_` lists, so clearing the marks of
  // the old list clears them all. The exchange below then lists a drawable once even if two
  // cameras see it.
  visible_.swap(visibleBefore_);
  visible_.clear();
  for (const Ref<Drawable>& drawable : visibleBefore_)
    if (drawable) drawable->isInView_ = false;
  for (const Camera* camera : cameras_) {
    const Rect view = camera->View();
    for (const Item& item : items_)
      if (item.IsIn(view, *camera) && !std::exchange(item.drawable->isInView_, true))
        visible_.push_back(item.drawable);
  }
  for (const Ref<Drawable>& drawable : visibleBefore_) {
    if (!drawable || drawable->isInView_) continue;
    drawable->isVisible_ = false;
    Tell(*drawable, "became invisible", &Component::BecameInvisible);
  }
  for (const Ref<Drawable>& drawable : visible_) {
    // The flag changes before the callbacks, so they already read the new state. What was visible
    // before stays silent.
    if (!drawable || std::exchange(drawable->isVisible_, true)) continue;
    Tell(*drawable, "became visible", &Component::BecameVisible);
  }
}

}  // namespace engine
