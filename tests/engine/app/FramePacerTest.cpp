/*
 * Feeds the pacer the times between pictures and adds up the frames of play it asks for in return.
 */
#include "engine/app/FramePacer.h"

#include <gtest/gtest.h>

#include <algorithm>
#include <cmath>

namespace engine {
namespace {

TEST(FramePacerTest, PlayKeepsItsPaceOnEveryDisplay) {
  struct Case {
    double rate;  // pictures a second
    int frames;   // of play in 10 s
    int most;     // between two pictures
  };
  // At 10 pictures a second a cap of 3 frames each leaves 100 * 3 = 300 of the 600.
  for (const Case& display : {Case{60, 600, 1}, Case{59.94, 600, 1}, Case{144, 600, 1},
                              Case{30, 600, 2}, Case{10, 300, 3}}) {
    FramePacer pacer;
    int frames = 0;
    int most = 0;
    for (int picture = 0; picture < 10 * display.rate; ++picture) {
      const double jitter = 0.001 * std::sin(picture * 2.0);
      const int due = pacer.FramesDue(1 / display.rate + jitter);
      frames += due;
      most = std::max(most, due);
    }
    EXPECT_NEAR(frames, display.frames, 2) << display.rate;
    EXPECT_EQ(most, display.most) << display.rate;
  }
}

TEST(FramePacerTest, AHitchIsNotMadeUpFor) {
  FramePacer pacer;
  // Two seconds would be 120 frames; the rest beyond 3 is dropped and not carried over.
  EXPECT_EQ(pacer.FramesDue(2), 3);
  EXPECT_EQ(pacer.FramesDue(1.0 / 60), 1);
}

}  // namespace
}  // namespace engine
