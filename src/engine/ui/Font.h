#pragma once

#include <memory>
#include <string>
#include <unordered_map>
#include <vector>

#include "engine/Math.h"
#include "engine/Resources.h"

struct FT_FaceRec_;
struct FT_LibraryRec_;
struct hb_font_t;

namespace engine {

class Texture;

// A letter drawn into a texture.
struct Glyph {
  const Texture* texture = nullptr;  // none for a space
  Rect uv;
  Rect area;  // around the pen, in pixels of the texture
};

// How a line's letters are set: glyph after glyph, in parts of the size.
struct SetGlyph {
  std::uint32_t glyph;  // a number of the font's own
  size_t letter;        // that it belongs to; a letter may have several glyphs
  float advance;        // how far the pen moves on
  Vec2 offset;          // from the pen, as of a mark above another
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

  // Letters from left to right, as they stand on the screen.
  std::vector<SetGlyph> Set(std::u32string_view letters) const;
  // Drawn with so many pixels to the size, and `outline` pixels thicker on every side.
  const Glyph& Find(std::uint32_t number, int pixels, int outline = 0) const;

 private:
  struct Face {
    FT_FaceRec_* face;
    hb_font_t* shaper;
    float space;  // between its words
  };
  struct Source {
    std::uint32_t glyph = 0;
    float advance = 0;
  };
  struct Page {
    std::shared_ptr<Texture> texture;
    int x = 0, y = 0, rowHeight = 0;  // where the next glyph goes
  };

  explicit Font(std::string name);
  void AddFace(std::string file);
  const Source& SourceOf(char32_t letter) const;
  float SpaceAt(std::u32string_view letters, size_t place) const;
  void Shape(std::u32string_view letters, size_t begin, size_t end,
             std::vector<SetGlyph>& set) const;
  Glyph Draw(std::uint32_t number, int pixels, int outline) const;
  Page& PageFor(int width, int height) const;

  FT_LibraryRec_* library_ = nullptr;
  std::vector<Face> faces_;
  std::vector<std::unique_ptr<std::string>> files_;  // the faces read from them
  mutable std::unordered_map<char32_t, Source> sources_;
  mutable std::unordered_map<std::uint64_t, Glyph> glyphs_;
  mutable std::vector<Page> pages_;
};

}  // namespace engine
