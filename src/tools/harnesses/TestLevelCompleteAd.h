#pragma once

#include <boost/describe/class.hpp>

#include "core/Game.h"
#include "engine/ui/Button.h"
#include "tools/harnesses/LevelCompleteAdTrial.h"

namespace game {

// By buttons, or every ten seconds by itself.
class TestLevelCompleteAd : public LevelCompleteAdTrial {
 public:
  TestLevelCompleteAd();

  Ref<Button> btnWinLevel;
  Ref<Button> btnLoseLevel;
  Ref<Button> btnCheckAdReady;
  Ref<Label> txtStatus;

  void UpdateStatusText(const std::string& message) { UpdateStatus(message); }
  void StartAutoTest();
  void StopAutoTest();
  void AutoTestLevelComplete();

  void AtStart() override;
  void WhenDestroyed() override { StopAutoTest(); }

  BOOST_DESCRIBE_CLASS(TestLevelCompleteAd, (),
                       (btnWinLevel, btnLoseLevel, btnCheckAdReady, txtStatus, StartAutoTest,
                        StopAutoTest),
                       (), ())

 private:
  Ref<Label> StatusLabel() const override { return txtStatus; }
  Routine KeepTesting();
};

}  // namespace game
