#pragma once

#include <boost/describe/class.hpp>

#include "core/Game.h"
#include "engine/World.h"
#include "progression/daily/SpinWait.h"

namespace game {

// Counts down the wait for the free spin and for a video. Beside a `TimePlay`, the spin comes back
// twice as fast.
class CheckPlayTimeForSpin : public Component {
 public:
  static inline float time_video_reward = 0;  // s

  static float GetTime() { return time_video_reward; }
  static void SetTime(float time) { time_video_reward = time; }

  void AtCreation() override { time_video_reward = 300; }
  void EachFrame() override {
    if (time_video_reward > 0) time_video_reward -= kFrameTime;
    spinWait_.Step();
  }

  BOOST_DESCRIBE_CLASS(CheckPlayTimeForSpin, (), (), (), ())

 private:
  SpinWait spinWait_;
};

}  // namespace game
