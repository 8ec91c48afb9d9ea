#pragma once

#include <boost/describe/class.hpp>
#include <string>
#include <string_view>

#include "core/Game.h"
#include "rtl_text/superseded/ScenePass.h"

namespace game {

// One pass with PersianFixer over the labels that a scene shows when it has loaded, rich ones too.
class OptimizedPersianRTL_DISABLED : public ScenePass<OptimizedPersianRTL_DISABLED> {
 public:
  static constexpr int kOrder = -50000;

  static void DisableOldSystems();
  static void ProcessAllTextsImmediate();
  static void ProcessSingleTextFast(Label& label);
  static constexpr auto& ProcessTMPTextFast = ProcessSingleTextFast;
  static std::string FixPersianText(const std::string& text);
  static bool ContainsAnyPersianChar(std::string_view text);

  BOOST_DESCRIBE_CLASS(OptimizedPersianRTL_DISABLED, (), (), (), ())

 private:
  void WhenChosen() override;
  void OnSceneLoaded(const std::string& scene) override;

  static inline bool oldSystemsDisabled_ = false;
};

}  // namespace game
