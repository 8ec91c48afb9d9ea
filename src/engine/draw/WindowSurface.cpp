/*
 * Draws the engine's triangles into an SDL window. Clip also moves SDL's viewport to the game
 * area, fills and draws follow, and Show presents the frame and clears for the next. Textures are
 * uploaded at their first use and kept in uploads_ until they change. Between BeginCoarse and
 * EndCoarse the drawing goes to coarse_, scaled so that callers still count in the pixels of
 * size(). For SDL's software renderer, most triangles first pass through suited_.
 */
#include "engine/draw/WindowSurface.h"

#include <SDL.h>

#include <cmath>
#include <stdexcept>
#include <utility>

#include "engine/Text.h"
#include "engine/draw/GameArea.h"

namespace engine {

// SDL frees a renderer's textures along with it, so uploads_ and coarse_ must stay declared after
// renderer_: members are destroyed in reverse, which lets the textures go first.
void WindowSurface::Free::operator()(SDL_Renderer* renderer) const {
  SDL_DestroyRenderer(renderer);
}

void WindowSurface::Free::operator()(SDL_Texture* texture) const { SDL_DestroyTexture(texture); }

WindowSurface::WindowSurface(SDL_Window& window)
    : window_(window), renderer_(SDL_CreateRenderer(&window, -1, SDL_RENDERER_PRESENTVSYNC)) {
  if (!renderer_) throw std::runtime_error(Text("the window cannot be drawn: ", SDL_GetError()));
  SDL_RendererInfo info{};
  isSoftware_ =
      SDL_GetRendererInfo(renderer_.get(), &info) == 0 && (info.flags & SDL_RENDERER_SOFTWARE);
}

Vec2 WindowSurface::size() const { return GameArea(window_).Size(); }

void WindowSurface::Clip(const PixelRect& area) {
  // SDL counts the clip from the viewport's corner, so the viewport comes first. The coarse target
  // has a viewport of its own, which the game area's offset would shift.
  if (!isCoarse_) ShowGameArea();
  const SDL_Rect rect{area.left, area.top, area.right - area.left, area.bottom - area.top};
  SDL_RenderSetClipRect(renderer_.get(), &rect);
}

void WindowSurface::ShowGameArea() {
  const Rect game = GameArea(window_);
  const SDL_Rect view{static_cast<int>(game.min.x), static_cast<int>(game.min.y),
                      static_cast<int>(game.Size().x), static_cast<int>(game.Size().y)};
  SDL_RenderSetViewport(renderer_.get(), &view);
}

// With a size of 1280 by 720 and a detail of 0.5, the target has 640 by 360 pixels and the scale
// is about 0.5, so a corner at x 1280 still lands on the right edge.
void WindowSurface::BeginCoarse(float detail) {
  const Vec2 whole = size();
  const int width = static_cast<int>(std::lround(whole.x * detail));
  const int height = static_cast<int>(std::lround(whole.y * detail));
  int lastWidth = 0, lastHeight = 0;
  if (coarse_) SDL_QueryTexture(coarse_.get(), nullptr, nullptr, &lastWidth, &lastHeight);
  // The target is kept from frame to frame and made anew only when its size changes.
  if (width != lastWidth || height != lastHeight) {
    coarse_.reset(SDL_CreateTexture(renderer_.get(), SDL_PIXELFORMAT_RGBA32,
                                    SDL_TEXTUREACCESS_TARGET, width, height));
    SDL_SetTextureScaleMode(coarse_.get(), SDL_ScaleModeLinear);
    SDL_SetTextureBlendMode(coarse_.get(), SDL_BLENDMODE_NONE);
  }
  // If the target cannot be made or set, drawing goes on in the window at full detail, and
  // EndCoarse does nothing.
  isCoarse_ = coarse_ && SDL_SetRenderTarget(renderer_.get(), coarse_.get()) == 0;
  constexpr float kRounding = 0.01f;  // or SDL may cut off the last row
  if (isCoarse_)
    SDL_RenderSetScale(renderer_.get(), (static_cast<float>(width) + kRounding) / whole.x,
                       (static_cast<float>(height) + kRounding) / whole.y);
}

void WindowSurface::EndCoarse() {
  if (!std::exchange(isCoarse_, false)) return;
  SDL_SetRenderTarget(renderer_.get(), nullptr);
  ShowGameArea();
  // A clip left over in the window would crop the stretched copy, which fills the whole viewport.
  SDL_RenderSetClipRect(renderer_.get(), nullptr);
  SDL_RenderCopy(renderer_.get(), coarse_.get(), nullptr, nullptr);
}

void WindowSurface::Fill(const Color& color) {
  const std::uint32_t packed = PackedColor(color);
  // The lowest byte is red, then come green and blue: 0xff204080 gives 0x80, 0x40 and 0x20. The
  // alpha is not used, as the fill replaces what was there.
  const auto part = [packed](int shift) { return static_cast<Uint8>(packed >> shift); };
  SDL_SetRenderDrawBlendMode(renderer_.get(), SDL_BLENDMODE_NONE);
  SDL_SetRenderDrawColor(renderer_.get(), part(0), part(8), part(16), SDL_ALPHA_OPAQUE);
  // SDL's own idea of the whole may lack a row of a picture with fewer pixels.
  const SDL_Rect whole{0, 0, static_cast<int>(size().x), static_cast<int>(size().y)};
  SDL_RenderFillRect(renderer_.get(), &whole);
}

// The pointer is only lent: uploads_ owns the upload and drops it once the texture has changed or
// is gone.
SDL_Texture* WindowSurface::UploadOf(const Texture& texture) {
  return uploads_.Of(texture, [this](const Texture& fresh) { return MakeUpload(fresh); }).get();
}

WindowSurface::Upload WindowSurface::MakeUpload(const Texture& texture) {
  texture.Read(read_);
  Upload upload(SDL_CreateTexture(renderer_.get(), SDL_PIXELFORMAT_RGBA32, SDL_TEXTUREACCESS_STATIC,
                                  read_.width, read_.height));
  // SDL wants the bytes of a row: 1024 for a width of 256.
  if (!upload || SDL_UpdateTexture(upload.get(), nullptr, read_.pixels.data(),
                                   read_.width * static_cast<int>(sizeof(std::uint32_t))) != 0)
    throw std::runtime_error(Text("a texture does not fit: ", SDL_GetError()));
  SDL_SetTextureScaleMode(upload.get(), SDL_ScaleModeLinear);
  return upload;
}

void WindowSurface::Draw(const Texture* texture, std::span<const Corner> corners,
                         std::span<const int> indices, Blend blend) {
  const SDL_BlendMode mode = blend == Blend::Add ? SDL_BLENDMODE_ADD : SDL_BLENDMODE_BLEND;
  SDL_Texture* upload = nullptr;
  if (texture) {
    upload = UploadOf(*texture);
    SDL_SetTextureBlendMode(upload, mode);
  }
  // SDL takes the blend mode from the texture if there is one, otherwise from the renderer, so
  // both are set.
  SDL_SetRenderDrawBlendMode(renderer_.get(), mode);
  // Without a graphics chip, SDL mixes plain rectangles where their light should be added.
  if (!isSoftware_ || (!upload && blend == Blend::Normal))
    return DrawTriangles(upload, corners, indices);
  int width = 0, height = 0;
  if (upload) SDL_QueryTexture(upload, nullptr, nullptr, &width, &height);
  SoftwareTriangles::Target target{size()};
  // The scale is 1 in the window and smaller in a coarse target, so the triangles are suited to
  // the pixels that are really there.
  SDL_RenderGetScale(renderer_.get(), &target.pixels.x, &target.pixels.y);
  suited_.Set(corners, indices, target, {static_cast<float>(width), static_cast<float>(height)});
  if (!suited_.indices().empty()) DrawTriangles(upload, suited_.corners(), suited_.indices());
}

// Hands SDL the corners where they lie: positions, colors and uvs are read from the same array,
// one Corner apart. The cast needs colors with red, green, blue and alpha in this order in memory.
// There must be at least one corner, as the addresses come from the first.
void WindowSurface::DrawTriangles(SDL_Texture* upload, std::span<const Corner> corners,
                                  std::span<const int> indices) {
  const Corner& first = corners.front();
  constexpr int kStride = sizeof(Corner);
  SDL_RenderGeometryRaw(renderer_.get(), upload, &first.position.x, kStride,
                        reinterpret_cast<const SDL_Color*>(&first.color), kStride, &first.uv.x,
                        kStride, static_cast<int>(corners.size()), indices.data(),
                        static_cast<int>(indices.size()), sizeof(int));
}

// Must come before Show, which leaves the renderer cleared to black.
Picture WindowSurface::Shot() {
  const Vec2 pixels = size();
  Picture shot(static_cast<int>(pixels.x), static_cast<int>(pixels.y));
  if (SDL_RenderReadPixels(renderer_.get(), nullptr, SDL_PIXELFORMAT_RGBA32, shot.pixels.data(),
                           shot.width * static_cast<int>(sizeof(std::uint32_t))) != 0)
    throw std::runtime_error(Text("the window cannot be read: ", SDL_GetError()));
  return shot;
}

void WindowSurface::Show() {
  SDL_RenderPresent(renderer_.get());
  SDL_SetRenderDrawColor(renderer_.get(), 0, 0, 0, SDL_ALPHA_OPAQUE);
  // SDL's clear ignores the viewport and the clip, so it reaches the bars, which Fill does not.
  SDL_RenderClear(renderer_.get());  // or the bars beside the game would keep an old picture
}

}  // namespace engine
