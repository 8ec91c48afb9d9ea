#pragma once

#include <array>
#include <cmath>
#include <cstdint>
#include <vector>

// A sound as numbers: kRate of them a second, 1 the loudest that a file can hold.
using Signal = std::vector<float>;

constexpr int kRate = 48000;
constexpr float kTwoPi = 6.28318530718f;

inline size_t SamplesIn(float seconds) { return static_cast<size_t>(std::lround(seconds * kRate)); }
inline float FromDecibels(float level) { return std::pow(10.0f, level / 20); }
inline float ToDecibels(float power) { return 10 * std::log10(power + 1e-12f); }

// The same numbers at every build.
class Dice {
 public:
  explicit Dice(std::uint32_t seed = 1) : state_(seed * 2654435761u | 1) {}
  float Next() {  // -1 to 1
    state_ ^= state_ << 13;
    state_ ^= state_ >> 17;
    state_ ^= state_ << 5;
    return static_cast<float>(static_cast<std::int32_t>(state_)) / 2147483648.0f;
  }

 private:
  std::uint32_t state_;
};

// Two poles that can be swept while they work.
class Filter {
 public:
  enum class Kind { Low, Band, High };
  explicit Filter(Kind kind) : kind_(kind) {}
  void Tune(float hertz, float resonance);
  float operator()(float in);

 private:
  const Kind kind_;
  float a1_ = 0, a2_ = 0, a3_ = 0, damping_ = 1;
  float first_ = 0, second_ = 0;
};

void FilterAll(Signal& signal, Filter::Kind kind, float hertz);
// Bends loud parts over; the more decibels, the harsher.
void Distort(Signal& signal, float drive);
void AddEcho(Signal& signal, float time, float level);
void Add(Signal& into, size_t at, const Signal& part, float gain);

// The sound of a room alone, `seconds` long until it is inaudible. Another seed gives another side.
Signal Reverberate(const Signal& signal, float seconds, int seed);

// Mean power in decibels as ears weigh it, of the loudest stretch of `window` seconds; the whole
// signal if that is 0. Several signals are heard together.
float LoudnessOf(const std::vector<Signal>& sides, float window);

// Turns the signals down together for a moment wherever one would pass `ceiling`.
void Limit(std::vector<Signal>& sides, float ceiling);
