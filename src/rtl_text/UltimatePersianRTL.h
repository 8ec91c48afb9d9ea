#pragma once

#include <boost/describe/class.hpp>
#include <string>
#include <string_view>

#include "core/InScene.h"
#include "engine/Component.h"
#include "engine/ui/Label.h"

namespace game {

// Gives the Persian texts that a scene comes with their Persian digits. What code writes later
// keeps its own. Joining and turning is left to PersianTextPreloader, so texts stay in typing
// order.
class UltimatePersianRTL : public Component, public InScene<UltimatePersianRTL> {
 public:
  static void Initialize();  // before there is a world
  static void Install();     // the manager itself, which stays through all scenes
  static void DisableAllOldSystems();
  static Asset<Font> PreloadFont();
  // A setting of its own, apart from the language of the interface.
  static bool IsPersianActive();

  static void ProcessAllTextsOptimized();
  static bool ProcessTextOptimized(Label& label);  // true if its text changed
  static void ProcessTextManually(const Ref<Label>& label);
  // Every label here can show rich text.
  static constexpr auto& ProcessTMPOptimized = ProcessTextOptimized;
  static constexpr auto& ProcessTMPManually = ProcessTextManually;
  static void ClearCache();

  static bool ContainsPersianChars(std::string_view text);
  static std::string RemovePipesBetweenPersianChars(std::string_view text);

  void AtCreation() override;

  BOOST_DESCRIBE_CLASS(UltimatePersianRTL, (), (), (), ())
};

}  // namespace game
