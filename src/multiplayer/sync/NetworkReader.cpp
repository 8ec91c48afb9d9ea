/*
 * Opens the bytes of a call's argument for reading and turns 16-bit numbers back into floats.
 */
#include "multiplayer/sync/NetworkReader.h"

#include <algorithm>
#include <cmath>

namespace game {

NetworkReader NetworkReader::Of(const platform::Value& argument) {
  // An argument that holds no bytes gives an empty reader, whose first read throws.
  const auto* bytes = std::get_if<platform::Bytes>(&argument);
  return NetworkReader(bytes ? std::span(*bytes) : std::span<const std::uint8_t>());
}

float NetworkReader::ReadHalf() {
  constexpr int kSign = 0x8000, kLeadingOne = 0x400, kNotFinite = 31;
  const int bits = ReadUInt16();
  const int exponent = (bits & ~kSign) / kLeadingOne;
  if (exponent == kNotFinite) throw platform::BadMessage("a number is not finite");
  const int steps = bits % kLeadingOne + (exponent > 0 ? kLeadingOne : 0);
  // For 0x3c00 the exponent is 15 and the steps are 1024, so 1024 * 2^(15 - 25) = 1. Exponent 0
  // has no leading one but shares the scale of exponent 1.
  const float size = std::ldexp(static_cast<float>(steps), std::max(exponent, 1) - 25);
  return bits & kSign ? -size : size;
}

}  // namespace game
