/*
 * Spreads sounds over one source for music, one for the soldier's loop, one for a shared loop, and
 * a growing list for single sounds with one source per volume. Requests check the settings before
 * they touch a source, except Play, which skips that check. AtCreation must have run before loops,
 * music, stops or muting, since they use its three sources directly.
 */
#include "fx/AudioController.h"

#include "engine/SceneObject.h"
#include "fx/SoundSettings.h"
#include "level/camera/CameraController.h"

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
  for (Ref<SoundSource>* source : {&audioSource, &audioS_Music, &audioS_Player})
    *source = object().Add<SoundSource>();
  object().OutliveScenes();
  object().RunWhileHeld(true);
}

void AudioController::PlaySound(const Asset<SoundClip>& clip, float volume, float pan) {
  if (!IsSoundOn()) return;
  // A volley is one bang: in unison its shots would only be louder.
  const long frame = world().frameNumber();
  // Only the latest clip is remembered: A, A, B in one frame sound twice, but A, B, A three times.
  if (std::exchange(lastFrame_, frame) == frame && lastClip_ == clip.get()) return;
  lastClip_ = clip.get();
  Play(clip, volume, pan);
}

void AudioController::Play(const Asset<SoundClip>& clip, float volume, float pan) {
  // The loudness sits in the source, so the clip itself plays at 1.
  GetAudioS(volume).PlayOnce(clip, 1, pan);
}

SoundSource& AudioController::GetAudioS(float volume) {
  for (const Ref<SoundSource>& source : ListAudioSource)
    if (source->volume == volume) return *source;
  return AddAudioSource(volume);
}

SoundSource& AudioController::AddAudioSource(float volume) {
  SoundSource& source = object().Add<SoundSource>();
  source.volume = volume;
  source.pitchSpread = kPitchSpread;
  return *ListAudioSource.emplace_back(source);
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
  // The clip stays set after a stop, so it alone does not tell whether the music is still running.
  const bool isPlaying = audioS_Music->clip == clip && audioS_Music->IsPlaying();
  if (IsMusicOn() && !isPlaying) Loop(*audioS_Music, clip, 1, 1);
}

void AudioController::StopListAudioS() {
  for (const Ref<SoundSource>& source : ListAudioSource) source->Stop();
  lastClip_ = nullptr;  // it may begin anew in this frame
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

float PanOf(Vec2 place) {
  const Ref<CameraController>& camera = CameraController::Instance();
  if (!camera) return 0;
  const ViewPos& view = camera->viewPos;
  // In a view from -5 to 5, a place at 2.5 gives 0.75 and so a pan of 0.25. Places outside end at
  // -0.5 or 0.5, and the lower bound of 1 keeps a view without width from dividing by zero.
  const float across = (place.x - view.minX) / std::max(view.maxX - view.minX, 1.0f);
  return Clamp01(across) - 0.5f;
}

}  // namespace game
