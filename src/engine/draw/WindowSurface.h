#pragma once

#include <memory>

#include "engine/draw/Surface.h"

struct SDL_Renderer;
struct SDL_Texture;
struct SDL_Window;

namespace engine {

// A window, drawn by the graphics chip.
class WindowSurface : public Surface {
 public:
  explicit WindowSurface(SDL_Window& window);

  Vec2 size() const override;
  void Clip(const PixelRect& area) override;
  void Draw(const Texture* texture, std::span<const Corner> corners, std::span<const int> indices,
            Blend blend) override;
  Picture Shot() override;
  void Show() override;

 private:
  struct Free {
    void operator()(SDL_Renderer* renderer) const;
    void operator()(SDL_Texture* texture) const;
  };
  using Upload = std::unique_ptr<SDL_Texture, Free>;
  Upload Send(const Picture& picture);

  SDL_Window& window_;
  std::unique_ptr<SDL_Renderer, Free> renderer_;
  TextureCopies<Upload> uploads_;
};

}  // namespace engine
