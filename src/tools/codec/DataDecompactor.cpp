/*
 * Turns text back into words and reads values from them through a moving position. GetBool alone
 * advances it, one bit per call, so the calls must mirror those of the writer.
 */
#include "tools/codec/DataDecompactor.h"

#include <cmath>

#include "tools/codec/BitOperationUtils.h"

namespace game {

void DataDecompactor::DecompactData(std::string_view textData) {
  // CompactData strips zero groups from the end, so it cannot have made such a text.
  if (textData.ends_with(Number64Set::ConvertToCharacter(0)))
    throw std::invalid_argument("no code ends in a zero");
  // Built aside because ConvertToNumber may throw halfway. The groups of 6 bits refill words of
  // 32.
  DataCompactor stream;
  for (const char character : textData) {
    const int group = Number64Set::ConvertToNumber(character);
    for (int bit = 0; bit < Number64Set::kGroupBits; ++bit)
      stream.PutBool(BitOperationUtils::IsOn(group, bit));
  }
  *this = {stream.data};
}

std::int32_t DataDecompactor::GetInt(int bitSize) {
  std::uint32_t magnitude = 0;
  // GetBool stands first in the condition, so that bits beyond the 32nd are consumed even though
  // they are dropped.
  for (int bit = 0; bit < bitSize; ++bit)
    if (GetBool() && bit < BitOperationUtils::kWordBits) magnitude |= 1u << bit;
  return static_cast<std::int32_t>(GetBool() ? magnitude : 0u - magnitude);
}

float DataDecompactor::GetFloat(int bitSize, int precision) {
  return static_cast<float>(GetInt(bitSize)) / std::pow(10.0f, static_cast<float>(precision));
}

void DataDecompactor::TakeEndMark() {
  if (!GetBool()) throw std::invalid_argument("this code is too short");
}

bool DataDecompactor::GetBool() {
  const bool value =
      numberIndex < data.size() && BitOperationUtils::IsOn(data[numberIndex], digitIndex);
  if (++digitIndex == BitOperationUtils::kWordBits) {
    ++numberIndex;
    digitIndex = 0;
  }
  return value;
}

}  // namespace game
