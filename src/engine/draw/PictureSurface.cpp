#include "engine/draw/PictureSurface.h"

#include <cmath>

namespace engine {
namespace {

// Corners lie on a grid this much finer than pixels. Whole numbers make neighbouring triangles
// share each pixel of their edge exactly once.
constexpr std::int64_t kGrid = 256;

struct GridPoint {
  explicit GridPoint(Vec2 position)
      : x(std::llround(position.x * kGrid)), y(std::llround(position.y * kGrid)) {}
  GridPoint(std::int64_t x, std::int64_t y) : x(x), y(y) {}
  std::int64_t x, y;
};

// Twice the area of a triangle; negative when its corners run the other way round.
std::int64_t DoubleArea(const GridPoint& a, const GridPoint& b, const GridPoint& c) {
  return (b.x - a.x) * (c.y - a.y) - (b.y - a.y) * (c.x - a.x);
}

// A pixel on an edge belongs to the triangle on one side of it only.
std::int64_t EdgeBias(const GridPoint& from, const GridPoint& to) {
  const bool keepsEdge = to.y < from.y || (to.y == from.y && to.x > from.x);
  return keepsEdge ? 0 : -1;
}

Color Unpacked(std::uint32_t pixel) {
  constexpr float kScale = 1 / 255.0f;
  return {static_cast<float>(pixel & 255) * kScale, static_cast<float>(pixel >> 8 & 255) * kScale,
          static_cast<float>(pixel >> 16 & 255) * kScale, static_cast<float>(pixel >> 24) * kScale};
}

Color Sample(const Picture& texture, Vec2 uv) {
  const float x = uv.x * static_cast<float>(texture.width) - 0.5f;
  const float y = uv.y * static_cast<float>(texture.height) - 0.5f;
  const float left = std::floor(x);
  const float top = std::floor(y);
  const auto at = [&](int dx, int dy) {
    const int column = std::clamp(static_cast<int>(left) + dx, 0, texture.width - 1);
    const int row = std::clamp(static_cast<int>(top) + dy, 0, texture.height - 1);
    return texture.pixels[row * texture.width + column];
  };
  const std::uint32_t a = at(0, 0), b = at(1, 0), c = at(0, 1), d = at(1, 1);
  if (a == b && a == c && a == d) return Unpacked(a);  // nearly always, with flat art
  return Lerp(Lerp(Unpacked(a), Unpacked(b), x - left), Lerp(Unpacked(c), Unpacked(d), x - left),
              y - top);
}

void Mix(std::uint32_t& pixel, const Color& color, Blend blend) {
  if (color.a <= 0) return;
  if (color.a >= 1 && blend == Blend::Normal) {
    pixel = PackedColor(color);
    return;
  }
  const Color below = Unpacked(pixel);
  const float kept = blend == Blend::Add ? 1 : 1 - color.a;
  pixel = PackedColor({color.r * color.a + below.r * kept, color.g * color.a + below.g * kept,
                       color.b * color.a + below.b * kept,
                       blend == Blend::Add ? below.a : color.a + below.a * kept});
}

}  // namespace

void PictureSurface::Clip(const PixelRect& area) {
  clip_ = {std::max(area.left, 0), std::max(area.top, 0), std::min(area.right, large_.width),
           std::min(area.bottom, large_.height)};
}

void PictureSurface::Draw(const Texture* texture, std::span<const Corner> corners,
                          std::span<const int> indices, Blend blend) {
  const Picture* picture =
      texture ? &textures_.Of(*texture, [](Picture read) { return read; }) : nullptr;
  for (size_t i = 0; i + 2 < indices.size(); i += 3)
    DrawTriangle(picture, corners[indices[i]], corners[indices[i + 1]], corners[indices[i + 2]],
                 blend);
}

void PictureSurface::DrawTriangle(const Picture* texture, const Corner& a, const Corner& b,
                                  const Corner& c, Blend blend) {
  const GridPoint pa(a.position), pb(b.position), pc(c.position);
  const std::int64_t area = DoubleArea(pa, pb, pc);
  if (area < 0) return DrawTriangle(texture, a, c, b, blend);
  if (area == 0) return;
  const auto [left, right] = std::minmax({pa.x, pb.x, pc.x});
  const auto [top, bottom] = std::minmax({pa.y, pb.y, pc.y});
  const int firstX = std::max(clip_.left, static_cast<int>(left / kGrid));
  const int endX = std::min(clip_.right, static_cast<int>(right / kGrid) + 1);
  const int firstY = std::max(clip_.top, static_cast<int>(top / kGrid));
  const int endY = std::min(clip_.bottom, static_cast<int>(bottom / kGrid) + 1);

  const Color colorA = Unpacked(a.color), colorB = Unpacked(b.color), colorC = Unpacked(c.color);
  const std::int64_t leastA = -EdgeBias(pb, pc), leastB = -EdgeBias(pc, pa),
                     leastC = -EdgeBias(pa, pb);
  for (int y = firstY; y < endY; ++y) {
    const GridPoint start(firstX * kGrid + kGrid / 2, y * kGrid + kGrid / 2);
    // How much of each corner is in the pixel, in parts of `area`.
    std::int64_t shareA = DoubleArea(pb, pc, start);
    std::int64_t shareB = DoubleArea(pc, pa, start);
    std::uint32_t* pixel = &large_.pixels[y * large_.width + firstX];
    for (int x = firstX; x < endX; ++x, ++pixel) {
      const std::int64_t shareC = area - shareA - shareB;
      if (shareA >= leastA && shareB >= leastB && shareC >= leastC) {
        const float partB = static_cast<float>(shareB) / static_cast<float>(area);
        const float partC = static_cast<float>(shareC) / static_cast<float>(area);
        const auto mean = [&](float Color::*part) {
          return colorA.*part * (1 - partB - partC) + colorB.*part * partB + colorC.*part * partC;
        };
        Color color{mean(&Color::r), mean(&Color::g), mean(&Color::b), mean(&Color::a)};
        if (texture)
          color = color * Sample(*texture, a.uv + (b.uv - a.uv) * partB + (c.uv - a.uv) * partC);
        Mix(*pixel, color, blend);
      }
      shareA -= (pc.y - pb.y) * kGrid;
      shareB -= (pa.y - pc.y) * kGrid;
    }
  }
}

Picture PictureSurface::Shot() {
  constexpr int kSamples = kOversampling * kOversampling;
  Picture shot(large_.width / kOversampling, large_.height / kOversampling);
  for (int y = 0; y < shot.height; ++y) {
    for (int x = 0; x < shot.width; ++x) {
      std::uint32_t sums[4] = {};
      for (int i = 0; i < kSamples; ++i) {
        const int row = y * kOversampling + i / kOversampling;
        const int column = x * kOversampling + i % kOversampling;
        const std::uint32_t pixel = large_.pixels[row * large_.width + column];
        for (int part = 0; part < 4; ++part) sums[part] += pixel >> 8 * part & 255;
      }
      std::uint32_t& mean = shot.pixels[y * shot.width + x];
      for (int part = 0; part < 4; ++part) mean |= sums[part] / kSamples << 8 * part;
    }
  }
  return shot;
}

}  // namespace engine
