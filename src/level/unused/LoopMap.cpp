/*
 * Sums the widths of the pieces at start, then moves the whole strip to its right each frame
 * unless held.
 */
#include "level/unused/LoopMap.h"

namespace game {
namespace {

constexpr float kSpeed = 3;  // units/s

}  // namespace

void LoopMap::AtStart() {
  // The sum is static and outlives a scene, so it has to start again from zero.
  allMapSize = 0;
  for (const Ref<Drawable>& piece : listBoxMap) allMapSize += piece->Bounds().Size().x;
}

void LoopMap::EachFrame() {
  if (object().IsHeld()) return;
  object().SetPosition(object().position() + object().right() * (kSpeed * FrameTime()));
}

}  // namespace game
