#pragma once

#include <string>
#include <string_view>

#include "core/Game.h"

namespace game {

// The reshaper before PersianFixer. It joins letters across U+200C, mirrors no brackets and turns
// Persian digits around with their word.
struct RTLTMPro {
  static std::string FixText(std::string_view text) { return ApplyRTL(ReshapeText(text)); }
  static std::string ReshapeText(std::string_view text);
  static std::string HandleLigatures(std::string text);
  static std::string ApplyRTL(std::string_view text);
  static bool IsPureNumberOrTimer(std::string_view text);
  static std::string FixZWNJDisplay(std::string text);
  static bool IsLTRCharacter(char32_t c);
  static std::u32string ProcessSegment(std::u32string segment, bool isRTL);

  // The runs of one direction change places, and those from the right are turned around.
  static std::string TurnRuns(std::string_view text, bool (*isLeftToRight)(char32_t));
};

}  // namespace game
