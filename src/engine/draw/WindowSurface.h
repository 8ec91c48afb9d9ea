#pragma once

#include <memory>

#include "engine/draw/SoftwareTriangles.h"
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
  void Fill(const Color& color) override;
  void Send(const Texture& texture) override { UploadOf(texture); }
  void Draw(const Texture* texture, std::span<const Corner> corners, std::span<const int> indices,
            Blend blend) override;
  void BeginCoarse(float detail) override;
  void EndCoarse() override;
  Picture Shot() override;
  void Show() override;

 private:
  struct Free {
    void operator()(SDL_Renderer* renderer) const;
    void operator()(SDL_Texture* texture) const;
  };
  using Upload = std::unique_ptr<SDL_Texture, Free>;
  void ShowGameArea();
  void DrawTriangles(SDL_Texture* upload, std::span<const Corner> corners,
                     std::span<const int> indices);
  SDL_Texture* UploadOf(const Texture& texture);
  Upload MakeUpload(const Texture& texture);

  SDL_Window& window_;
  std::unique_ptr<SDL_Renderer, Free> renderer_;
  bool isSoftware_ = false;
  TextureCopies<Upload> uploads_;
  Upload coarse_;  // the picture with fewer pixels
  bool isCoarse_ = false;
  SoftwareTriangles suited_;
  Picture read_;  // the texture that was sent last: fresh memory would cost more than its pixels
};

}  // namespace engine
