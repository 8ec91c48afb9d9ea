#pragma once

#include <cstdint>
#include <string>
#include <vector>

#include "engine/draw/Painter.h"
#include "engine/draw/Picture.h"

struct SDL_Renderer;
struct SDL_Surface;
struct SDL_Texture;
struct SDL_Window;

namespace engine {

// What the game is drawn on: a window, or a picture in memory where there is none.
class Screen : public Painter {
 public:
  explicit Screen(SDL_Window& window);
  Screen(int width, int height);  // pixels
  ~Screen() override;
  Screen(const Screen&) = delete;

  Vec2 size() const;  // pixels; follows the window
  // Drawing goes through this view from now on: `part` is the part of the screen that it fills,
  // from 0 to 1, and the map leads from the world to 0 to 1 in that part.
  void Look(const Affine& worldToView, const Rect& part);
  void Fill(const Color& color);  // the whole part

  void DrawTriangles(const Texture* texture, std::span<const Vertex> vertices,
                     std::span<const int> indices, Blend blend = Blend::Normal) override;
  void PushClip(const Rect& area) override;
  void PopClip() override;

  // Moves a texture's pixels to the screen before they are needed.
  void Prepare(const Texture& texture) { FindUpload(texture); }

  // What has been drawn since the last `Show`.
  Picture Shot();
  bool SaveShot(const std::string& path) { return Shot().SavePng(path); }
  // Brings what was drawn into the window. Waits for the display.
  void Show();

 private:
  struct Upload {
    Ref<const Texture> source;
    SDL_Texture* texture;
    int changes;
  };
  struct Corner {
    Vec2 position;
    Vec2 uv;
    std::uint32_t color;
  };
  struct PixelRect {
    int left, top, right, bottom;
  };

  SDL_Texture* FindUpload(const Texture& source);
  void Send(Upload& upload);
  void Flush();
  PixelRect PixelsOf(const Rect& area) const;
  void Clip(const PixelRect& pixels);

  SDL_Renderer* renderer_;
  SDL_Surface* surface_ = nullptr;
  std::vector<Upload> uploads_;
  Affine toPixels_;
  std::vector<PixelRect> clips_;

  // What waits to be sent in one go.
  std::vector<Corner> corners_;
  std::vector<int> indices_;
  SDL_Texture* texture_ = nullptr;
  Blend blend_ = Blend::Normal;
};

}  // namespace engine
