/*
 * Converts between 32-bit words, groups of six bits and characters, and logs words or groups.
 */
#include "tools/codec/Number64Set.h"

#include "engine/Log.h"
#include "tools/codec/BitOperationUtils.h"

namespace game {

int Number64Set::ConvertToNumber(char character) {
  const size_t value = kAlphabet.find(character);
  if (value == kAlphabet.npos) throw std::invalid_argument("this text is no code");
  return static_cast<int>(value);
}

// Groups run on across words, lowest bit first. As 32 is 5 * 6 + 2, the sixth group takes bits 30
// and 31 of the first word and bits 0 to 3 of the second. Two words give 11 groups, the last with
// only 4 bits filled.
std::vector<int> Number64Set::GetNumber64IntSet(const std::vector<std::int32_t>& words) {
  std::vector<int> groups;
  int place = 0;
  for (const std::int32_t word : words) {
    for (int bit = 0; bit < BitOperationUtils::kWordBits; ++bit, place = (place + 1) % kGroupBits) {
      if (place == 0) groups.push_back(0);
      groups.back() |= BitOperationUtils::IsOn(word, bit) << place;
    }
  }
  return groups;
}

void Number64Set::PrintWords(std::string_view title, const std::vector<std::int32_t>& words) {
  Log::Info(title);
  for (const std::int32_t word : words) Log::Info(BitOperationUtils::GetStringRepresentation(word));
}

void Number64Set::PrintGroups(const std::vector<std::int32_t>& words) {
  Log::Info("Print Number 64 Data:");
  for (const int group : GetNumber64IntSet(words)) Log::Info(group);
}

}  // namespace game
