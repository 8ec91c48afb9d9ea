/*
 * Turns a list of triangles into one whose members stay below a fixed amount of work. Cut copies
 * the corners, passes upright pictures through whole and hands other triangles to Add, which drops
 * them, keeps them or splits them in four. New corners go behind the copied ones, so the old
 * indices stay valid.
 */
#include "engine/draw/TriangleCutter.h"

#include <cmath>

namespace engine {
namespace {

using Corner = Surface::Corner;

constexpr int kPicture = 6;  // indices of two triangles: a b c, a c d

// SDL copies an upright picture of one color as a whole, which is much quicker and has no limit.
bool StartsWithUprightPicture(std::span<const Corner> corners, std::span<const int> indices) {
  if (indices.size() < kPicture || indices[3] != indices[0] || indices[4] != indices[2])
    return false;
  const Corner &a = corners[indices[0]], &b = corners[indices[1]], &c = corners[indices[2]],
               &d = corners[indices[5]];
  // Looks for sides that run along the axes in turn. The corners (0,0), (0,2), (3,2), (3,0) pass
  // with x first; a picture that begins with its horizontal side passes with the axes swapped.
  const auto isUpright = [&](float Vec2::*x, float Vec2::*y) {
    return a.position.*x == b.position.*x && b.position.*y == c.position.*y &&
           c.position.*x == d.position.*x && d.position.*y == a.position.*y;
  };
  return a.color == b.color && a.color == c.color && a.color == d.color &&
         (isUpright(&Vec2::x, &Vec2::y) || isUpright(&Vec2::y, &Vec2::x));
}

}  // namespace

void TriangleCutter::Cut(std::span<const Corner> corners, std::span<const int> indices,
                         const Rect& view, int texels) {
  view_ = view;
  texels_ = static_cast<float>(texels);
  corners_.assign(corners.begin(), corners.end());
  indices_.clear();
  while (!indices.empty()) {
    const bool isPicture = StartsWithUprightPicture(corners, indices);
    const auto next = indices.first(isPicture ? kPicture : 3);
    if (isPicture) {
      indices_.insert(indices_.end(), next.begin(), next.end());
    } else {
      Add(next[0], next[1], next[2]);
    }
    indices = indices.subspan(next.size());
  }
}

void TriangleCutter::Add(int a, int b, int c) {
  // A triangle with bounds of 4096 by 4096 and 32 texels counts 2^29, so it is split; each quarter
  // has bounds of 2048 by 2048, counts 2^27 and is kept.
  constexpr float kMost = 1 << 28;
  const Vec2 first = corners_[a].position;
  const Rect bounds = Rect{first, first}.With(corners_[b].position).With(corners_[c].position);
  const float count = bounds.Size().x * bounds.Size().y * texels_;
  // A count that is not finite would never shrink below the limit, and the splitting would not
  // end.
  if (!bounds.Overlaps(view_) || !std::isfinite(count)) return;
  if (count <= kMost) {
    indices_.insert(indices_.end(), {a, b, c});
    return;
  }
  const int ab = AddMiddle(a, b), bc = AddMiddle(b, c), ca = AddMiddle(c, a);
  Add(a, ab, ca);
  Add(ab, b, bc);
  Add(ca, bc, c);
  Add(ab, bc, ca);
}

int TriangleCutter::AddMiddle(int a, int b) {
  const Corner from = corners_[a], to = corners_[b];
  // The color is the mean of each byte, rounded down, without a carry between bytes: 0xff and 0x01
  // share 0x01, half their difference is 0x7f, and the sum is 0x80. The mask removes the bit that
  // the shift brings in from the next byte.
  corners_.push_back({(from.position + to.position) * 0.5f, (from.uv + to.uv) * 0.5f,
                      (from.color & to.color) + ((from.color ^ to.color) >> 1 & 0x7f7f7f7f)});
  return static_cast<int>(corners_.size()) - 1;
}

}  // namespace engine
