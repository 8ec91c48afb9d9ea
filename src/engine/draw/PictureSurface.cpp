/*
 * Draws textured triangles into a picture in memory, with the processor alone. Draw finds the
 * picture of the texture and takes the indices in threes; DrawTriangle works out in whole numbers
 * which pixels of each row lie inside, and a Brush then samples, tints and blends that stretch of
 * the row. The area that Clip stores bounds both Fill and the triangles, and since the writes
 * check no bounds themselves, it has to stay within `large_`. Shot at the end averages blocks of
 * two by two pixels into the size that was asked for.
 */
#include "engine/draw/PictureSurface.h"

#include <bit>
#include <cmath>

namespace engine {
namespace {

// Corners lie on a grid this much finer than pixels. Whole numbers make neighbouring triangles
// share each pixel of their edge exactly once.
constexpr std::int64_t kGrid = 256;

struct GridPoint {
  // Rounds to the nearest 1/256 of a pixel, so 1.5 becomes 384. Corners at equal positions become
  // equal points, which the sharing of edges rests on.
  explicit GridPoint(Vec2 position)
      : x(std::llround(position.x * kGrid)), y(std::llround(position.y * kGrid)) {}
  GridPoint(std::int64_t x, std::int64_t y) : x(x), y(y) {}
  std::int64_t x, y;
};

// Twice the area of a triangle; negative when its corners run the other way round.
std::int64_t DoubleArea(const GridPoint& a, const GridPoint& b, const GridPoint& c) {
  // With y growing downwards, (0, 0), (256, 0), (0, 256) gives 65536, so positive means clockwise
  // on the screen. Moving c by one pixel to the right changes the result by (a.y - b.y) * kGrid,
  // the step that DrawTriangle uses.
  return (b.x - a.x) * (c.y - a.y) - (b.y - a.y) * (c.x - a.x);
}

// A pixel on an edge belongs to the triangle on one side of it only.
std::int64_t EdgeBias(const GridPoint& from, const GridPoint& to) {
  // In a clockwise triangle, edges that go up are on the left and level ones that go right are on
  // top; these keep their pixels. The neighbour runs along the same edge the other way and gets
  // the other answer. The -1 turns a share of exactly 0 into a negative one, which KeepPositive
  // cuts off.
  const bool keepsEdge = to.y < from.y || (to.y == from.y && to.x > from.x);
  return keepsEdge ? 0 : -1;
}

// Red, green, blue and alpha, which the processor works on at once.
using Tone = float __attribute__((vector_size(16)));
using Bytes = std::uint8_t __attribute__((vector_size(4)));

Tone Unpacked(std::uint32_t pixel) {
  return __builtin_convertvector(std::bit_cast<Bytes>(pixel), Tone) * (1 / 255.0f);
}

std::uint32_t Packed(Tone tone) {
  const Tone clamped =
      __builtin_elementwise_min(__builtin_elementwise_max(tone, Tone{}), Tone{} + 1);
  using Whole = std::int32_t __attribute__((vector_size(16)));
  // The conversion cuts off the fraction, so the half makes it round: 0.5 gives 127.5, then 128.
  // The clamping before it keeps each part within a byte.
  const Whole whole = __builtin_convertvector(clamped * 255 + 0.5f, Whole);
  return std::bit_cast<std::uint32_t>(__builtin_convertvector(whole, Bytes));
}

Tone Between(Tone from, Tone to, float share) { return from + (to - from) * share; }

// The four pixels of a texture around a place, and how far it lies among them.
struct Sample {
  Sample(const Picture& texture, Vec2 place) {
    // Whole numbers are the centers of texture pixels here. At -0.5 `left` is -1 and both columns
    // become 0, so the border color goes on outwards. `first` has no upper limit: the place must
    // come from texture coordinates of at most 1, which Screen ensures by clamping them.
    const int left = Floor(place.x), top = Floor(place.y);
    x = place.x - static_cast<float>(left);
    y = place.y - static_cast<float>(top);
    const int first = std::max(left, 0), second = std::min(left + 1, texture.width - 1);
    const std::uint32_t *upper = Row(texture, top), *lower = Row(texture, top + 1);
    pixels[0] = upper[first], pixels[1] = upper[second];
    pixels[2] = lower[first], pixels[3] = lower[second];
  }

  static const std::uint32_t* Row(const Picture& texture, int row) {
    return &texture.pixels[std::clamp(row, 0, texture.height - 1) * texture.width];
  }
  static int Floor(float value) {
    // The cast rounds towards zero: -0.5 gives 0, which is larger than the value, so 1 is taken
    // off and the result is -1.
    const int whole = static_cast<int>(value);
    return whole - (value < static_cast<float>(whole));
  }
  bool IsFlat() const {
    return pixels[0] == pixels[1] && pixels[0] == pixels[2] && pixels[0] == pixels[3];
  }
  Tone Mean() const {
    if (IsFlat()) return Unpacked(pixels[0]);
    return Between(Between(Unpacked(pixels[0]), Unpacked(pixels[1]), x),
                   Between(Unpacked(pixels[2]), Unpacked(pixels[3]), x), y);
  }

  std::uint32_t pixels[4];
  float x, y;
};

void Mix(std::uint32_t& pixel, Tone tone, Blend blend) {
  const float alpha = tone[3];
  // Without alpha neither way of blending changes the pixel, so the unpacking and packing can be
  // left out.
  if (alpha <= 0) return;
  if (alpha >= 1 && blend == Blend::Normal) {
    pixel = Packed(tone);
    return;
  }
  const Tone below = Unpacked(pixel);
  const float kept = blend == Blend::Add ? 1 : 1 - alpha;
  Tone mixed = tone * alpha + below * kept;
  // Adding light leaves the alpha below as it is. Otherwise the two layers combine: 0.5 over an
  // opaque pixel gives 0.5 + 1 * 0.5, so it stays opaque.
  mixed[3] = blend == Blend::Add ? below[3] : alpha + below[3] * kept;
  pixel = Packed(mixed);
}

// The same for many pixels and in whole numbers.
void Cover(std::span<std::uint32_t> pixels, std::uint32_t color) {
  const std::uint32_t alpha = color >> 24;
  if (alpha == 255) std::ranges::fill(pixels, color);
  if (alpha == 0 || alpha == 255) return;
  for (std::uint32_t& pixel : pixels) {
    const auto mixed = [&](int shift, std::uint32_t part) {
      // The 127 makes the division round to the nearest: 200 with alpha 128 over 100 is (25600 +
      // 12700 + 127) / 255, which is 150.
      return (part * alpha + (pixel >> shift & 255) * (255 - alpha) + 127) / 255 << shift;
    };
    // A part of 255 for alpha gives alpha plus what is kept of the one below, as in Mix.
    pixel = mixed(0, color & 255) | mixed(8, color >> 8 & 255) | mixed(16, color >> 16 & 255) |
            mixed(24, 255);
  }
}

// A part of a row of pixels.
struct Span {
  int first, end;

  // Cuts off where `value`, which grows by `step` with each pixel from 0 on, is negative.
  void KeepPositive(std::int64_t value, std::int64_t step) {
    // For -5 growing by 2, `first` becomes (5 + 1) / 2 = 3, where the value is 1. For 5 falling by
    // 2, `end` becomes 5 / 2 + 1 = 3, as pixel 2 still has 1. A value that starts negative and
    // does not grow empties the span. `end` can drop below `first`, so callers must compare them
    // with >=.
    if (step > 0 && value < 0)
      first = static_cast<int>(std::max<std::int64_t>(first, (-value + step - 1) / step));
    else if (step < 0 && value >= 0)
      end = static_cast<int>(std::min<std::int64_t>(end, value / -step + 1));
    else if (value < 0)
      end = first;
  }
};

// Colors the pixels of one triangle.
class Brush {
 public:
  using Corner = Surface::Corner;
  // Without a texture a single white pixel stands in, so the colors of the corners come out
  // unchanged. The brush keeps a reference to the texture, which must outlive it.
  Brush(const Picture* texture, const Corner& a, const Corner& b, const Corner& c, Blend blend)
      : texture_(texture ? *texture : kBlank),
        place_(Place(a.uv)),
        towardsB_(Place(b.uv) - place_),
        towardsC_(Place(c.uv) - place_),
        colorA_(Unpacked(a.color)),
        colorB_(Unpacked(b.color)),
        colorC_(Unpacked(c.color)),
        blend_(blend),
        isPlain_(a.color == b.color && a.color == c.color) {}

  // The parts say how near the first pixel is to the corners b and c; `step` leads to the next one.
  void Paint(std::span<std::uint32_t> row, Vec2 parts, Vec2 step) {
    // The place in the texture changes evenly along a row, so one start and one stride describe
    // all its pixels. Each place is computed from the start, not from the one before, so that
    // rounding errors do not add up.
    const Vec2 start = place_ + towardsB_ * parts.x + towardsC_ * parts.y;
    const Vec2 stride = towardsB_ * step.x + towardsC_ * step.y;
    const bool canCover = isPlain_ && blend_ == Blend::Normal;
    for (size_t i = 0; i < row.size();) {
      const Vec2 place = start + stride * static_cast<float>(i);
      const Sample sample(texture_, place);
      // With one tint and four equal samples the result is the same until the texture changes, so
      // a whole stretch is mixed once and covered. CountAlike returns at least 1 here, or the loop
      // would not move on.
      if (canCover && sample.IsFlat()) {
        const size_t count = CountAlike(place, stride, row.size() - i);
        Cover(row.subspan(i, count), Packed(colorA_ * Unpacked(sample.pixels[0])));
        i += count;
      } else {
        Mix(row[i], Tint(parts + step * static_cast<float>(i)) * sample.Mean(), blend_);
        ++i;
      }
    }
  }

 private:
  static inline const Picture kBlank = [] {
    Picture blank(1, 1);
    blank.pixels = {0xffffffff};
    return blank;
  }();

  Vec2 Place(Vec2 uv) const {
    return {uv.x * static_cast<float>(texture_.width) - 0.5f,
            uv.y * static_cast<float>(texture_.height) - 0.5f};
  }

  Tone Tint(Vec2 parts) const {
    if (isPlain_) return colorA_;
    return colorA_ * (1 - parts.x - parts.y) + colorB_ * parts.x + colorC_ * parts.y;
  }

  // How many pixels of a row, at least, get the same flat color as the first: with flat art, most.
  size_t CountAlike(Vec2 place, Vec2 stride, size_t most) const {
    // Only a stretch that stays between the same two rows of the texture and does not run to the
    // left is searched. For anything else 1 is a correct answer, merely a slower one.
    const Vec2 end = place + stride * static_cast<float>(most);
    const int top = Sample::Floor(place.y);
    if (stride.x < 0 || Sample::Floor(end.y) != top) return 1;
    const std::uint32_t *upper = Sample::Row(texture_, top),
                        *lower = Sample::Row(texture_, top + 1);
    const int last = std::min(Sample::Floor(end.x) + 1, texture_.width - 1);
    int column = std::max(Sample::Floor(place.x), 0);
    // The caller has checked that the first sample is flat, so the lower row has this color in the
    // first column too.
    const std::uint32_t color = upper[column];
    while (column < last && upper[column + 1] == color && lower[column + 1] == color) ++column;
    // From place 3.2 with a stride of 0.5 and equal columns up to 10, this is 6.8 / 0.5 = 13.6, so
    // 13 pixels. A stride of 0 divides to infinity when there is a column ahead, and the
    // comparison then picks `most`.
    const float count = (static_cast<float>(column) - place.x) / stride.x;
    return count < static_cast<float>(most) ? static_cast<size_t>(std::max(count, 1.0f)) : most;
  }

  // The order of these members matters, as they are initialized in it: Place reads `texture_`, and
  // both directions subtract `place_`.
  const Picture& texture_;
  const Vec2 place_, towardsB_, towardsC_;  // pixels of the texture
  const Tone colorA_, colorB_, colorC_;
  const Blend blend_;
  const bool isPlain_;
};

}  // namespace

// Cutting the area to the picture here spares the drawing code a check for each pixel.
void PictureSurface::Clip(const PixelRect& area) {
  clip_ = {std::max(area.left, 0), std::max(area.top, 0), std::min(area.right, large_.width),
           std::min(area.bottom, large_.height)};
}

// Replaces the pixels, alpha included, and does not blend.
void PictureSurface::Fill(const Color& color) {
  for (int y = clip_.top; y < clip_.bottom; ++y)
    std::fill_n(&large_.pixels[y * large_.width + clip_.left], clip_.right - clip_.left,
                PackedColor(color));
}

void PictureSurface::Draw(const Texture* texture, std::span<const Corner> corners,
                          std::span<const int> indices, Blend blend) {
  const Picture* picture =
      texture ? &textures_.Of(*texture, [](const Texture& fresh) { return fresh.Read(); })
              : nullptr;
  // One or two indices left over at the end are ignored.
  for (size_t i = 0; i + 2 < indices.size(); i += 3)
    DrawTriangle(picture, corners[indices[i]], corners[indices[i + 1]], corners[indices[i + 2]],
                 blend);
}

void PictureSurface::DrawTriangle(const Picture* texture, const Corner& a, const Corner& b,
                                  const Corner& c, Blend blend) {
  const GridPoint pa(a.position), pb(b.position), pc(c.position);
  const std::int64_t area = DoubleArea(pa, pb, pc);
  // Swapping two corners turns the sign of the area, so this calls itself once at most. Mirrored
  // triangles are thus drawn too, and the code below can rely on clockwise corners.
  if (area < 0) return DrawTriangle(texture, a, c, b, blend);
  // Corners in one line cover no pixels, and `scale` would divide by zero.
  if (area == 0) return;
  const auto [top, bottom] = std::minmax({pa.y, pb.y, pc.y});
  // From 300 to 700 on the grid these are rows 1 and 2. Rows whose centers lie outside the
  // triangle come out with an empty span.
  const int firstY = std::max(clip_.top, static_cast<int>(top / kGrid));
  const int endY = std::min(clip_.bottom, static_cast<int>(bottom / kGrid) + 1);

  Brush brush(texture, a, b, c, blend);
  // The change of a share from one pixel to the next. The three shares add up to `area`
  // everywhere, so their steps add up to 0 and the third is -stepA - stepB.
  const std::int64_t stepA = (pb.y - pc.y) * kGrid, stepB = (pc.y - pa.y) * kGrid;
  const float scale = 1 / static_cast<float>(area);
  for (int y = firstY; y < endY; ++y) {
    // How much of each corner is in the first pixel of the row, in parts of `area`.
    const GridPoint start(kGrid / 2, y * kGrid + kGrid / 2);
    // The share of a corner is the area between the opposite edge and the pixel's center; it is 0
    // on that edge and `area` at the corner.
    const std::int64_t shareA = DoubleArea(pb, pc, start);
    const std::int64_t shareB = DoubleArea(pc, pa, start);
    const std::int64_t shareC = area - shareA - shareB;
    Span span{clip_.left, clip_.right};
    // The bias only decides which pixels belong to the triangle. The shares stay without it, so it
    // does not shift colors or texture.
    span.KeepPositive(shareA + EdgeBias(pb, pc), stepA);
    span.KeepPositive(shareB + EdgeBias(pc, pa), stepB);
    span.KeepPositive(shareC + EdgeBias(pa, pb), -stepA - stepB);
    if (span.first >= span.end) continue;
    // Multiplies in whole numbers and only then converts, so the start of a long row is as exact
    // as that of a short one.
    const auto part = [&](std::int64_t share, std::int64_t step) {
      return static_cast<float>(share + step * span.first) * scale;
    };
    // The share of b comes first, then that of c, as Paint expects; a gets what remains to 1.
    brush.Paint(
        {&large_.pixels[y * large_.width + span.first], static_cast<size_t>(span.end - span.first)},
        {part(shareB, stepB), part(shareC, -stepA - stepB)},
        Vec2{static_cast<float>(stepB), static_cast<float>(-stepA - stepB)} * scale);
  }
}

Picture PictureSurface::Shot() {
  // The halved size and the steps of two below are written for this factor alone.
  static_assert(kOversampling == 2);
  constexpr std::uint32_t kEveryOther = 0x00ff00ff;  // room for the sums between two parts
  Picture shot(large_.width / 2, large_.height / 2);
  for (int y = 0; y < shot.height; ++y) {
    const std::uint32_t* upper = &large_.pixels[2 * y * large_.width];
    const std::uint32_t* lower = upper + large_.width;
    for (int x = 0; x < shot.width; ++x, upper += 2, lower += 2) {
      const auto mean = [&](int shift) {
        std::uint32_t sum = 0;
        // Each half of the number sums one part of four pixels: at most 4 * 255 = 1020, which fits
        // into its 16 bits. Shifted by 0 these are red and blue, by 8 green and alpha.
        for (const std::uint32_t pixel : {upper[0], upper[1], lower[0], lower[1]})
          sum += pixel >> shift & kEveryOther;
        // Dividing moves the lowest two bits of the upper sum into the top of the lower half, and
        // the mask removes them.
        return (sum / 4 & kEveryOther) << shift;
      };
      shot.pixels[y * shot.width + x] = mean(0) | mean(8);
    }
  }
  return shot;
}

}  // namespace engine
