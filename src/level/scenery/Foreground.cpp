/*
 * Keeps a repeating picture at the lower edge of the view and slides it down where the ground is
 * low. Each frame it finds the lowest ground near the view, works out how far to sink, and moves
 * there gradually. A new backdrop makes it load its picture and look up the terrain again.
 */
#include "level/scenery/Foreground.h"

#include <algorithm>
#include <limits>

#include "enemies/MapSkin.h"
#include "engine/SceneObject.h"
#include "engine/World.h"
#include "engine/draw/MeshRenderer.h"
#include "engine/motion/Smoothing.h"
#include "level/camera/CameraController.h"
#include "level/scenery/ParallaxLayer.h"
#include "level/scenery/Terrain.h"

namespace game {
namespace {

constexpr float kSpeed = 1.25f;       // of the ground's
constexpr float kRepeats = 3;         // enough for the widest view
constexpr float kBelowGround = 0.8f;  // units; rafts lie that low
constexpr float kAhead = 3;           // units beyond the view's sides that it is ready for
constexpr float kSinking = 3;         // units/s

}  // namespace

void Foreground::Dress() {
  Material& material = object().Find<MeshRenderer>()->material;
  material.texture = world().resources.Load<Sprite>(Text("Map", CurrentMap(), "/front"));
  material.tiling.x = kRepeats;
  size_ = material.texture->size;
  object().SetLocalScale({size_.x * kRepeats, size_.y});
  banks_ = world().FindAll<Terrain>();
  // Starts fully below the view and rises from there.
  sunk_ = size_.y;
}

void Foreground::AfterUpdates() {
  const CameraController& camera = LevelCamera();
  if (!camera.parallaxLayer1) return;
  if (backdrop_ != camera.parallaxLayer1) {
    backdrop_ = camera.parallaxLayer1;
    Dress();
  }
  const ViewPos& view = camera.viewPos;
  const bool isOutdoors =
      camera.orientaltion == CameraController::HORIZONTAL && backdrop_->hasHorizon;
  const float top = LowestGround(view.minX - kAhead, view.maxX + kAhead) - kBelowGround;
  // With the view's edge at 0, a picture 2 high and top at 1.5, it sinks by 0.5. Indoors or in
  // other directions it sinks by its whole height.
  const float sinks = isOutdoors ? std::clamp(view.minY + size_.y - top, 0.0f, size_.y) : size_.y;
  sunk_ = MovedToward(sunk_, sinks, kSinking * FrameTime());
  object().SetPosition({camera.Position().x, view.minY - sunk_ + size_.y / 2});
  // The strip moves with the camera, so the scrolling comes from the texture, counted in picture
  // widths.
  object().Find<MeshRenderer>()->material.offset.x = camera.Position().x * kSpeed / size_.x;
}

float Foreground::LowestGround(float from, float to) const {
  // With no terrain in range this stays huge, and the strip isn't lowered at all.
  float lowest = std::numeric_limits<float>::max();
  for (const Ref<Terrain>& bank : banks_) {
    if (!bank) continue;
    // The ends are measured too, as a long slope may have no path point in between. A bank that
    // doesn't reach x changes nothing.
    for (const float x : {from, to}) lowest = std::min(lowest, bank->HeightAt(x).value_or(lowest));
    for (const Vec2 point : bank->path)
      if (const Vec2 place = bank->object().position() + point; place.x > from && place.x < to)
        lowest = std::min(lowest, place.y);
  }
  return lowest;
}

}  // namespace game
