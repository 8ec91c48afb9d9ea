#include "engine/draw/Screen.h"

#include <SDL.h>

#include <algorithm>
#include <cmath>
#include <cstddef>
#include <stdexcept>
#include <utility>

#include "engine/Log.h"
#include "engine/draw/Texture.h"

namespace engine {
namespace {

// A picture in memory is drawn this many times larger and then shrunk, which smooths its edges.
constexpr int kOversampling = 3;

std::uint32_t Packed(const Color& color) {
  const auto byte = [](float part) {
    return static_cast<std::uint32_t>(Clamp01(part) * 255 + 0.5f);
  };
  return byte(color.r) | byte(color.g) << 8 | byte(color.b) << 16 | byte(color.a) << 24;
}

SDL_BlendMode ModeOf(Blend blend) {
  return blend == Blend::Add ? SDL_BLENDMODE_ADD : SDL_BLENDMODE_BLEND;
}

Picture Shrunk(const Picture& large, int factor) {
  Picture small(large.width / factor, large.height / factor);
  for (int y = 0; y < small.height; ++y) {
    for (int x = 0; x < small.width; ++x) {
      int sums[4] = {};
      for (int i = 0; i < factor * factor; ++i) {
        const std::uint32_t pixel =
            large.pixels[(y * factor + i / factor) * large.width + x * factor + i % factor];
        for (int part = 0; part < 4; ++part) sums[part] += pixel >> 8 * part & 255;
      }
      std::uint32_t& mean = small.pixels[y * small.width + x];
      for (int part = 0; part < 4; ++part)
        mean |= static_cast<std::uint32_t>(sums[part] / (factor * factor)) << 8 * part;
    }
  }
  return small;
}

}  // namespace

Screen::Screen(SDL_Window& window)
    : renderer_(SDL_CreateRenderer(&window, -1, SDL_RENDERER_PRESENTVSYNC)) {
  if (!renderer_) throw std::runtime_error(Text("nothing can be drawn here: ", SDL_GetError()));
}

Screen::Screen(int width, int height)
    : surface_(SDL_CreateRGBSurfaceWithFormat(0, width * kOversampling, height * kOversampling, 32,
                                              SDL_PIXELFORMAT_RGBA32)) {
  renderer_ = surface_ ? SDL_CreateSoftwareRenderer(surface_) : nullptr;
  if (!renderer_) throw std::runtime_error(Text("nothing can be drawn here: ", SDL_GetError()));
}

Screen::~Screen() {
  SDL_DestroyRenderer(renderer_);  // and its textures
  SDL_FreeSurface(surface_);
}

Vec2 Screen::size() const {
  if (surface_)
    return Vec2{static_cast<float>(surface_->w), static_cast<float>(surface_->h)} / kOversampling;
  int width = 0;
  int height = 0;
  SDL_GetRendererOutputSize(renderer_, &width, &height);
  return {static_cast<float>(width), static_cast<float>(height)};
}

void Screen::Look(const Affine& worldToView, const Rect& part) {
  const Vec2 pixels = size() * (surface_ ? kOversampling : 1);
  const Affine viewToPixels{{part.Size().x * pixels.x, 0},
                            {0, -part.Size().y * pixels.y},
                            {part.min.x * pixels.x, (1 - part.min.y) * pixels.y}};
  clips_.clear();
  toPixels_ = viewToPixels;
  Clip(PixelsOf({{0, 0}, {1, 1}}));
  toPixels_ = viewToPixels * worldToView;
}

void Screen::Fill(const Color& color) {
  Flush();
  const PixelRect& all = clips_.back();
  const SDL_Rect rect{all.left, all.top, all.right - all.left, all.bottom - all.top};
  const std::uint32_t packed = Packed(color);
  SDL_SetRenderDrawBlendMode(renderer_, SDL_BLENDMODE_BLEND);
  SDL_SetRenderDrawColor(renderer_, packed & 255, packed >> 8 & 255, packed >> 16 & 255,
                         packed >> 24);
  SDL_RenderFillRect(renderer_, &rect);
}

void Screen::DrawTriangles(const Texture* source, std::span<const Vertex> vertices,
                           std::span<const int> indices, Blend blend) {
  SDL_Texture* texture = source ? FindUpload(*source) : nullptr;
  if (texture != texture_ || blend != blend_) {
    Flush();
    texture_ = texture;
    blend_ = blend;
  }
  const int first = static_cast<int>(corners_.size());
  for (const Vertex& vertex : vertices)
    corners_.push_back({toPixels_.Point(vertex.position),
                        {Clamp01(vertex.uv.x), Clamp01(vertex.uv.y)},
                        Packed(vertex.color)});
  for (const int index : indices) indices_.push_back(first + index);
}

void Screen::PushClip(const Rect& area) {
  const PixelRect inner = PixelsOf(area);
  const PixelRect& outer = clips_.back();
  Clip({std::max(inner.left, outer.left), std::max(inner.top, outer.top),
        std::min(inner.right, outer.right), std::min(inner.bottom, outer.bottom)});
}

void Screen::PopClip() {
  clips_.pop_back();
  const PixelRect outer = clips_.back();
  clips_.pop_back();
  Clip(outer);
}

Screen::PixelRect Screen::PixelsOf(const Rect& area) const {
  const Rect pixels = BoundsOf(area, toPixels_);
  const auto rounded = [](float value) { return static_cast<int>(std::lround(value)); };
  return {rounded(pixels.min.x), rounded(pixels.min.y), rounded(pixels.max.x),
          rounded(pixels.max.y)};
}

void Screen::Clip(const PixelRect& pixels) {
  Flush();
  clips_.push_back(pixels);
  const SDL_Rect rect{pixels.left, pixels.top, std::max(pixels.right - pixels.left, 0),
                      std::max(pixels.bottom - pixels.top, 0)};
  SDL_RenderSetClipRect(renderer_, &rect);
}

SDL_Texture* Screen::FindUpload(const Texture& source) {
  for (Upload& upload : uploads_) {
    if (upload.source != &source) continue;
    if (upload.changes != source.changes()) Send(upload);
    return upload.texture;
  }
  Flush();
  std::erase_if(uploads_, [](const Upload& upload) {
    if (!upload.source) SDL_DestroyTexture(upload.texture);
    return !upload.source;
  });
  Send(uploads_.emplace_back(Upload{&source, nullptr, 0}));
  return uploads_.back().texture;
}

void Screen::Send(Upload& upload) {
  Flush();
  upload.changes = upload.source->changes();
  Guarded("a texture", [&] {
    const Picture picture = upload.source->Read();
    if (!upload.texture) {
      upload.texture = SDL_CreateTexture(renderer_, SDL_PIXELFORMAT_RGBA32, SDL_TEXTUREACCESS_STATIC,
                                         picture.width, picture.height);
      SDL_SetTextureScaleMode(upload.texture, SDL_ScaleModeLinear);
    }
    if (SDL_UpdateTexture(upload.texture, nullptr, picture.pixels.data(), picture.width * 4) != 0)
      throw std::runtime_error(SDL_GetError());
  });
}

void Screen::Flush() {
  if (indices_.empty()) return;
  if (texture_) SDL_SetTextureBlendMode(texture_, ModeOf(blend_));
  SDL_SetRenderDrawBlendMode(renderer_, ModeOf(blend_));
  const Corner& first = corners_.front();
  constexpr int kStride = sizeof(Corner);
  SDL_RenderGeometryRaw(renderer_, texture_, &first.position.x, kStride,
                        reinterpret_cast<const SDL_Color*>(&first.color), kStride, &first.uv.x,
                        kStride, static_cast<int>(corners_.size()), indices_.data(),
                        static_cast<int>(indices_.size()), sizeof(int));
  corners_.clear();
  indices_.clear();
}

Picture Screen::Shot() {
  Flush();
  const Vec2 pixels = size() * (surface_ ? kOversampling : 1);
  Picture shot(static_cast<int>(pixels.x), static_cast<int>(pixels.y));
  if (SDL_RenderReadPixels(renderer_, nullptr, SDL_PIXELFORMAT_RGBA32, shot.pixels.data(),
                           shot.width * 4) != 0)
    throw std::runtime_error(SDL_GetError());
  return surface_ ? Shrunk(shot, kOversampling) : shot;
}

void Screen::Show() {
  Flush();
  SDL_RenderPresent(renderer_);
}

}  // namespace engine
