/*
 * Checks when sounds and music are heard, given the player's settings and the different ways to
 * stop them. The tests call the one shared AudioController, let the world run and examine the
 * recording that Sounds makes. Profiles are set up for each test and shut down after it, so a
 * switched-off setting does not reach the next one.
 */
#include "fx/AudioController.h"

#include <gtest/gtest.h>

#include "core/persistence/CipherSettings.h"
#include "core/persistence/ProfileManager.h"
#include "core/persistence/SettingProfile.h"
#include "engine/FileStore.h"
#include "engine/sound/SoundClip.h"
#include "engine/sound/SoundRecording.h"
#include "engine/sound/Sounds.h"

namespace game {
namespace {

class AudioControllerTest : public testing::Test {
 protected:
  AudioControllerTest() {
    // The settings are read from the world's content, so the world has to exist first; as a member
    // it does.
    ProfileManager::init(CipherSettings::Read(*world.services.content));
    ProfileManager::InitSetting();
  }
  ~AudioControllerTest() override { ProfileManager::shutdown(); }

  bool IsHeard() {
    const float begin = heard.length();
    world.RunFor(0.2f);
    // The first tenth of a second is skipped, so the tail of something just stopped does not count
    // as heard.
    return heard.Peak(begin + 0.1f, heard.length()) > 0.001f;
  }

  World world{Services{.content = OpenContent()}};
  const SoundRecording& heard = world.Get<Sounds>().Record();
  AudioController& audio = AudioController::Instance();
  const Asset<SoundClip> tune = world.resources.Load<SoundClip>("Music/Menu");
  const Asset<SoundClip> shot = world.resources.Load<SoundClip>("Explosions/Boom1");
};

TEST_F(AudioControllerTest, PlaysWhatThePlayerWantsToHear) {
  ProfileManager::settingProfile->IsSound.setValue(false);
  audio.PlaySound(shot, 1);
  audio.PlayLoopSound(shot, 1, 1);
  EXPECT_FALSE(IsHeard());
  // Sound and music are separate settings: with the sound off the tune still plays.
  audio.PlayMusic(tune);
  EXPECT_TRUE(IsHeard());
  audio.StopMusic();
  ProfileManager::settingProfile->IsMusic.setValue(false);
  audio.PlayMusic(tune);
  EXPECT_FALSE(IsHeard());
}

TEST_F(AudioControllerTest, SoundsStopWithoutTheMusicAndTheSoldiersLoop) {
  audio.PlaySound(shot, 1);
  audio.PlayLoopSound(shot, 1, 1);
  EXPECT_TRUE(IsHeard());
  audio.StopSound();
  EXPECT_FALSE(IsHeard());
  audio.PlayLoopSound_P(shot);
  audio.StopSound();
  // The loop begun with PlayLoopSound_P outlasts StopSound, and it takes StopAll to end it.
  EXPECT_TRUE(IsHeard());
  audio.StopAll();
  EXPECT_FALSE(IsHeard());
}

// As the soldier does when a boss falls: the result silences everything, and he cheers again.
TEST_F(AudioControllerTest, WhatBeginsAnewInTheFrameThatStoppedItIsHeard) {
  audio.PlaySound(shot, 1);
  // No frame passes between these calls, so the stop must not also swallow the shot that follows
  // it.
  audio.StopAll();
  audio.PlaySound(shot, 1);
  EXPECT_TRUE(IsHeard());
}

TEST_F(AudioControllerTest, AVolleyIsHeardAsOneShot) {
  for (int i = 0; i < 5; ++i) audio.PlaySound(shot, 1);
  world.RunFor(0.05f);
  // Five requests for the same clip in one frame make a single start. A few frames later the clip
  // may start again.
  EXPECT_EQ(heard.starts.size(), 1u);
  audio.PlaySound(shot, 1);
  world.RunFor(0.05f);
  EXPECT_EQ(heard.starts.size(), 2u);
}

}  // namespace
}  // namespace game
