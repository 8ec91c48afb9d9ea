#include "engine/draw/WindowSurface.h"

#include <SDL.h>

#include <stdexcept>

#include "engine/Text.h"
#include "engine/draw/GameArea.h"

namespace engine {

void WindowSurface::Free::operator()(SDL_Renderer* renderer) const {
  SDL_DestroyRenderer(renderer);
}

void WindowSurface::Free::operator()(SDL_Texture* texture) const { SDL_DestroyTexture(texture); }

WindowSurface::WindowSurface(SDL_Window& window)
    : window_(window), renderer_(SDL_CreateRenderer(&window, -1, SDL_RENDERER_PRESENTVSYNC)) {
  if (!renderer_) throw std::runtime_error(Text("the window cannot be drawn: ", SDL_GetError()));
}

Vec2 WindowSurface::size() const { return GameArea(window_).Size(); }

void WindowSurface::Clip(const PixelRect& area) {
  const Rect game = GameArea(window_);
  const SDL_Rect view{static_cast<int>(game.min.x), static_cast<int>(game.min.y),
                      static_cast<int>(game.Size().x), static_cast<int>(game.Size().y)};
  SDL_RenderSetViewport(renderer_.get(), &view);
  const SDL_Rect rect{area.left, area.top, area.right - area.left, area.bottom - area.top};
  SDL_RenderSetClipRect(renderer_.get(), &rect);
}

WindowSurface::Upload WindowSurface::Send(const Picture& picture) {
  Upload texture(SDL_CreateTexture(renderer_.get(), SDL_PIXELFORMAT_RGBA32,
                                   SDL_TEXTUREACCESS_STATIC, picture.width, picture.height));
  if (!texture || SDL_UpdateTexture(texture.get(), nullptr, picture.pixels.data(),
                                    picture.width * static_cast<int>(sizeof(std::uint32_t))) != 0)
    throw std::runtime_error(Text("a texture does not fit: ", SDL_GetError()));
  SDL_SetTextureScaleMode(texture.get(), SDL_ScaleModeLinear);
  return texture;
}

void WindowSurface::Draw(const Texture* texture, std::span<const Corner> corners,
                         std::span<const int> indices, Blend blend) {
  const SDL_BlendMode mode = blend == Blend::Add ? SDL_BLENDMODE_ADD : SDL_BLENDMODE_BLEND;
  SDL_Texture* upload = nullptr;
  if (texture) {
    upload = uploads_.Of(*texture, [this](const Picture& picture) { return Send(picture); }).get();
    SDL_SetTextureBlendMode(upload, mode);
  }
  SDL_SetRenderDrawBlendMode(renderer_.get(), mode);
  const Corner& first = corners.front();
  constexpr int kStride = sizeof(Corner);
  SDL_RenderGeometryRaw(renderer_.get(), upload, &first.position.x, kStride,
                        reinterpret_cast<const SDL_Color*>(&first.color), kStride, &first.uv.x,
                        kStride, static_cast<int>(corners.size()), indices.data(),
                        static_cast<int>(indices.size()), sizeof(int));
}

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
  SDL_RenderClear(renderer_.get());  // or the bars beside the game would keep an old picture
}

}  // namespace engine
