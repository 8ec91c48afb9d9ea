#pragma once

#include <boost/describe/class.hpp>
#include <optional>
#include <string>
#include <vector>

#include "engine/ui/Font.h"
#include "engine/ui/UiRect.h"

namespace engine {

class Painter;

// How a text looks. Lengths are in the units of `size`.
struct TextStyle {
  Asset<Font> font;  // without one, the display face
  float size = 32;
  Color color;
  Spot align = Spot::Center;
  float lineSpacing = 1;
  float outline = 0;  // its width
  Color outlineColor{0.106f, 0.102f, 0.141f, 1};
  Vec2 shadow;  // the way from the text to its shadow
  Color shadowColor{0, 0, 0, 0.5f};

  bool operator==(const TextStyle&) const = default;
  BOOST_DESCRIBE_CLASS(TextStyle, (),
                       (font, size, color, align, lineSpacing, outline, outlineColor, shadow,
                        shadowColor),
                       (), ())
};

// The letters of a text as they stand on the screen, from left to right.
struct VisualText {
  std::string letters;
  bool isRightToLeft = false;  // its last word is read first, so lines are filled from the end
  std::vector<size_t> otherWay = {};  // paragraphs, counted from 0, that run against the rest
};

// A text from outside, such as a name, that must not colour anything.
std::string WithoutMarkup(std::string text);

// A text in its lines. "<color=#ff0000>" or "<color=red>" colours what follows, up to "</color>".
class TextLayout {
 public:
  struct Room {
    Vec2 size;
    bool wraps = false;      // at its width
    bool grows = false;      // the text, so no word may change its line
    float smallestSize = 0;  // down to which the letters may shrink to fit; 0: never
    bool operator==(const Room&) const = default;
  };

  // Some languages join their letters or run from right to left. Whoever knows them stands here,
  // and is asked once for each new text.
  using ToVisual = VisualText (*)(const std::string& text);
  static inline ToVisual toVisual = [](const std::string& text) { return VisualText{text}; };

  // Lays the text out anew if anything changed.
  void Update(World& world, const std::string& text, const TextStyle& style, const Room& room);
  float naturalWidth() const { return naturalWidth_; }  // without wrapping
  float height() const;
  bool Fits() const;  // into its room, with no word broken

  // Aligned in an area, where so many pixels of the screen make up a unit.
  void Draw(Painter& painter, const Affine& pose, const Rect& area, float pixelsPerUnit) const;

 private:
  struct Letter {
    char32_t code;
    std::optional<Color> color;
    std::uint32_t glyph;  // of the font
    float advance;        // in parts of the size
    Vec2 offset;          // in parts of the size
    float left = 0;       // from the start of its line
  };
  struct Line {
    size_t begin, end;  // of the letters
    float width;
  };

  void Read();
  void BreakLines();
  void BreakParagraph(size_t begin, size_t end, bool isRightToLeft);
  void FillLines(size_t begin, size_t end, bool isRightToLeft, float widest);
  void AddLine(size_t begin, size_t end);
  template <class Visit>
  void ForEachLetter(const Rect& area, const Visit& visit) const;

  std::string text_;
  VisualText visual_;
  TextStyle style_;
  Asset<Font> font_;
  Room room_;
  std::vector<Letter> letters_;
  std::vector<Line> lines_;
  float size_ = 0;  // of the letters, after shrinking
  float naturalWidth_ = 0;
  bool hasBrokenWord_ = false;
};

}  // namespace engine
