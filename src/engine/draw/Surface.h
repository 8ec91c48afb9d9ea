#pragma once

#include <algorithm>
#include <cstdint>
#include <span>
#include <utility>
#include <vector>

#include "engine/draw/Painter.h"
#include "engine/draw/Texture.h"

namespace engine {

struct PixelRect {
  int left = 0;
  int top = 0;
  int right = 0;
  int bottom = 0;
};

// Where a screen's triangles end up. Places are its own pixels, from the top left corner.
class Surface {
 public:
  struct Corner {
    Vec2 position;
    Vec2 uv;
    std::uint32_t color;  // as in a Picture
  };

  virtual ~Surface() = default;
  virtual Vec2 size() const = 0;  // pixels
  virtual void Clip(const PixelRect& area) = 0;
  virtual void Fill(const Color& color) = 0;  // the whole clip, over whatever was there
  // Gets a texture ready, so that the first picture with it need not wait.
  virtual void Send(const Texture& texture) = 0;
  virtual void Draw(const Texture* texture, std::span<const Corner> corners,
                    std::span<const int> indices, Blend blend) = 0;
  // What is drawn in between has only so many of its pixels, in both directions, and is stretched.
  virtual void BeginCoarse(float /*detail*/) {}
  virtual void EndCoarse() {}
  virtual Picture Shot() = 0;
  virtual void Show() = 0;
};

// What a surface keeps of each texture, as long as that lives and stays as it was.
template <class Copy>
class TextureCopies {
 public:
  template <class Make>
  Copy& Of(const Texture& texture, const Make& make) {
    for (Entry& entry : entries_)
      if (entry.texture == &texture && entry.changes == texture.changes()) return entry.copy;
    std::erase_if(entries_,
                  [&](const Entry& entry) { return !entry.texture || entry.texture == &texture; });
    entries_.push_back({&texture, texture.changes(), make(texture)});
    return entries_.back().copy;
  }

 private:
  struct Entry {
    Ref<const Texture> texture;
    int changes;
    Copy copy;
  };
  std::vector<Entry> entries_;
};

}  // namespace engine
