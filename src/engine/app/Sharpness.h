#pragma once

namespace engine {

// Finds out how many of the world's pixels a machine has time for. While pictures come late it
// tries fewer, and keeps to them if that helps. Now and then it tries more again, more seldom each
// time that this was in vain.
class Sharpness {
 public:
  // Takes the real time since the last picture. Returns the part of the pixels, in both directions,
  // that the next one may have.
  float After(double seconds);

 private:
  struct Trials {
    double rest = 0;       // s until the next one
    double patience = 15;  // s to rest after the next failure
    void Postpone();
  };

  void Judge(double mean);
  void Try(int change, double mean);
  bool HasFailed(int trial, double mean) const;

  int step_ = 0;           // 0 is the sharpest
  int trial_ = 0;          // the change of `step_` that is being tried
  double meanBefore_ = 0;  // s that a picture took before the trial
  Trials fewer_, more_;    // pixels
  double seconds_ = 0;     // watched so far
  int pictures_ = 0;
};

}  // namespace engine
