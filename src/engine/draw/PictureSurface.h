#pragma once

#include "engine/draw/Surface.h"

namespace engine {

// A picture in memory, for machines without a display. It is drawn larger than it is asked for and
// then shrunk, which smooths all edges.
class PictureSurface : public Surface {
 public:
  PictureSurface(int width, int height) : large_(width * kOversampling, height * kOversampling) {}

  Vec2 size() const override {
    return {static_cast<float>(large_.width), static_cast<float>(large_.height)};
  }
  void Clip(const PixelRect& area) override;
  void Fill(const Color& color) override;
  void Send(const Texture&) override {}
  void Draw(const Texture* texture, std::span<const Corner> corners, std::span<const int> indices,
            Blend blend) override;
  Picture Shot() override;
  void Show() override {}

 private:
  static constexpr int kOversampling = 2;
  void DrawTriangle(const Picture* texture, const Corner& a, const Corner& b, const Corner& c,
                    Blend blend);

  Picture large_;
  PixelRect clip_;
  TextureCopies<Picture> textures_;
};

}  // namespace engine
