/*
 * Measures a stretch of recorded stereo sound and writes the whole recording as a WAV file. Peak
 * and Loudness both go through ForEachSample, which cuts times to what was recorded and visits
 * left and right samples alike.
 */
#include "engine/sound/SoundRecording.h"

#include <sndfile.h>

#include <algorithm>
#include <cmath>

#include "engine/Log.h"

namespace engine {

template <class Visit>
int SoundRecording::ForEachSample(float from, float to, const Visit& visit) const {
  const auto indexAt = [this](float time) {
    // Rounds to whole pairs before doubling, so a stretch begins with a left sample: 0.5 s is
    // index 48000.
    return std::clamp<long>(std::lround(time * kRate) * 2, 0, static_cast<long>(samples.size()));
  };
  const long begin = indexAt(from);
  const long end = std::max(begin, indexAt(to));
  for (long i = begin; i < end; ++i) visit(samples[i]);
  return static_cast<int>(end - begin);
}

float SoundRecording::Peak(float from, float to) const {
  float peak = 0;
  ForEachSample(from, to, [&](float sample) { peak = std::max(peak, std::abs(sample)); });
  return peak;
}

float SoundRecording::Loudness(float from, float to) const {
  constexpr double kSilence = 1e-10;
  double power = 0;
  const int count = ForEachSample(from, to, [&](float sample) { power += sample * sample; });
  // An empty stretch counts as silence: 0 / 1 + 1e-10 gives -100, and the logarithm does not meet
  // 0.
  return static_cast<float>(10 * std::log10(power / std::max(count, 1) + kSilence));
}

bool SoundRecording::WriteWav(const std::string& path) const {
  SF_INFO info{};
  info.samplerate = kRate;
  info.channels = 2;
  info.format = SF_FORMAT_WAV | SF_FORMAT_PCM_16;
  SNDFILE* file = sf_open(path.c_str(), SFM_WRITE, &info);
  if (!file) {
    Log::Error("cannot write ", path, ": ", sf_strerror(nullptr));
    return false;
  }
  // Cuts samples beyond full swing, which could otherwise wrap round in 16 bits.
  sf_command(file, SFC_SET_CLIPPING, nullptr, SF_TRUE);
  const sf_count_t count = static_cast<sf_count_t>(samples.size());
  const bool isWhole = sf_write_float(file, samples.data(), count) == count;
  // Closing stands first in the condition, so it happens even after a short write.
  return sf_close(file) == 0 && isWhole;
}

}  // namespace engine
