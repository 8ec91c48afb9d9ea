/*
 * Sound is measured here as a device would play it, from interleaved left and right samples raised
 * by kDeviceGain. PowersOf turns them into the power of short stretches, from which come the
 * loudness of a whole piece or of its loudest moment. SoundsIn groups the started clips and
 * measures their files, while BalanceOf measures the recorded mix itself and takes only the gun
 * and the song from the clips.
 */
#include "tools/Hearing.h"

#include <algorithm>
#include <cmath>
#include <map>

#include "engine/sound/Ear.h"
#include "engine/sound/SoundClip.h"
#include "engine/sound/SoundOutput.h"
#include "engine/sound/SoundReader.h"
#include "engine/sound/SoundRecording.h"

namespace game {
namespace {

constexpr float kSilence = -70;  // LUFS: nobody hears less

// Power is kept above 1e-12 so that silence gives about -121 instead of minus infinity.
float Lufs(double power) {
  return static_cast<float>(10 * std::log10(std::max(power, 1e-12)) - 0.691);
}

// The mean power of stretches of `seconds`, each beginning a tenth of a second after the last.
std::vector<double> PowersOf(std::span<const float> samples, float seconds) {
  constexpr size_t kStep = SoundRecording::kRate / 10;
  engine::Ear left, right;
  // Running sums make each stretch a single subtraction, however much the stretches overlap.
  std::vector<double> sums(1);  // of all power before each step
  double sum = 0;
  for (size_t i = 0; i + 1 < samples.size(); i += 2) {
    sum += left(samples[i]) + right(samples[i + 1]);
    if ((i / 2 + 1) % kStep == 0) sums.push_back(sum);
  }
  sums.push_back(sum);
  const size_t steps = std::lround(seconds * 10);
  std::vector<double> powers;
  // A sound of 1.05 s has 12 sums and so 8 stretches of 0.4 s. The first is taken even if the
  // sound is shorter, so the result is never empty.
  for (size_t i = 0; i == 0 || i + steps < sums.size(); ++i)
    powers.push_back((sums[std::min(i + steps, sums.size() - 1)] - sums[i]) / (steps * kStep));
  return powers;
}

// Powers are averaged, not decibels. With nothing above the threshold the mean is 0.
double MeanAbove(const std::vector<double>& powers, float threshold) {
  double sum = 0;
  int count = 0;
  for (const double power : powers) {
    if (Lufs(power) <= threshold) continue;
    sum += power;
    ++count;
  }
  return sum / std::max(count, 1);
}

float LoudnessOfWhole(std::span<const float> samples) {
  constexpr float kStretch = 0.4f;  // s
  constexpr float kPause = 10;      // softer than the rest by this
  const std::vector<double> powers = PowersOf(samples, kStretch);
  // The first mean leaves out silence and sets the bar for the second. If half the stretches are
  // at -20 and half at -50, the first mean is about -23, the bar -33, and the result -20.
  return Lufs(MeanAbove(powers, Lufs(MeanAbove(powers, kSilence)) - kPause));
}

float LoudestMoment(std::span<const float> samples) {
  return Lufs(std::ranges::max(PowersOf(samples, 0.1f)));
}

bool IsMusic(const SoundClip& clip) { return clip.path.starts_with("Music/"); }

float LoudnessOf(const SoundClip& clip, float volume) {
  // Dividing by 32768 brings 16-bit samples to between -1 and 1, before volume and device gain.
  const float gain = SoundOutput::kDeviceGain * volume / 32768;
  SoundReader reader(clip.file);
  std::vector<short> file(reader.length() / reader.takes() * 2);
  reader.Read(file);
  std::vector<float> samples;
  for (const short sample : file) samples.push_back(gain * static_cast<float>(sample));
  return IsMusic(clip) ? LoudnessOfWhole(samples) : LoudestMoment(samples);
}

// A limiter gives way at once, and comes back slowly.
float HeldBack(std::span<const float> samples) {
  constexpr float kRecovery = 1 / (0.25f * SoundRecording::kRate);
  constexpr float kDecibelLess = 0.891f;
  float gain = 1;
  size_t held = 0;
  for (size_t i = 0; i + 1 < samples.size(); i += 2) {
    const float peak = std::max(std::abs(samples[i]), std::abs(samples[i + 1]));
    // A peak of 2 halves the gain at once. It then regains about 63% of what is missing in 0.25 s,
    // so it counts as held back for some 0.38 s.
    gain = std::min(gain + kRecovery * (1 - gain), 1 / std::max(peak, 1.0f));
    held += gain < kDecibelLess;
  }
  return static_cast<float>(held) / static_cast<float>(std::max<size_t>(samples.size() / 2, 1));
}

}  // namespace

std::vector<HeardSound> SoundsIn(const SoundRecording& fight) {
  struct Tally {
    Asset<SoundClip> clip;
    float volume = 0;
    int times = 0;
  };
  std::map<std::string, Tally> tallies;
  for (const auto& [clip, volume] : fight.starts) {
    Tally& tally = tallies[clip->path];
    tally.clip = clip;
    // A clip started at several volumes is measured once, at the loudest of them.
    tally.volume = std::max(tally.volume, volume);
    ++tally.times;
  }
  std::vector<HeardSound> sounds;
  for (const auto& [path, tally] : tallies)
    sounds.push_back({path, tally.times, LoudnessOf(*tally.clip, tally.volume)});
  // Sounds heard equally often stay in the order of their paths, which the map gave them.
  std::ranges::stable_sort(sounds, std::greater(), &HeardSound::times);
  return sounds;
}

Balance BalanceOf(const SoundRecording& fight) {
  std::vector<float> samples = fight.samples;
  // Raised as on the device, the peaks may pass 1, which is where HeldBack begins to limit.
  for (float& sample : samples) sample *= SoundOutput::kDeviceGain;

  const auto song = std::ranges::find_if(
      fight.starts, [](const SoundRecording::Start& start) { return IsMusic(*start.clip); });
  const std::vector<HeardSound> sounds = SoundsIn(fight);
  // The list is sorted by frequency, so the first gun found is the one that fired most.
  const auto gun = std::ranges::find_if(
      sounds, [](const HeardSound& sound) { return sound.path.starts_with("Guns/"); });
  const bool hasBoth = song != fight.starts.end() && gun != sounds.end();
  return {.loudness = LoudnessOfWhole(samples),
          .gunOverMusic = hasBoth ? gun->loudness - LoudnessOf(*song->clip, song->volume) : 0,
          .heldBack = HeldBack(samples)};
}

}  // namespace game
