#pragma once

namespace game {

// Counts down the wait for the free spin, while there is one.
class SpinWait {
 public:
  void Step();  // each frame

 private:
  float sinceTick_ = 0;  // s
};

}  // namespace game
