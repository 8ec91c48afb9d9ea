/*
 * Checks the music and blasts of a fight: which song plays on, at which pitch, and how loud blasts
 * of one moment are. The tests use the AudioManager that FxScene has created and initialised, let
 * time pass with Play, and read either its sources or the recording of Sounds. Game mode and
 * current level are shared beyond a test, so the one is reset before and the other after use.
 */
#include "fx/AudioManager.h"

#include <set>

#include "engine/sound/SoundClip.h"
#include "engine/sound/SoundRecording.h"
#include "engine/sound/Sounds.h"
#include "fx/AudioController.h"
#include "gameplay/GameMode.h"
#include "tests/fx/FxScene.h"

namespace game {
namespace {

class AudioManagerTest : public FxScene {
 protected:
  AudioManagerTest() { GameMode::Instance() = {}; }
  AudioManager& audio = *game.audioManager;
};

TEST_F(AudioManagerTest, TheBossKeepsHisMusicThroughAPause) {
  audio.Background();
  audio.Boss_Background();
  Play(1);
  audio.StopAll();  // in the middle of the change
  // Asking for the ordinary music after the pause must bring back the boss's song. 3.1 seconds
  // give the change time to finish.
  audio.Background();
  Play(3.1f);
  EXPECT_EQ(audio.AudioBGCurrent->volume, 0);
  EXPECT_FLOAT_EQ(audio.AudioBoss->volume, 0.5f);
  EXPECT_TRUE(audio.AudioBoss->IsPlaying());
}

// From the lobby and on the way into the tutorial it plays until the scene is there.
TEST_F(AudioManagerTest, TheMusicOfTheMenusDoesNotGoOnInAFight) {
  AudioController::Instance().PlayMusic(world.resources.Load<SoundClip>("Music/Menu"));
  audio.Init();
  const SoundRecording& heard = world.Get<Sounds>().Record();
  Play(0.5f);
  // The first tenth of a second may still hold the end of the menu's tune.
  EXPECT_EQ(heard.Peak(0.1f, heard.length()), 0);
}

TEST_F(AudioManagerTest, TheLastBossOfEachMapHasTheSongInHisOwnKey) {
  std::set<float> keys;
  for (const int level : {10, 11, 23, 35, 47, 59}) {
    ProfileManager::eLevelCurrent = ELevel{level};
    audio.Init();
    audio.Boss_Background();
    // A set keeps equal pitches once, so six entries mean that no two of these levels share one.
    keys.insert(audio.AudioBoss->pitch);
  }
  ProfileManager::eLevelCurrent = {};
  EXPECT_EQ(keys.size(), 6u);
}

TEST_F(AudioManagerTest, NothingExplodesAfterTheEnd) {
  const SoundRecording& heard = world.Get<Sounds>().Record();
  // Once the state is WIN, a blast makes no sound; back in RUNNING the same call is heard.
  state.EState = EGamePlay::WIN;
  audio.PlayBoom();
  Play(0.2f);
  EXPECT_EQ(heard.Peak(0, heard.length()), 0);
  state.EState = EGamePlay::RUNNING;
  audio.PlayBoom();
  Play(0.2f);
  EXPECT_GT(heard.Peak(0, heard.length()), 0.01f);
}

TEST_F(AudioManagerTest, BlastsOfTheSameMomentAreSofterAndSofter) {
  const SoundRecording& heard = world.Get<Sounds>().Record();
  for (int i = 0; i < 3; ++i) audio.PlayBoom();
  Play(0.2f);
  audio.PlayBoom();
  Play(0.1f);
  std::vector<float> volumes;
  for (const SoundRecording::Start& blast : heard.starts) volumes.push_back(blast.volume);
  // Blast number n of a moment gets the volume 1 / n. After 0.2 seconds the count has begun anew,
  // so the fourth is at full volume again.
  EXPECT_EQ(volumes, (std::vector{1.0f, 1 / 2.0f, 1 / 3.0f, 1.0f}));
}

}  // namespace
}  // namespace game
