/*
 * Turns a text with colour tags into placed glyphs in lines, and draws them. Update gets the
 * visual order, Read strips the tags and asks the font for glyphs, and BreakLines fills the lines,
 * again at each smaller size while the text does not fit. Advances and offsets are kept in parts
 * of the size, so shrinking needs new lines but no new glyphs. Draw uses what the last Update
 * left.
 */
#include "engine/ui/TextLayout.h"

#include <algorithm>
#include <cmath>
#include <limits>
#include <map>
#include <numeric>

#include "engine/Utf8.h"
#include "engine/World.h"
#include "engine/data/Fields.h"
#include "engine/draw/Painter.h"

namespace engine {
namespace {

constexpr const char* kDisplayFace = "Lalezar";
constexpr float kLineHeight = 1.15f;  // of the size
constexpr float kBaseline = 0.33f;  // of the size, from the bottom of a line: letters look centred
// Keeps rounding errors from wrapping or shrinking a text whose room is exactly as large as
// itself.
constexpr float kTolerance = 0.01f;

// Between words; one without width stands in languages that write no spaces.
bool IsBreak(char32_t code) { return code == ' ' || code == 0x200b; }

std::optional<Color> ColorNamed(const std::string& name) {
  static const std::map<std::string, Color> known = {
      {"white", {1, 1, 1}}, {"red", {1, 0, 0}}, {"green", {0, 0.5f, 0}}, {"yellow", {1, 0.9f, 0}}};
  const auto found = known.find(name);
  return found != known.end() ? found->second : ParseColor(name);
}

}  // namespace

std::string WithoutMarkup(std::string text) {
  // Look-alike characters, in which Read sees no tag.
  ReplaceAll(text, "<", "‹");
  ReplaceAll(text, ">", "›");
  return text;
}

void TextLayout::Update(World& world, const std::string& text, const TextStyle& style,
                        const Room& room) {
  // Without a font this never returns early, so each call tries to load it again.
  if (text == text_ && style == style_ && room == room_ && font_) return;
  // Must come before `text_` is overwritten. A new style or room alone keeps the visual order.
  if (text != text_) visual_ = toVisual(text);
  text_ = text;
  style_ = style;
  room_ = room;
  font_ = style.font ? style.font : world.resources.Load<Font>(kDisplayFace);
  if (!font_) return;
  Read();
  size_ = style_.size;
  BreakLines();
  // From 32 down to a smallest size of 30.5 it tries 31, then 30.5, and keeps that even if it does
  // not fit.
  while (size_ > room_.smallestSize && room_.smallestSize > 0 && !Fits()) {
    size_ = std::max(size_ - 1, room_.smallestSize);
    BreakLines();
  }
}

// Takes the text apart into letters with their colours.
void TextLayout::Read() {
  std::u32string letters;
  std::vector<std::optional<Color>> colorOf;  // of each letter
  std::vector<Color> colors;
  const std::u32string codes = CodePoints(visual_.letters);
  for (size_t i = 0; i < codes.size(); ++i) {
    // A '<' that no '>' follows, or that opens an unknown tag, stays in the text as a letter.
    const size_t end = codes[i] == '<' ? codes.find('>', i) : codes.npos;
    if (end != codes.npos) {
      const std::string tag = Utf8(std::u32string_view(codes).substr(i + 1, end - i - 1));
      const std::string start = "color=";
      const bool isStart = tag.starts_with(start);
      if (isStart || tag == "/color") {
        // Colours nest, and a closing tag brings back the outer one. An unreadable colour still
        // pushes an entry, so that its closing tag does not remove another's.
        if (isStart) colors.push_back(ColorNamed(tag.substr(start.size())).value_or(style_.color));
        if (!isStart && !colors.empty()) colors.pop_back();
        i = end;
        continue;
      }
    }
    letters += codes[i];
    colorOf.push_back(colors.empty() ? std::nullopt : std::optional(colors.back()));
  }
  letters_.clear();
  for (const SetGlyph& set : font_->Set(letters))
    letters_.push_back(
        {letters[set.letter], colorOf[set.letter], set.glyph, set.advance, set.offset});
}

void TextLayout::BreakLines() {
  lines_.clear();
  hasBrokenWord_ = false;
  naturalWidth_ = 0;
  size_t begin = 0;
  size_t paragraph = 0;
  // Runs one past the end to close the last paragraph. An empty text thus gets one empty line.
  for (size_t i = 0; i <= letters_.size(); ++i) {
    if (i < letters_.size() && letters_[i].code != '\n') continue;
    const bool isOtherWay = std::ranges::count(visual_.otherWay, paragraph++) > 0;
    BreakParagraph(begin, i, visual_.isRightToLeft != isOtherWay);
    begin = i + 1;
  }
}

// Into as few lines as the room allows, of about the same length: no last word stands alone.
void TextLayout::BreakParagraph(size_t begin, size_t end, bool isRightToLeft) {
  float natural = 0;
  // At the style's size, so shrinking does not change the natural width.
  for (size_t i = begin; i < end; ++i) natural += letters_[i].advance * style_.size;
  naturalWidth_ = std::max(naturalWidth_, natural);

  const size_t first = lines_.size();
  float widest = room_.wraps ? room_.size.x + kTolerance : std::numeric_limits<float>::infinity();
  FillLines(begin, end, isRightToLeft, widest);
  const size_t count = lines_.size() - first;
  // One line has nothing to balance, narrower lines would not mend a broken word, and a growing
  // text must keep its breaks.
  if (count == 1 || hasBrokenWord_ || room_.grows) return;
  float tooNarrow = 0;
  // Halves the range until it is at most one unit wide. `widest` remains a width that keeps the
  // line count and breaks no word: from 100, 50 is tried first, and if that needs another line, 75
  // is next.
  while (widest - tooNarrow > 1) {
    const float width = std::midpoint(tooNarrow, widest);
    lines_.resize(first);
    FillLines(begin, end, isRightToLeft, width);
    (lines_.size() - first > count || hasBrokenWord_ ? tooNarrow : widest) = width;
    hasBrokenWord_ = false;
  }
  // The last trial may have been too narrow, so the lines are filled once more at the width known
  // to work.
  lines_.resize(first);
  FillLines(begin, end, isRightToLeft, widest);
}

// With words in reading order, which leads from the end in a right-to-left text. A word that is
// longer than a line is broken.
void TextLayout::FillLines(size_t begin, size_t end, bool isRightToLeft, float widest) {
  const size_t count = end - begin;
  // Place 0 is the first letter read: with letters 10 to 14, index 14 from right to left,
  // otherwise 10.
  const auto letter = [&](size_t place) -> const Letter& {
    return letters_[isRightToLeft ? end - 1 - place : begin + place];
  };
  size_t start = 0;
  do {
    float width = 0;
    size_t place = start;
    size_t lastSpace = start;
    for (; place < count; ++place) {
      if (IsBreak(letter(place).code)) lastSpace = place;
      width += letter(place).advance * size_;
      // Spaces may hang over the edge. A line takes at least one letter, or the outer loop would
      // never advance.
      if (width > widest && !IsBreak(letter(place).code) && place > start) break;
    }
    size_t next = place;
    // The space at a break belongs to neither line: "ab cd" with room for four equal letters stops
    // at 'd', goes back to the space and continues at 'c'.
    if (place < count && lastSpace > start) {
      place = lastSpace;
      next = lastSpace + 1;
    } else if (place < count) {
      hasBrokenWord_ = true;
    }
    // Places turn back into indices: right to left with end 20, places 0 to 4 are letters 16 to
    // 19.
    AddLine(isRightToLeft ? end - place : begin + start,
            isRightToLeft ? end - start : begin + place);
    start = next;
  } while (start < count);
}

void TextLayout::AddLine(size_t begin, size_t end) {
  float width = 0;
  for (size_t i = begin; i < end; ++i) {
    letters_[i].left = width;
    width += letters_[i].advance * size_;
  }
  lines_.push_back({begin, end, width});
}

bool TextLayout::Fits() const {
  for (const Line& line : lines_)
    if (line.width > room_.size.x + kTolerance) return false;
  return !hasBrokenWord_ && height() <= room_.size.y + kTolerance;
}

float TextLayout::height() const {
  return static_cast<float>(lines_.size()) * size_ * kLineHeight * style_.lineSpacing;
}

template <class Visit>
void TextLayout::ForEachLetter(const Rect& area, const Visit& visit) const {
  const Vec2 fraction = FractionOf(style_.align);
  const float lineHeight = size_ * kLineHeight * style_.lineSpacing;
  // The Lerp gives the top of the block. At size 100 and line spacing 1 the first baseline lies
  // 57.5 + 24.5 = 82 below it.
  float baseline = Lerp(area.min.y + height(), area.max.y, fraction.y) - lineHeight / 2 +
                   size_ * (kBaseline - kLineHeight / 2);
  for (const Line& line : lines_) {
    const float left = Lerp(area.min.x, area.max.x - line.width, fraction.x);
    for (size_t i = line.begin; i < line.end; ++i)
      visit(letters_[i], Vec2{left + letters_[i].left, baseline} + letters_[i].offset * size_);
    baseline -= lineHeight;
  }
}

void TextLayout::Draw(Painter& painter, const Affine& pose, const Rect& area,
                      float pixelsPerUnit) const {
  if (!font_) return;
  // Glyphs come in whole pixel sizes and are scaled to the exact one: size 10.4 at one pixel per
  // unit takes 10 pixels, each drawn 1.04 units wide. At least 1, as it divides below.
  const int pixels = std::max(1, static_cast<int>(std::lround(size_ * pixelsPerUnit)));
  const int outline = static_cast<int>(std::lround(style_.outline * pixelsPerUnit));
  const float unitsPerPixel = size_ / static_cast<float>(pixels);
  const auto drawAll = [&](int thickness, Vec2 offset, const Color* uniform) {
    ForEachLetter(area, [&](const Letter& letter, Vec2 pen) {
      const Glyph& glyph = font_->Find(letter.glyph, pixels, thickness);
      if (!glyph.texture) return;
      Color color = letter.color.value_or(style_.color);
      // Letters with a colour of their own must fade along with the rest.
      if (letter.color) color.a *= style_.color.a;
      const Vec2 corner = pen + offset;
      painter.DrawPicture(
          glyph.texture, glyph.uv,
          {corner + glyph.area.min * unitsPerPixel, corner + glyph.area.max * unitsPerPixel}, pose,
          uniform ? *uniform : color);
    });
  };
  const auto faded = [&](const Color& color) { return color.WithAlpha(color.a * style_.color.a); };
  const Color shadowColor = faded(style_.shadowColor);
  const Color outlineColor = faded(style_.outlineColor);
  // Layer by layer from the back, so that no letter's outline covers its neighbour.
  if (style_.shadow != Vec2()) drawAll(outline, style_.shadow, &shadowColor);
  if (outline > 0) drawAll(outline, {}, &outlineColor);
  drawAll(0, {}, nullptr);
}

}  // namespace engine
