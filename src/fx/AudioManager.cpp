/*
 * Runs the sound of a play scene: level music, the change to the boss's music, closing jingles and
 * shared effects. Init comes first, silencing the menu music and forgetting an earlier boss.
 * Background starts whatever suits the mode, and Boss_Background later crossfades, leaving a flag
 * that makes a restarted Background play both tracks. Music and single sounds obey separate
 * settings.
 */
#include "fx/AudioManager.h"

#include <algorithm>

#include "core/data/GameConfig.h"
#include "core/persistence/ProfileManager.h"
#include "core/persistence/SettingProfile.h"
#include "enemies/MapSkin.h"
#include "engine/SceneObject.h"
#include "engine/World.h"
#include "engine/motion/Tween.h"
#include "engine/sound/SoundClip.h"
#include "fx/AudioController.h"
#include "fx/SoundSettings.h"
#include "gameplay/GameMode.h"
#include "gameplay/GameState.h"

namespace game {
namespace {

constexpr float kMusicFades = 2;  // s
constexpr float kBossMusic = 0.5f;
constexpr float kVoice = 0.3f;

// The last boss of each map has the song in a key and tempo of his own.
float PitchOfBossMusic() {
  constexpr float kLastBosses[] = {1.059f, 1.122f, 0.891f, 0.944f, 1.189f};  // by map
  constexpr int kLevels = GameConfig::CAMPAIGN_LEVEL_MAX_INMAP;
  const int level = static_cast<int>(ProfileManager::eLevelCurrent);
  // Levels count from 0. Were there 8 to a map, level 15 would be the last of the second map, as
  // 15 % 8 is 7, and 15 / 8 would pick 1.122. The table has room for five maps.
  const bool isLast =
      GameMode::Instance().modePlay == GameMode::Campaign && level % kLevels == kLevels - 1;
  return isLast ? kLastBosses[level / kLevels] : 1;
}

}  // namespace

void AudioManager::Init() {
  AudioController::Instance().StopMusic();  // of the menus
  click->object().RunWhileHeld(true);       // it belongs to buttons
  hasBossCome_ = false;
}

void AudioManager::DestroyObject() {
  for (const Ref<Audios>& sounds : {thrownGrenade, boom, enemyDie, knife}) sounds->Stop();
}

void AudioManager::Play(const Ref<SoundSource>& source) {
  if (IsSoundOn()) source->Play();
}

void AudioManager::PlayBoom() {
  const EGamePlay state = GameState();
  if (state != EGamePlay::LOST && state != EGamePlay::WIN) boom->PlayAny();
}

void AudioManager::PlayBossDie(const Asset<SoundClip>& cry) {
  bossDie->clip = cry;
  Play(bossDie);
}

void AudioManager::Combo(int index) {
  if (!IsSoundOn()) return;
  const auto& voices = ProfileManager::settingProfile->IDChar == 1 ? comboGirl : combo;
  const int last = static_cast<int>(voices.size()) - 1;
  // With five voices, Combo(1) silences 0, 2 and 4 before it plays 1. From Combo(4) on nothing is
  // silenced and the last voice is played again.
  for (int i = 0; index < last && i <= last; i += 2) voices[i]->Stop();
  const Ref<SoundSource>& voice = voices.at(std::min(index, last));
  voice->volume = kVoice;
  voice->Play();
}

void AudioManager::Background() {
  if (!IsMusicOn()) return;
  switch (GameMode::Instance().modePlay) {
    case GameMode::Boss_Mode:
      if (!AudioBoss) return;
      AudioBoss->loop = true;
      return AudioBoss->Play();
    case GameMode::Endless:
      return;
    default:
      AudioBGCurrent->clip = world().resources.Load<SoundClip>(Text("Music/Map", CurrentMap()));
      // After a fade their volumes decide which of them is heard.
      AudioBGCurrent->Play();
      // The flag is set only where AudioBoss exists, so no check is needed here.
      if (hasBossCome_) AudioBoss->Play();
  }
}

void AudioManager::Boss_Background() {
  if (!IsMusicOn() || !AudioBoss || hasBossCome_) return;
  // Set before the fades begin, so a second call cannot start them again. With music off it stays
  // unset, and a later call may still begin.
  hasBossCome_ = true;
  Tween::Value(object(), AudioBGCurrent->volume, 0, kMusicFades,
               [this](float volume) { AudioBGCurrent->volume = volume; });
  AudioBoss->volume = 0;
  AudioBoss->pitch = PitchOfBossMusic();
  // It already runs silently while the level's music fades for 2 s, then rises for another 2 s,
  // reaching 0.5 after 4 s.
  AudioBoss->Play();
  Tween::Value(object(), 0, kBossMusic, kMusicFades, [this](float volume) {
    AudioBoss->volume = volume;
  }).Delay(kMusicFades);
}

void AudioManager::End(const Ref<SoundSource>& jingle) {
  // Jingles count as music: when that is off, this neither plays one nor stops anything.
  if (!IsMusicOn()) return;
  StopAll();
  jingle->Play();
}

void AudioManager::StopAll() {
  for (const Ref<SoundSource>& source : {AudioBGCurrent, AudioBoss, maybay1, maybay2})
    if (source) source->Stop();
  AudioController::Instance().StopAll();
}

void AudioManager::StopJingles() {
  MissionCompleted->Stop();
  MissionFailed->Stop();
}

}  // namespace game
