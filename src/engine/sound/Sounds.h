#pragma once

#include <array>
#include <memory>

#include "engine/Random.h"
#include "engine/World.h"

namespace engine {

class SoundClip;
class SoundOutput;
class SoundRecording;
class SoundSource;

// All that sounds. What plays is kept by stepped time, so a run behaves the same whether it is
// heard, recorded or, as it begins, neither.
class Sounds : public System {
 public:
  static constexpr Place kPlace = Place::Sound;
  static constexpr int kMostAtOnce = 64;

  explicit Sounds(World& world);
  ~Sounds() override;

  // From now on it is heard; false when the machine has no sound device.
  bool OpenDevice();
  // From now on every frame is rendered into the returned recording, to be measured or saved.
  const SoundRecording& Record();

  void PlayOnce(SoundSource& source, const Asset<SoundClip>& clip, float volume, float pan);
  void CrossFade(SoundSource& source, float seconds);
  void Stop(const SoundSource& source);
  bool HasClipOf(const SoundSource& source) const;

  void Step(float seconds) override;
  void ApplicationPaused(bool paused) override;

 private:
  static constexpr int kFading = 16;  // more voices, in which ended sounds fade away

  struct Voice {
    Asset<SoundClip> clip;  // absent while the voice is free
    Ref<SoundSource> source;
    bool isOneShot = false;
    bool loops = false;
    bool isStarted = false;  // at the output
    bool isOver = false;     // played to its end, though the output may still sound for a moment
    float ownVolume = 1;     // that of its source comes on top
    float ownPitch = 1;
    float pan = 0;
    float volume = 0;  // as last heard
    float pitch = 1;
    float fade = 1;       // 0 to 1
    float fadeSpeed = 0;  // a second; below 0 the sound is on its way out
    float position = 0;   // s into the clip

    bool IsLeaving() const { return fadeSpeed < 0; }
    bool IsPlaying() const { return clip && !isOver && !IsLeaving(); }
    void Leave(float seconds);
    void Advance(float seconds);
  };

  Voice* Start(SoundSource& source, const Asset<SoundClip>& clip);
  void MakeRoom();
  void StepVoice(int index, float seconds);
  void Free(int index);
  void UseOutput(std::unique_ptr<SoundOutput> output);

  std::array<Voice, kMostAtOnce + kFading> voices_;
  std::unique_ptr<SoundRecording> recording_;
  std::unique_ptr<SoundOutput> output_;  // absent while nobody listens
  Random random_;                        // its own: what is heard must not change what happens
};

}  // namespace engine
