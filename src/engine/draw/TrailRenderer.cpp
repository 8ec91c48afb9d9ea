/*
 * Keeps the places that an object has passed, each with its age, and lays a ribbon through them
 * whenever it is drawn or measured.
 */
#include "engine/draw/TrailRenderer.h"

#include "engine/World.h"

namespace engine {

void TrailRenderer::AfterUpdates() {
  if (object().IsHeld()) return;
  for (Step& step : way_) step.age += world().frameTime();
  std::erase_if(way_, [this](const Step& step) { return step.age > time; });
  const Vec2 here = object().position();
  // An object at rest adds no step until its last one has expired.
  if (way_.empty() || way_.back().position != here) way_.push_back({here, 0});
}

void TrailRenderer::Lay() const {
  ribbon_.Clear();
  for (const Step& step : way_) {
    // At an age of 0.15 s out of 0.3, t is 0.5 and the default width 0.1.
    const float t = Clamp01(step.age / time);
    ribbon_.Add(step.position, Lerp(width, endWidth, t), Lerp(startColor, endColor, t));
  }
}

Rect TrailRenderer::Bounds() const {
  Lay();
  return ribbon_.Bounds();
}

void TrailRenderer::Draw(Painter& painter) {
  Lay();
  ribbon_.Draw(painter, {&material, 1});
}

}  // namespace engine
