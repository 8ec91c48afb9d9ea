#pragma once

#include <boost/describe/class.hpp>
#include <functional>

#include "core/InScene.h"
#include "engine/ui/Label.h"

namespace game {

// Shows the whole seconds that are left, and calls back once when there are none.
class CountdownBase : public Component {
 public:
  Ref<Label> Text;
  float Countdown = 5;  // s
  bool isTimerRunning = false;
  std::function<void()> OnCountdownTimerHasExpired;

  void AtStart() override;

  BOOST_DESCRIBE_CLASS(CountdownBase, (), (Text, Countdown), (), ())

 protected:
  void Show(float secondsLeft);
};

// Counts on this machine alone.
class CountdownTimer : public CountdownBase, public InScene<CountdownTimer> {
 public:
  void StartTimer(float countdown, std::function<void()> timeoutFunc);
  void CancelTimer();
  void CancelNetworkTimer() { CancelTimer(); }

  void EachFrame() override;

  BOOST_DESCRIBE_CLASS(CountdownTimer, (CountdownBase), (), (), ())
};

}  // namespace game
