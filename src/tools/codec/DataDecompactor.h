#pragma once

#include <cstdint>
#include <stdexcept>
#include <string_view>
#include <vector>

#include "core/Game.h"
#include "tools/codec/DataCompactor.h"

namespace game {

// Takes out what a DataCompactor put in, in its order and sizes. Beyond the text all bits are zero.
class DataDecompactor {
 public:
  static constexpr float DEFAULT_PRECISION = DataCompactor::DEFAULT_PRECISION;

  std::vector<std::int32_t> data{0};
  int digitIndex = 0;
  size_t numberIndex = 0;

  // Throws std::invalid_argument, and keeps what it had, if the text is no code.
  void DecompactData(std::string_view textData);
  std::int32_t GetInt(int bitSize);
  float GetFloat(int bitSize) { return static_cast<float>(GetInt(bitSize)) / DEFAULT_PRECISION; }
  float GetFloat(int bitSize, int precision);
  bool GetBool();
  void TakeEndMark();  // throws std::invalid_argument if the text ended before it
  void Clear() { *this = {}; }

  void PrintData() const { Number64Set::PrintWords("Decompact Data:", data); }
  void PrintNumber64Data() const { Number64Set::PrintGroups(data); }
};

}  // namespace game
