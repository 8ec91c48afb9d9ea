/*
 * Fixes plain labels at each scene load and checks ten times a second for ones that need a
 * monitor. InstantTextMonitor sits on a label's object and looks at the text again whenever it
 * differs from what the monitor last left there.
 */
#pragma once

#include <boost/describe/class.hpp>
#include <string>
#include <string_view>

#include "core/Game.h"
#include "rtl_text/superseded/ScenePass.h"

namespace game {

// Joins the letters and turns the whole text around, Latin words and numbers too, in any language.
class InstantPersianFix_DISABLED : public ScenePass<InstantPersianFix_DISABLED> {
 public:
  static constexpr int kOrder = -200000;

  static std::string FixPersianText(std::string_view text);
  static std::string FixZWNJ(std::string text);
  static bool NeedsPersianFix(std::string_view text);

  static void ProcessAllTextsNow();
  static void ProcessTextImmediate(Label& label);
  static void QuickCheck();
  static void RemoveOldRTLComponents(SceneObject& object);
  static void DisableAllOtherRTLSystems();

  void AtStart() override { StartRoutine(KeepChecking()); }

  BOOST_DESCRIBE_CLASS(InstantPersianFix_DISABLED, (), (), (), ())

 private:
  // Keeps the routine and the scene-load handling going across scenes. Other systems are not
  // removed here but by DisableAllOtherRTLSystems.
  void WhenChosen() override { object().OutliveScenes(); }
  void OnSceneLoaded(const std::string&) override { ProcessAllTextsNow(); }
  Routine KeepChecking();
};

class InstantTextMonitor : public Component {
 public:
  void ProcessNow();

  void AtCreation() override { label_ = object().Find<Label>(); }
  void WhenSwitchedOn() override { ProcessNow(); }
  void EachFrame() override { ProcessNow(); }

  BOOST_DESCRIBE_CLASS(InstantTextMonitor, (), (), (), ())

 private:
  Ref<Label> label_;
  // Holds the text after the fix, so the monitor's own write does not set it off again.
  std::string lastText_;
};

}  // namespace game
