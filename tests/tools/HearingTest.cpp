#include "tools/Hearing.h"

#include <gtest/gtest.h>

#include <cmath>

#include "engine/sound/SoundRecording.h"

namespace game {
namespace {

void AddTone(SoundRecording& recording, float seconds, float height) {
  for (int i = 0; i < seconds * SoundRecording::kRate; ++i)
    recording.samples.insert(
        recording.samples.end(), 2,
        height * static_cast<float>(std::sin(2 * kPi * 997 * i / SoundRecording::kRate)));
}

// By definition, a tone of 997 Hz on both sides is as loud as it is high.
TEST(HearingTest, PausesTakeNothingFromTheLoudnessOfTheRest) {
  SoundRecording recording;
  AddTone(recording, 2, 0.05f);  // a device plays it twice as high
  AddTone(recording, 9, 0);
  AddTone(recording, 2, 0.05f);
  const Balance balance = BalanceOf(recording);
  EXPECT_NEAR(balance.loudness, -20, 0.5f);
  EXPECT_EQ(balance.heldBack, 0);
}

TEST(HearingTest, WhatIsTooLoudIsHeldBackForAMomentLonger) {
  SoundRecording recording;
  AddTone(recording, 1, 0.1f);
  AddTone(recording, 1, 0.8f);
  AddTone(recording, 2, 0.1f);
  EXPECT_NEAR(BalanceOf(recording).heldBack, 0.33f, 0.05f);
}

}  // namespace
}  // namespace game
