#pragma once

#include <cstdint>
#include <string>
#include <vector>

#include "core/Game.h"
#include "tools/codec/Number64Set.h"

namespace game {

// Packs values into a short text: each number as the low bits of its magnitude and a sign bit. The
// text says nothing of kinds and sizes, and leaves out the zeros at its end.
class DataCompactor {
 public:
  static constexpr float DEFAULT_PRECISION = 100;

  std::vector<std::int32_t> data{0};
  int digitIndex = 0;  // the next free bit of the last word

  void PutInt(std::int32_t value, int bitSize);
  void PutFloat(float value, int bitSize);
  void PutFloat(float value, int bitSize, int precision);  // in decimals
  void PutBool(bool value);
  // As the last item, it lets the reader notice a text that was cut short.
  void PutEndMark() { PutBool(true); }
  std::string CompactData() const;
  void Clear() { *this = {}; }

  void PrintData() const { Number64Set::PrintWords("Compact Data:", data); }
  void PrintNumber64Data() const { Number64Set::PrintGroups(data); }
};

}  // namespace game
