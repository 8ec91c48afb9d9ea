/*
 * Simulates machines whose picture time depends on the level of detail, feeds each time to
 * Sharpness and uses the detail it answers for the next picture. Watch runs this loop for a
 * stretch of simulated time and sums up the outcome.
 */
#include "engine/app/Sharpness.h"

#include <gtest/gtest.h>

#include <algorithm>
#include <cmath>

namespace engine {
namespace {

constexpr double kDisplay = 1.0 / 60;  // s

// What a machine needs for a picture: something for the game, and the rest for its pixels.
struct Machine {
  double game, pixels;  // s
  double PictureWith(float detail) const {
    // Detail counts in both directions, hence the square: "weak" needs 0.024 s at full detail, two
    // periods, but 0.0144 s at 0.75, one period.
    const double needed = game + pixels * detail * detail;
    // The 1e-9 keeps a time of exactly one period from being rounded up to two.
    return std::ceil(needed / kDisplay - 1e-9) * kDisplay;  // it waits for the display
  }
};

struct Hour {
  float last = 1;
  int changes = 0;
  double sharp = 0;  // share of the time
};

Hour Watch(Sharpness& sharpness, const Machine& machine, double seconds = 3600, Hour hour = {}) {
  double time = 0;
  while (time < seconds) {
    const double picture = machine.PictureWith(hour.last);
    time += picture;
    hour.sharp += hour.last == 1 ? picture / seconds : 0;
    hour.changes += std::exchange(hour.last, sharpness.After(picture)) != hour.last;
  }
  return hour;
}

TEST(SharpnessTest, OnlyPixelsThatCostPicturesAreGivenUp) {
  struct Case {
    const char* name;
    Machine machine;
    float detail;
  };
  // The last machine needs two periods even at 0.5, so giving up pixels gains nothing and it stays
  // sharp.
  for (const Case& test :
       {Case{"quick", {0.002, 0.010}, 1}, Case{"weak", {0.002, 0.022}, 0.75f},
        Case{"weaker", {0.002, 0.050}, 0.5f}, Case{"between both", {0.008, 0.018}, 0.5f},
        Case{"slow at something else", {0.030, 0.002}, 1}}) {
    Sharpness sharpness;
    const Hour hour = Watch(sharpness, test.machine);
    EXPECT_EQ(hour.last, test.detail) << test.name;
    EXPECT_LE(hour.changes, 50) << test.name;
    EXPECT_NEAR(hour.sharp, test.detail == 1, 0.05) << test.name;
  }
}

TEST(SharpnessTest, AQuietSceneIsSharpAgainAndAHitchChangesNothing) {
  Sharpness sharpness;
  EXPECT_EQ(Watch(sharpness, {0.002, 0.022}, 20).last, 0.75f);
  EXPECT_EQ(Watch(sharpness, {0.002, 0.005}, 60).last, 1);
  EXPECT_EQ(sharpness.After(5), 1);
  EXPECT_EQ(Watch(sharpness, {0.002, 0.005}, 60).changes, 0);
}

TEST(SharpnessTest, AFullerSceneLosesPixelsAtOnceHoweverLongTheMachineWasWatched) {
  Sharpness sharpness;
  EXPECT_EQ(Watch(sharpness, {0.002, 0.022}).last, 0.75f);
  EXPECT_EQ(Watch(sharpness, {0.002, 0.050}, 10).last, 0.5f);
}

TEST(SharpnessTest, DoesNotComeAndGoWithEachWaveOfEnemies) {
  Sharpness sharpness;
  // Handed on from call to call so that the changes add up over 120 stretches; following each
  // would make about 120.
  Hour hour;
  for (int minute = 0; minute < 60; ++minute)
    for (const double pixels : {0.022, 0.010}) hour = Watch(sharpness, {0.002, pixels}, 30, hour);
  EXPECT_LE(hour.changes, 40);
}

}  // namespace
}  // namespace engine
