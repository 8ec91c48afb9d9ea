/*
 * Gathers triangles in pixel coordinates and passes them to the surface in batches. DrawTriangles
 * adds to the waiting batch and Flush draws it; a new texture or blend, a fill, a change of clip,
 * Shot and Show flush first, so things appear in the order they were drawn. Look must come before
 * PushClip, as it puts down the lowest entry of `clips_`.
 */
#include "engine/draw/Screen.h"

#include <algorithm>
#include <cmath>

#include "engine/Log.h"
#include "engine/draw/PictureSurface.h"
#include "engine/draw/WindowSurface.h"

namespace engine {

Screen::Screen(SDL_Window& window) : surface_(std::make_unique<WindowSurface>(window)) {}

Screen::Screen(int width, int height) : surface_(std::make_unique<PictureSurface>(width, height)) {}

void Screen::BeginWorld() {
  isCoarse_ = detail < 1;
  if (isCoarse_) surface_->BeginCoarse(detail);
}

void Screen::EndWorld() {
  // The flag remembers what BeginWorld did, even if `detail` has changed since. Without a coarse
  // world there is nothing to end.
  if (!std::exchange(isCoarse_, false)) return;
  // What still waits belongs to the world, so it is drawn before the coarse part ends.
  Flush();
  surface_->EndCoarse();
  if (!clips_.empty()) surface_->Clip(clips_.back());
}

void Screen::Look(const Affine& worldToView, const Rect& part) {
  const Vec2 pixels = surface_->size();
  // Turns y over, as views grow upwards and pixels downwards: for the left half of 800 by 600
  // pixels, (0, 0) leads to (0, 600) and (1, 1) to (400, 0).
  viewToPixels_ = {{part.Size().x * pixels.x, 0},
                   {0, -part.Size().y * pixels.y},
                   {part.min.x * pixels.x, (1 - part.min.y) * pixels.y}};
  worldToPixels_ = viewToPixels_;
  clips_.clear();
  // PixelsOf uses `worldToPixels_`, which for this one call holds the map of the view alone, so
  // the clip is the whole part.
  Clip(PixelsOf({{0, 0}, {1, 1}}));
  worldToPixels_ = viewToPixels_ * worldToView;
}

void Screen::Fill(const Color& color) {
  Flush();
  surface_->Fill(color);
}

void Screen::Send(const Texture& texture) {
  Guarded("sending a texture", [&] { surface_->Send(texture); });
}

void Screen::DrawTriangles(const Texture* texture, std::span<const Vertex> vertices,
                           std::span<const int> indices, Blend blend) {
  if (texture != texture_ || blend != blend_) {
    Flush();
    texture_ = texture;
    blend_ = blend;
  }
  // Indices count from the caller's first vertex; with 4 corners waiting, its 0 becomes 4.
  const int first = static_cast<int>(corners_.size());
  for (const Vertex& vertex : vertices)
    corners_.push_back({worldToPixels_.Point(vertex.position),
                        {Clamp01(vertex.uv.x), Clamp01(vertex.uv.y)},
                        PackedColor(vertex.color)});
  for (const int index : indices) indices_.push_back(first + index);
}

void Screen::Flush() {
  if (!indices_.empty()) {
    Guarded("drawing", [this] { surface_->Draw(texture_, corners_, indices_, blend_); });
    ++batches_;
  }
  corners_.clear();
  indices_.clear();
}

PixelRect Screen::PixelsOf(const Rect& area) const {
  const Rect pixels = BoundsOf(area, worldToPixels_);
  const auto rounded = [](float value) { return static_cast<int>(std::lround(value)); };
  return {rounded(pixels.min.x), rounded(pixels.min.y), rounded(pixels.max.x),
          rounded(pixels.max.y)};
}

void Screen::PushClip(const Rect& area) {
  const PixelRect inner = PixelsOf(area);
  const PixelRect& outer = clips_.back();
  const int left = std::max(inner.left, outer.left);
  const int top = std::max(inner.top, outer.top);
  // Areas that do not meet give an empty one, not a negative one: 300 to 400 within 0 to 200
  // becomes 300 to 300.
  Clip({left, top, std::max(left, std::min(inner.right, outer.right)),
        std::max(top, std::min(inner.bottom, outer.bottom))});
}

void Screen::PopClip() {
  // Needs a matching PushClip. The outer area is taken off as well, because Clip puts it back.
  clips_.pop_back();
  const PixelRect outer = clips_.back();
  clips_.pop_back();
  Clip(outer);
}

void Screen::Clip(const PixelRect& pixels) {
  Flush();
  clips_.push_back(pixels);
  surface_->Clip(pixels);
}

Picture Screen::Shot() {
  Flush();
  return surface_->Shot();
}

void Screen::Show() {
  Flush();
  surface_->Show();
}

}  // namespace engine
