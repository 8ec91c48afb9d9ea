#pragma once

#include <string>
#include <string_view>

#include "core/Game.h"
#include "engine/ui/Label.h"

namespace game {

// Takes the marks that part or join letters out of texts. Labels need no watching for them: they
// use the marks when they join letters, and never draw them.
struct PersianZWNJFixer {
  static bool IsPersianActive();
  static void FixAllZWNJIssues();  // of texts that are fixed; the others still need their marks
  static void MonitorAndFix();
  static void FixTextZWNJ(const Ref<Label>& label);
  static constexpr auto& FixTMPZWNJ = FixTextZWNJ;

  static bool ContainsZWNJOrPipe(std::string_view text);
  static std::string CleanZWNJ(std::string text);
  static std::string RemovePipesBetweenPersianChars(std::string_view text);
  static bool IsPersianChar(char32_t c);
};

}  // namespace game
