#pragma once

#include <memory>
#include <string>
#include <unordered_map>
#include <vector>

#include "engine/Math.h"
#include "engine/Resources.h"

struct FT_FaceRec_;
struct FT_LibraryRec_;

namespace engine {

class Texture;

// A letter drawn into a texture.
struct Glyph {
  const Texture* texture = nullptr;  // none for a space
  Rect uv;
  Rect area;  // around the pen, in pixels of the texture
};

// A typeface: every letter that its files have. What they all lack comes from DejaVu Sans. Letters
// are drawn when they are first needed, at the size at which they are shown.
class Font {
 public:
  // "Lalezar" is the folder assets/fonts/Lalezar; folders before the name do not count.
  static Asset<Font> Load(World& world, const std::string& path);
  ~Font();
  Font(const Font&) = delete;

  const std::string name;

  // How far the pen moves on, in parts of the size.
  float Advance(char32_t letter) const;
  // Drawn with so many pixels to the size, and `outline` pixels thicker on every side.
  const Glyph& Find(char32_t letter, int pixels, int outline = 0) const;

 private:
  struct Source {
    FT_FaceRec_* face = nullptr;
    unsigned index = 0;  // 0: the sign for a missing letter
    float advance = 0;
  };
  struct Page {
    std::shared_ptr<Texture> texture;
    int x = 0, y = 0, rowHeight = 0;  // where the next glyph goes
  };

  explicit Font(std::string name);
  void AddFace(std::string file);
  const Source& SourceOf(char32_t letter) const;
  Glyph Draw(char32_t letter, int pixels, int outline) const;
  Page& PageFor(int width, int height) const;

  FT_LibraryRec_* library_ = nullptr;
  std::vector<FT_FaceRec_*> faces_;
  std::vector<std::unique_ptr<std::string>> files_;  // the faces read from them
  mutable std::unordered_map<char32_t, Source> sources_;
  mutable std::unordered_map<std::uint64_t, Glyph> glyphs_;
  mutable std::vector<Page> pages_;
};

}  // namespace engine
