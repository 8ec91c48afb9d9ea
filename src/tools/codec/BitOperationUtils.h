/*
 * Bit arithmetic on 32-bit words, shared by the writer and the reader of the codec. Mask underlies
 * the single-bit methods, and these underlie the copying of ranges.
 */
#pragma once

#include <bit>
#include <cmath>
#include <cstdint>
#include <string>

#include "core/Game.h"

namespace game {

// Bits count from 0, the lowest, and modulo 32. A range holds its start but not its end.
struct BitOperationUtils {
  static constexpr int kWordBits = 32;

  static std::int32_t TurnOn(std::int32_t data, int bit) { return data | Mask(bit); }
  static std::int32_t TurnOff(std::int32_t data, int bit) { return data & ~Mask(bit); }
  static bool IsOn(std::int32_t data, int bit) { return (data & Mask(bit)) != 0; }
  // The bits keep their places and are not shifted down: GetPart(14, 1, 3) is 6.
  static std::int32_t GetPart(std::int32_t data, int startIndex, int endIndex) {
    return CopyBit(data, 0, startIndex, endIndex, startIndex);
  }
  static std::int32_t CopyBit(std::int32_t fromData, std::int32_t toData, int startFrom,
                              int endFrom, int startTo) {
    // Bits are only turned on, so ones already in toData remain.
    for (int i = 0; i < endFrom - startFrom; ++i)
      if (IsOn(fromData, startFrom + i)) toData = TurnOn(toData, startTo + i);
    return toData;
  }

  // Subtracting as unsigned also works for the lowest int, whose magnitude of 2^31 fits no
  // int32_t.
  static std::uint32_t Magnitude(std::int32_t data) { return data < 0 ? 0u - data : data; }
  // Halves go to the even neighbour.
  static std::int32_t Round(float data) { return static_cast<std::int32_t>(std::llrint(data)); }
  // Counts the magnitude without its sign: 5 and -5 both take 3 bits, the lowest int takes 32.
  // Zero is given 31.
  static int GetBitSize(std::int32_t data) {
    return data == 0 ? kWordBits - 1 : std::bit_width(Magnitude(data));
  }
  static int GetBitSize(float data, int precision) { return GetBitSize(Round(data * precision)); }

  static std::string GetStringRepresentation(std::int32_t data) {
    std::string bits;
    for (int bit = kWordBits - 1; bit >= 0; --bit) bits += IsOn(data, bit) ? '1' : '0';
    return bits;
  }

 private:
  static std::int32_t Mask(int bit) {
    return static_cast<std::int32_t>(1u << (bit & (kWordBits - 1)));
  }
};

}  // namespace game
