#pragma once

#include <string>
#include <vector>

#include "engine/Resources.h"

namespace engine {

class SoundClip;

// What was heard since recording began, in stereo. Times are seconds since then.
class SoundRecording {
 public:
  static constexpr int kRate = 48000;  // samples a second, of each side

  float length() const { return static_cast<float>(samples.size()) / (2.0f * kRate); }  // s
  // The highest swing; above 1 it is distorted.
  float Peak(float from, float to) const;
  // Mean power in decibels: 0 for the loudest square wave, -3 for the loudest sine, -100 for
  // silence.
  float Loudness(float from, float to) const;
  bool WriteWav(const std::string& path) const;

  std::vector<float> samples;  // left and right in turn

  struct Start {
    Asset<SoundClip> clip;
    float volume;
  };
  std::vector<Start> starts;  // of all clips, in their order

 private:
  template <class Visit>
  int ForEachSample(float from, float to, const Visit& visit) const;
};

}  // namespace engine
