/*
 * Keeps a fixed set of voices, runs them by stepped time and passes their state to an output if
 * there is one. PlayOnce and CrossFade claim a free voice through Start; Step then refreshes it
 * from its source, advances it and tells the output. A sound that is cut off is set fading by
 * Leave, and a later Step frees its voice. A voice's index is also its number at the output, so
 * voices never change places.
 */
#include "engine/sound/Sounds.h"

#include <algorithm>
#include <cmath>
#include <tuple>

#include "engine/sound/SoundClip.h"
#include "engine/sound/SoundOutput.h"
#include "engine/sound/SoundRecording.h"
#include "engine/sound/SoundSource.h"

namespace engine {
namespace {

constexpr float kShortestFade = 0.03f;  // s: a sound that is cut off clicks

}  // namespace

Sounds::Sounds(World&) {}
Sounds::~Sounds() = default;

bool Sounds::OpenDevice() {
  UseOutput(SoundOutput::ToDevice(static_cast<int>(voices_.size())));
  if (!output_) Log::Warning("there is no sound device; the game stays silent");
  return output_ != nullptr;
}

const SoundRecording& Sounds::Record() {
  UseOutput(SoundOutput::ToMemory(static_cast<int>(voices_.size()), SoundRecording::kRate));
  recording_ = std::make_unique<SoundRecording>();
  return *recording_;
}

void Sounds::UseOutput(std::unique_ptr<SoundOutput> output) {
  recording_ = nullptr;
  output_ = std::move(output);
  // The new output knows none of the running voices; the next Step starts them there.
  for (Voice& voice : voices_) voice.isStarted = false;
}

void Sounds::ApplicationPaused(bool paused) {
  if (output_ && !recording_) output_->Pause(paused);
}

void Sounds::Voice::Leave(float seconds) { fadeSpeed = -1 / std::max(seconds, kShortestFade); }

void Sounds::PlayOnce(SoundSource& source, const Asset<SoundClip>& clip, float volume, float pan) {
  if (Voice* voice = Start(source, clip)) {
    voice->isOneShot = true;
    voice->ownVolume = volume;
    voice->pan = pan;
  }
}

void Sounds::CrossFade(SoundSource& source, float seconds) {
  for (Voice& voice : voices_)
    if (voice.source == &source && !voice.isOneShot && voice.IsPlaying()) voice.Leave(seconds);
  if (!source.clip) return;
  Voice* voice = Start(source, source.clip);
  // Without a duration the new clip starts at full strength, while the old one still gets the
  // shortest fade.
  if (!voice || seconds <= 0) return;
  voice->fade = 0;
  voice->fadeSpeed = 1 / seconds;
}

void Sounds::Stop(const SoundSource& source) {
  for (Voice& voice : voices_)
    if (voice.source == &source && !voice.IsLeaving()) voice.Leave(0);
}

bool Sounds::HasClipOf(const SoundSource& source) const {
  return std::any_of(voices_.begin(), voices_.end(), [&](const Voice& voice) {
    return voice.source == &source && !voice.isOneShot && voice.IsPlaying();
  });
}

// Returns null when even the extra voices for fading are taken, so callers must check. A free
// voice holds its defaults; only what differs is set.
Sounds::Voice* Sounds::Start(SoundSource& source, const Asset<SoundClip>& clip) {
  MakeRoom();
  const auto voice =
      std::find_if(voices_.begin(), voices_.end(), [](const Voice& v) { return !v.clip; });
  if (voice == voices_.end()) return nullptr;
  voice->clip = clip;
  voice->source = source;
  voice->ownPitch = 1 + random_.Real(-source.pitchSpread, source.pitchSpread);
  return &*voice;
}

// When all voices are taken, the quietest one-shot gives way, and among equals the one that has
// been heard longest. Music and loops go last.
void Sounds::MakeRoom() {
  // Tuples compare from left to right: one-shots come first, then the least volume, then the
  // greatest position.
  const auto worth = [](const Voice& voice) {
    return std::tuple(!voice.isOneShot, voice.volume, -voice.position);
  };
  int playing = 0;
  Voice* least = nullptr;
  for (Voice& voice : voices_) {
    if (!voice.IsPlaying()) continue;
    ++playing;
    if (!least || worth(voice) < worth(*least)) least = &voice;
  }
  // It still holds its voice while it fades, which is why there are more voices than may play.
  if (playing >= kMostAtOnce) least->Leave(0);
}

void Sounds::Step(float seconds) {
  if (output_) output_->MakeCurrent();
  for (int i = 0; i < static_cast<int>(voices_.size()); ++i)
    if (voices_[i].clip) StepVoice(i, seconds);
  if (recording_)
    output_->Render(std::lround(seconds * SoundRecording::kRate), recording_->samples);
}

void Sounds::StepVoice(int index, float seconds) {
  Voice& voice = voices_[index];
  const SoundSource* source = voice.source.get();
  if (!source && voice.IsPlaying()) voice.Leave(0);
  const bool isStill = source && source->IsStandingStill();
  // A voice that stands still doesn't advance, so its fade would never reach 0; it goes at once.
  const bool isGone = voice.IsLeaving() && (voice.fade == 0 || isStill);
  const bool isSilent = voice.isOver && !(output_ && output_->IsSounding(index));
  if (isGone || isSilent) return Free(index);

  // Playing implies a living source here, as a voice without one has just been sent away. A
  // leaving voice keeps its last volume and pitch.
  if (voice.IsPlaying()) {
    voice.volume = source->mute ? 0 : std::max(0.0f, source->volume * voice.ownVolume);
    voice.pitch = source->pitch * voice.ownPitch;
    voice.loops = source->loop && !voice.isOneShot;
  }
  if (!isStill) voice.Advance(seconds);
  if (!output_) return;
  if (!std::exchange(voice.isStarted, true)) {
    output_->Start(index, voice.clip, voice.pan);
    if (recording_) recording_->starts.push_back({voice.clip, voice.volume});
  }
  output_->Set(index, voice.volume * voice.fade, voice.pitch, voice.loops, isStill);
}

void Sounds::Voice::Advance(float seconds) {
  fade = Clamp01(fade + fadeSpeed * seconds);
  if (fade == 1) fadeSpeed = 0;
  position += pitch * seconds;
  if (position < clip->length()) return;
  if (loops) {
    position = 0;
  } else {
    isOver = true;
  }
}

void Sounds::Free(int index) {
  if (output_ && voices_[index].isStarted) output_->Stop(index);
  // An absent clip is what marks the voice as free for Start.
  voices_[index] = {};
}

}  // namespace engine
