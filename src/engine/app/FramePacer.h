#pragma once

namespace engine {

// Tells how many frames of play are due, whatever the display's rate is. On a slow machine play
// runs slower; what it could not do in time is dropped.
class FramePacer {
 public:
  // Takes the real time since the last call.
  int FramesDue(double seconds);
  double SecondsToNextFrame() const;

 private:
  double debt_ = 0;  // s of real time that play has not gone through yet
};

}  // namespace engine
