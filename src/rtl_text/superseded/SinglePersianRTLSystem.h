#pragma once

#include <boost/describe/class.hpp>
#include <string>
#include <string_view>
#include <vector>

#include "core/Game.h"
#include "rtl_text/superseded/ScenePass.h"

namespace game {

// Fixes each label once with RTLTMPro, and leaves later changes to a monitor.
class SinglePersianRTLSystem : public ScenePass<SinglePersianRTLSystem> {
 public:
  static constexpr int kOrder = -50000;

  // It once made itself at these two moments of the start; now only a scene can.
  static void VeryEarlyInit() {}
  static void Initialize() {}

  static bool NeedsProcessing(std::string_view text) { return superseded::HasLetter(text, 0x06FF); }
  static void DisableAllOldRTLSystems();
  int ProcessAllTextsOnce();  // how many were fixed
  bool ProcessTextOnce(Label& label);

  BOOST_DESCRIBE_CLASS(SinglePersianRTLSystem, (), (), (), ())

 private:
  void OnSceneLoaded(const std::string& scene) override;
  Routine ProcessSceneOnce();
  Routine MonitorNewTexts();

  static inline std::vector<Ref<Label>> monitoredTexts_;
};

// Looks at its label only when it is switched on.
class SimplePersianMonitor : public Component {
 public:
  static constexpr int kOrder = -49999;

  void ProcessOnce();

  void WhenSwitchedOn() override { ProcessOnce(); }

  BOOST_DESCRIBE_CLASS(SimplePersianMonitor, (), (), (), ())

 private:
  std::string lastProcessedText_;
};

}  // namespace game
