#include "multiplayer/sync/NetworkWriter.h"

#include <algorithm>
#include <cmath>

namespace game {

void NetworkWriter::WriteHalf(float value) {
  constexpr int kSign = 0x8000, kInfinite = 0x7c00;
  constexpr float kTooLarge = 65536;
  const float size = std::abs(value);
  int bits = kInfinite;
  if (size < kTooLarge) {
    // Counted in its own smallest steps, with the leading one carrying into the exponent.
    const int exponent = std::max(std::ilogb(size), -14);
    bits = ((exponent + 14) << 10) + static_cast<int>(std::ldexp(size, 10 - exponent));
  }
  Write(bits | (std::signbit(value) ? kSign : 0));
}

void NetworkWriter::CompressVector2(Vec2 vector) {
  WriteHalf(vector.x);
  WriteHalf(vector.y);
}

void NetworkWriter::CompressVector3(const std::array<float, 3>& vector) {
  for (float part : vector) WriteHalf(part);
}

}  // namespace game
