/*
 * Works on whole signals of samples: filters, distortion, echo, mixing, a room, a measure of
 * loudness and a limiter. Most change the signal in place; Add and AddEcho also lengthen it, while
 * Reverberate returns a new one that holds the room alone. Filter carries its state from sample to
 * sample, so each signal needs its own.
 */
#include "Signal.h"

#include <algorithm>
#include <numeric>

#include "engine/sound/Ear.h"

// Only the coefficients change, never the state, so a sweep does not click. The clamp stays below
// half of kRate, where the tangent would run off to infinity.
void Filter::Tune(float hertz, float resonance) {
  const float g = std::tan(kTwoPi / 2 * std::clamp(hertz, 10.0f, 0.45f * kRate) / kRate);
  damping_ = 1 / std::max(resonance, 0.1f);
  a1_ = 1 / (1 + g * (g + damping_));
  a2_ = g * a1_;
  a3_ = g * a2_;
}

float Filter::operator()(float in) {
  const float v3 = in - second_;
  const float band = a1_ * first_ + a2_ * v3;
  const float low = second_ + a2_ * first_ + a3_ * v3;
  first_ = 2 * band - first_;
  second_ = 2 * low - second_;
  switch (kind_) {
    case Kind::Low:
      return low;
    // The damping brings the centre of the band to a gain of 1, so more resonance makes it
    // narrower, not louder.
    case Kind::Band:
      return band * damping_;
    case Kind::High:
      return in - damping_ * band - low;
  }
  return in;
}

void FilterAll(Signal& signal, Filter::Kind kind, float hertz) {
  Filter filter(kind);
  filter.Tune(hertz, 0.707f);
  for (float& sample : signal) sample = filter(sample);
}

void Distort(Signal& signal, float drive) {
  if (drive <= 0) return;
  const float gain = FromDecibels(drive);
  // A sample of 1 stays 1 while quiet ones rise: at 6 dB they are about doubled.
  const float makeUp = 1 / std::tanh(gain);
  for (float& sample : signal) sample = std::tanh(sample * gain) * makeUp;
}

void AddEcho(Signal& signal, float time, float level) {
  const size_t delay = SamplesIn(time);
  const float gain = FromDecibels(level);
  constexpr float kSoftest = 0.01f;
  // Counts the echoes until they fall below 0.01: at -9 dB the gain is 0.355, which takes 5. The
  // level must be below 0 dB, or they would not fade.
  const int echoes = static_cast<int>(std::ceil(std::log(kSoftest) / std::log(gain)));
  signal.resize(signal.size() + delay * std::max(echoes, 1));
  // Runs forward on purpose: the earlier sample already holds its own echoes, so one pass makes
  // them all.
  for (size_t i = delay; i < signal.size(); ++i) signal[i] += gain * signal[i - delay];
}

void Add(Signal& into, size_t at, const Signal& part, float gain) {
  if (into.size() < at + part.size()) into.resize(at + part.size());
  for (size_t i = 0; i < part.size(); ++i) into[at + i] += gain * part[i];
}

// Eight delays that feed one another, each a little duller at every pass.
Signal Reverberate(const Signal& signal, float seconds, int seed) {
  constexpr int kLines = 8;
  constexpr std::array<int, kLines> kDelays{1153, 1399, 1627, 1901, 2203, 2467, 2801, 3163};
  std::array<Signal, kLines> lines;
  std::array<float, kLines> gains{}, dull{};
  std::array<size_t, kLines> places{};
  for (int i = 0; i < kLines; ++i) {
    lines[i].resize(kDelays[i] + 37 * seed * (i % 3));
    // Each line loses its share of 60 dB per pass, so that all fade alike: 1153 samples in a room
    // of 1.5 s give about 0.895.
    gains[i] = std::pow(0.001f, lines[i].size() / (seconds * kRate));
  }
  Filter boom(Filter::Kind::High);  // deep tones would blur everything
  boom.Tune(220, 0.7f);
  Signal out(signal.size() + SamplesIn(seconds));
  for (size_t n = 0; n < out.size(); ++n) {
    std::array<float, kLines> heard;
    // All lines are read before one is written, so that they mix the same moment.
    for (int i = 0; i < kLines; ++i) heard[i] = lines[i][places[i]];
    const float sum = std::accumulate(heard.begin(), heard.end(), 0.0f);
    const float in = boom(n < signal.size() ? signal[n] : 0);
    for (int i = 0; i < kLines; ++i) {
      // Taking a quarter of the sum from each line spreads the sound without changing its energy;
      // only the gains and the dulling let it fade.
      dull[i] += 0.6f * (gains[i] * (heard[i] - sum * 2 / kLines) - dull[i]);
      lines[i][places[i]] = dull[i] + in;
      places[i] = (places[i] + 1) % lines[i].size();
      out[n] += heard[i] * (i % 2 ? 0.35f : -0.35f);
    }
  }
  return out;
}

float LoudnessOf(const std::vector<Signal>& sides, float window) {
  std::vector<float> power(sides[0].size());
  for (const Signal& side : sides) {
    engine::Ear ear;
    for (size_t i = 0; i < side.size(); ++i)
      power[i] += ear(side[i]) / static_cast<float>(sides.size());
  }
  // A signal shorter than the window is still divided by the whole window: half a window of steady
  // sound reads 3 dB lower.
  const size_t width = window > 0 ? SamplesIn(window) : power.size();
  double sum = 0, loudest = 0;
  for (size_t i = 0; i < power.size(); ++i) {
    sum += power[i];
    if (i >= width) sum -= power[i - width];
    loudest = std::max(loudest, sum);
  }
  return ToDecibels(static_cast<float>(loudest / width));
}

void Limit(std::vector<Signal>& sides, float ceiling) {
  const size_t reach = SamplesIn(0.0015f);
  // The sides must be equally long and not empty.
  const size_t size = sides[0].size();
  Signal wanted(size, 1), gain(size, 1);
  for (const Signal& side : sides)
    for (size_t i = 0; i < size; ++i)
      wanted[i] = std::min(wanted[i], ceiling / std::max(std::abs(side[i]), ceiling));
  // It is turned down ahead of a peak and comes back slowly, so that nobody hears it work.
  const float recovery = 1 - std::exp(-1 / (0.06f * kRate));
  float level = 1;
  for (size_t i = 0; i < size; ++i) {
    // Falls at once but recovers over about 60 ms.
    level = std::min(level + recovery * (1 - level), wanted[i]);
    gain[i] = level;
  }
  // Going backwards, the gain may exceed the next one by at most 1/72, so the descent to a peak
  // starts up to 1.5 ms early.
  for (size_t i = size - 1; i-- > 0;)
    gain[i] = std::min(gain[i], gain[i + 1] + 1.0f / static_cast<float>(reach));
  for (Signal& side : sides)
    for (size_t i = 0; i < size; ++i) side[i] *= gain[i];
}
