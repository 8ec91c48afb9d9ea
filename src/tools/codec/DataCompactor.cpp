/*
 * Appends values bit by bit to 32-bit words and turns these into text. All Put methods end in
 * PutBool, which alone moves the write position.
 */
#include "tools/codec/DataCompactor.h"

#include <cmath>

#include "tools/codec/BitOperationUtils.h"

namespace game {

// The magnitude goes in from its lowest bit, then the sign: 5 in 3 bits becomes 1, 0, 1, 1 and -5
// becomes 1, 0, 1, 0. Bits beyond the 32nd are written as zeros, because IsOn would wrap round.
void DataCompactor::PutInt(std::int32_t value, int bitSize) {
  const auto magnitude = static_cast<std::int32_t>(BitOperationUtils::Magnitude(value));
  for (int bit = 0; bit < bitSize; ++bit)
    PutBool(bit < BitOperationUtils::kWordBits && BitOperationUtils::IsOn(magnitude, bit));
  PutBool(value > 0);
}

void DataCompactor::PutFloat(float value, int bitSize) {
  PutInt(BitOperationUtils::Round(value * DEFAULT_PRECISION), bitSize);
}

void DataCompactor::PutFloat(float value, int bitSize, int precision) {
  PutInt(BitOperationUtils::Round(value * std::pow(10.0f, static_cast<float>(precision))), bitSize);
}

void DataCompactor::PutBool(bool value) {
  if (value) data.back() = BitOperationUtils::TurnOn(data.back(), digitIndex);
  if (++digitIndex < BitOperationUtils::kWordBits) return;
  // A full word gets its successor at once, so data.back() has a free bit at each call.
  data.push_back(0);
  digitIndex = 0;
}

std::string DataCompactor::CompactData() const {
  std::vector<int> groups = Number64Set::GetNumber64IntSet(data);
  while (!groups.empty() && groups.back() == 0) groups.pop_back();
  std::string text;
  for (const int group : groups) text += Number64Set::ConvertToCharacter(group);
  return text;
}

}  // namespace game
