#pragma once

#include <string>
#include <string_view>

#include "core/Game.h"
#include "core/InScene.h"
#include "engine/ui/Label.h"

namespace game {

// Takes the marks that part or join letters out of texts. It looks at the labels when a scene has
// loaded and twice a second, also in play, so looking allocates nothing.
class PersianZWNJFixer : public Component, public InScene<PersianZWNJFixer> {
 public:
  static constexpr int kOrder = -90000;

  static void Initialize();
  static bool IsPersianActive();
  static void FixAllZWNJIssues();  // of texts that are fixed; the others still need their marks
  static bool MonitorAndFix();     // false: the language is no longer Persian
  static void FixTextZWNJ(const Ref<Label>& label);
  static constexpr auto& FixTMPZWNJ = FixTextZWNJ;

  static bool ContainsZWNJOrPipe(std::string_view text);
  static std::string CleanZWNJ(std::string text);
  static std::string RemovePipesBetweenPersianChars(std::string_view text);
  static bool IsPersianChar(char32_t c);

  void AtCreation() override;
  void AtStart() override;

 private:
  Routine KeepMonitoring();
};

}  // namespace game
