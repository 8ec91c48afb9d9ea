#include "fx/AudioController.h"

#include "engine/SceneObject.h"
#include "fx/SoundSettings.h"

namespace game {
namespace {

constexpr float kPitchSpread = 0.03f;  // so that many equal shots do not sound like a machine

void Loop(SoundSource& source, const Asset<SoundClip>& clip, float volume, float pitch) {
  source.clip = clip;
  source.loop = true;
  source.volume = volume;
  source.pitch = pitch;
  source.Play();
}

}  // namespace

void AudioController::AtCreation() {
  for (Ref<SoundSource>* source : {&singleSounds_, &audioSource, &audioS_Music, &audioS_Player})
    *source = object().Add<SoundSource>();
  singleSounds_->pitchSpread = kPitchSpread;
  object().OutliveScenes();
  object().RunWhileHeld(true);
}

void AudioController::PlaySound(const Asset<SoundClip>& clip, float volume) {
  if (IsSoundOn()) singleSounds_->PlayOnce(clip, volume);
}

void AudioController::PlaySound_P(const Asset<SoundClip>& clip, float volume) {
  PlaySound(clip, volume);
}

void AudioController::PlayLoopSound(const Asset<SoundClip>& clip, float volume, float speed) {
  if (IsSoundOn()) Loop(*audioSource, clip, volume, speed);
}

void AudioController::PlayLoopSound_P(const Asset<SoundClip>& clip) {
  if (IsSoundOn()) Loop(*audioS_Player, clip, 1, 1);
}

void AudioController::PlayMusic(const Asset<SoundClip>& clip) {
  const bool isPlaying = audioS_Music->clip == clip && audioS_Music->IsPlaying();
  if (IsMusicOn() && !isPlaying) Loop(*audioS_Music, clip, 1, 1);
}

void AudioController::StopSound() {
  StopListAudioS();
  audioSource->Stop();
}

void AudioController::StopAll() {
  StopSound();
  StopMusic();
  StopAudio_P();
}

void AudioController::MuteAll(bool mute) {
  for (const Ref<SoundSource>& source : {audioSource, audioS_Music, audioS_Player})
    source->mute = mute;
}

}  // namespace game
