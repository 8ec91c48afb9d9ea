/*
 * Defines the alphabet of the codec and the conversions to and from it.
 */
#pragma once

#include <cstdint>
#include <stdexcept>
#include <string_view>
#include <vector>

#include "core/Game.h"

namespace game {

// Writes six bits as one character.
struct Number64Set {
  static constexpr int kGroupBits = 6;
  // A character's position is its value: 10 is '-', 12 is 'A', 63 is 'z'. Reordering them would
  // change what existing texts mean. Values outside 0 to 63 make at() throw.
  static constexpr std::string_view kAlphabet =
      "0123456789-_ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz";

  static char ConvertToCharacter(int value) { return kAlphabet.at(value); }
  static int ConvertToNumber(char character);  // throws std::invalid_argument at a stranger
  static std::vector<int> GetNumber64IntSet(const std::vector<std::int32_t>& words);

  static void PrintWords(std::string_view title, const std::vector<std::int32_t>& words);
  static void PrintGroups(const std::vector<std::int32_t>& words);
};

}  // namespace game
