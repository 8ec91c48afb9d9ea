/*
 * Treats plain labels in two stages: a scene pass finds and fixes them, and a monitor on each
 * fixed label keeps up with its later texts. The monitor calls static functions of the pass, so a
 * change to FixPersianText reaches both.
 */
#pragma once

#include <boost/describe/class.hpp>
#include <string>
#include <string_view>

#include "core/Game.h"
#include "rtl_text/superseded/ScenePass.h"

namespace game {

// Fixes plain labels with PersianFixer soon after a scene has loaded, and looks for new ones.
class ImprovedPersianRTL_DISABLED : public ScenePass<ImprovedPersianRTL_DISABLED> {
 public:
  static constexpr int kOrder = -60000;
  static constexpr char32_t kLastMonitoredLetter = 0x06C3;

  static void Initialize();
  static void DisableOldSystems();
  static void RemoveOldComponentsFromText(Label& label);
  static void ProcessAllTexts();
  static void ProcessSingleText(Label& label);
  static void ProcessTMPText(const Label& label);
  static void ProcessTMP3DText(const WorldLabel& label);
  static std::string FixPersianText(const std::string& text);

  // The gate of ProcessAllTexts. Its limit ژ is U+0698, below kLastMonitoredLetter, so the scene
  // pass and the monitor do not test with the same limit.
  static bool NeedsPersianProcessing(std::string_view text) {
    return superseded::HasLetter(text, U'ژ');
  }
  static bool ContainsAnyPersianChar(std::string_view text);
  static bool ContainsPersianText(std::string_view text) {
    return superseded::HasLetter(text, kLastMonitoredLetter);
  }
  static bool IsPersianBaseChar(char32_t c) {
    return superseded::IsLetter(c, kLastMonitoredLetter);
  }

  BOOST_DESCRIBE_CLASS(ImprovedPersianRTL_DISABLED, (), (), (), ())

 private:
  void WhenChosen() override { DisableOldSystems(); }
  void OnSceneLoaded(const std::string& scene) override;
  Routine ProcessScene();
  Routine MonitorTexts();
};

class ImprovedTextMonitor : public Component {
 public:
  static constexpr int kOrder = -59999;

  void ProcessImmediate();

  void AtCreation() override { label_ = object().Find<Label>(); }
  void WhenSwitchedOn() override { ProcessImmediate(); }
  void EachFrame() override { ProcessImmediate(); }
  // A second look in the same frame, for text that other components wrote after this one's
  // EachFrame.
  void AfterUpdates() override { ProcessImmediate(); }

  BOOST_DESCRIBE_CLASS(ImprovedTextMonitor, (), (), (), ())

 private:
  Ref<Label> label_;
  // The text as ProcessImmediate last left it; it starts empty, so the first text that is not
  // empty counts as new.
  std::string lastText_;
};

}  // namespace game
