#pragma once

#include <string>
#include <vector>

#include "core/Game.h"
#include "engine/draw/Surface.h"

namespace game {

// Draws nothing, and keeps count of what a window would have had to do.
class TallySurface : public engine::Surface {
 public:
  explicit TallySurface(Vec2 size) : size_(size) {}

  double painted = 0;             // pixels, each as often as something covers it
  std::vector<std::string> sent;  // the pages of atlases, in order

  Vec2 size() const override { return size_; }
  void Clip(const engine::PixelRect& area) override { clip_ = area; }
  void Fill(const Color&) override {}
  void Send(const engine::Texture& texture) override;
  void Draw(const engine::Texture* texture, std::span<const Corner> corners,
            std::span<const int> indices, engine::Blend blend) override;
  engine::Picture Shot() override { return {}; }
  void Show() override {}

 private:
  const Vec2 size_;
  engine::PixelRect clip_;
  struct Nothing {};
  engine::TextureCopies<Nothing> copies_;
};

}  // namespace game
