#pragma once

#include <memory>
#include <string>
#include <vector>

#include "engine/draw/Painter.h"
#include "engine/draw/Picture.h"
#include "engine/draw/Surface.h"

struct SDL_Window;

namespace engine {

// What the game is drawn on: a window, or a picture in memory where there is none.
class Screen : public Painter {
 public:
  explicit Screen(SDL_Window& window);
  Screen(int width, int height);  // pixels
  explicit Screen(std::unique_ptr<Surface> surface) : surface_(std::move(surface)) {}

  // Of the world's pixels, in both directions. What has to be read stays sharp.
  float detail = 1;
  // A picture begins with the world. The interface lies on top of it.
  void BeginWorld();
  void EndWorld();

  // Drawing goes through this view from now on: `part` is the part of the screen that it fills,
  // from 0 to 1, and the map leads from the world to 0 to 1 in that part.
  void Look(const Affine& worldToView, const Rect& part);
  void Fill(const Color& color);      // the whole part
  void Send(const Texture& texture);  // ahead of its first picture

  void DrawTriangles(const Texture* texture, std::span<const Vertex> vertices,
                     std::span<const int> indices, Blend blend = Blend::Normal) override;
  void PushClip(const Rect& area) override;
  void PopClip() override;

  void Flush();  // draws what still waits to be drawn together with more of its kind
  int batches() const { return batches_; }  // drawn in one go each, since it was made

  // What has been drawn since the last `Show`.
  Picture Shot();
  bool SaveShot(const std::string& path) { return Shot().SavePng(path); }
  // Brings what was drawn into the window. Waits for the display.
  void Show();

 private:
  PixelRect PixelsOf(const Rect& area) const;
  void Clip(const PixelRect& pixels);

  std::unique_ptr<Surface> surface_;
  Affine viewToPixels_;
  Affine worldToPixels_;
  std::vector<PixelRect> clips_;
  bool isCoarse_ = false;

  // What waits to be drawn in one go.
  std::vector<Surface::Corner> corners_;
  std::vector<int> indices_;
  const Texture* texture_ = nullptr;
  Blend blend_ = Blend::Normal;
  int batches_ = 0;
};

}  // namespace engine
