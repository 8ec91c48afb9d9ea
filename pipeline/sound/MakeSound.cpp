// Makes a sound or a song from its recipe, so that the game need not.
//   make_sound RECIPE OUTPUT.wav
//   make_sound RECIPE OUTPUT.ogg INSTRUMENTS
// What recipes can say stands in Recipe.h, how songs are written in Score.h.
#include <sndfile.h>

#include <algorithm>
#include <fstream>
#include <iostream>

#include "Orchestra.h"
#include "Recipe.h"
#include "Signal.h"
#include "Tone.h"

namespace {

// The last argument lets recipes hold comments. Broken JSON throws, and main reports it with the
// recipe's name.
nlohmann::json ReadJson(const std::string& path) {
  std::ifstream file(path);
  if (!file) throw std::runtime_error("cannot read " + path);
  return nlohmann::json::parse(file, nullptr, true, true);
}

// What comes after the loop fades out while its beginning fades in.
void CloseLoop(Signal& signal, float seconds) {
  const size_t length = SamplesIn(seconds);
  if (signal.size() <= length) throw std::runtime_error("the layers are shorter than the loop");
  // With a loop of 4 s and layers of 5 s, the last second is laid over the first. The square roots
  // keep the power level, as their squares add up to 1. At i = 0 only signal[length] is heard,
  // which continues the loop's last sample, so the seam does not click.
  const size_t overlap = std::min(signal.size() - length, length);
  for (size_t i = 0; i < overlap; ++i) {
    const float part = static_cast<float>(i) / static_cast<float>(overlap);
    signal[i] = signal[i] * std::sqrt(part) + signal[length + i] * std::sqrt(1 - part);
  }
  signal.resize(length);
}

void Punch(Signal& signal, float punch) {
  constexpr float kInstant = 0.006f;  // s
  // The first sample is raised by the full punch and the excess then dies away: after 6 ms about
  // 37% of it is left, after 18 ms 5%.
  const float excess = FromDecibels(punch) - 1;
  for (size_t i = 0; i < signal.size(); ++i)
    signal[i] *= 1 + excess * std::exp(-static_cast<float>(i) / (kInstant * kRate));
}

void FinishSide(Signal& signal, const Finish& finish) {
  // Distortion comes first so that the filters also work on the overtones it makes.
  Distort(signal, finish.drive);
  if (finish.highpass > 0) FilterAll(signal, Filter::Kind::High, finish.highpass);
  if (finish.lowpass > 0) FilterAll(signal, Filter::Kind::Low, finish.lowpass);
  if (finish.punch > 0) Punch(signal, finish.punch);
}

// Filters and limits a loop as a listener hears it: with itself before it.
template <class Work>
void InCircle(std::vector<Signal>& sides, bool loops, const Work& work) {
  // All sides must be as long as the first. A loop is doubled, worked on and robbed of its first
  // half, so the kept half begins with filters and limiter already in swing.
  const size_t length = sides[0].size();
  if (loops)
    for (Signal& side : sides) {
      side.resize(2 * length);
      std::copy_n(side.begin(), length, side.begin() + length);
    }
  work();
  if (loops)
    for (Signal& side : sides) side.erase(side.begin(), side.begin() + length);
}

void Master(std::vector<Signal>& sides, const Finish& finish, bool loops, float window) {
  constexpr float kCeiling = 0.94f;  // packing music may raise its peaks a little
  InCircle(sides, loops, [&] {
    for (Signal& side : sides) FinishSide(side, finish);
  });
  // Makes up for the volume: one of 0.5 asks for about 6 dB more. The volume must be above 0.
  const float wanted = finish.loudness - 20 * std::log10(finish.volume);
  // Limiting takes away some of what was asked for, so it is asked for again.
  for (int pass = 0; pass < 4; ++pass) {
    // Measured anew in each pass, since the limiter has changed the loudness. Limiting comes last
    // in a pass, so the gain cannot leave peaks above the ceiling.
    const float gain = FromDecibels(wanted - LoudnessOf(sides, window));
    for (Signal& side : sides)
      for (float& sample : side) sample *= gain;
    InCircle(sides, loops, [&] { Limit(sides, kCeiling); });
  }
  const float missing = wanted - LoudnessOf(sides, window);
  if (missing > 1.5f)
    std::cerr << "note: " << missing << " dB softer than asked: it has too few loud parts\n";
}

Signal PlaySound(const Sound& sound, int take) {
  // The loop is closed after echo and room, so that their tails beyond its end are laid over its
  // beginning.
  Signal signal = PlayLayers(sound.layers, 0, 0, take);
  if (sound.echo > 0) AddEcho(signal, sound.echo, sound.echoLevel);
  if (sound.room > 0)
    Add(signal, 0, Reverberate(signal, sound.room, 0), FromDecibels(sound.roomLevel));
  if (sound.loop > 0) CloseLoop(signal, sound.loop);
  return signal;
}

void TrimSilence(std::vector<Signal>& sides) {
  constexpr float kInaudible = 0.0003f;
  // One past the last audible sample of any side, so that all sides are cut to the same length.
  // Silence at the start stays, and a silent sound keeps one sample.
  size_t end = 0;
  for (const Signal& side : sides)
    for (size_t i = 0; i < side.size(); ++i)
      if (std::abs(side[i]) > kInaudible) end = std::max(end, i + 1);
  for (Signal& side : sides) side.resize(std::max<size_t>(end, 1));
}

// One after another, equally long.
Signal RecordTakes(const Sound& sound) {
  std::vector<Signal> takes;
  for (int take = 1; take <= sound.takes; ++take) {
    std::vector<Signal> played{PlaySound(sound, take)};
    Master(played, sound, sound.loop > 0, 0.1f);
    // A loop is not trimmed, for that would open the seam.
    if (sound.loop == 0) TrimSilence(played);
    takes.push_back(std::move(played.front()));
  }
  // Needs at least one take. Shorter ones are filled up with silence, which lets MarkTakes find
  // each start by division.
  const size_t longest = std::ranges::max(takes, {}, &Signal::size).size();
  Signal all;
  for (Signal& take : takes) {
    take.resize(longest);
    all.insert(all.end(), take.begin(), take.end());
  }
  return all;
}

void MarkTakes(SNDFILE* file, size_t length, int takes) {
  SF_CUES cues{.cue_count = static_cast<std::uint32_t>(takes)};
  for (int take = 0; take < takes; ++take) {
    SF_CUE_POINT& cue = cues.cue_points[take];
    cue.indx = take + 1;
    // Three takes in 90000 samples start at 0, 30000 and 60000.
    cue.position = cue.sample_offset = static_cast<std::uint32_t>(length / takes * take);
    cue.fcc_chunk = 0x61746164;  // "data"
  }
  sf_command(file, SFC_SET_CUE, &cues, sizeof cues);
}

void Write(const std::string& path, const std::vector<Signal>& sides, int takes) {
  const bool isPacked = path.ends_with(".ogg");
  SF_INFO info{};
  info.samplerate = kRate;
  info.channels = static_cast<int>(sides.size());
  info.format = isPacked ? SF_FORMAT_OGG | SF_FORMAT_VORBIS : SF_FORMAT_WAV | SF_FORMAT_PCM_16;
  SNDFILE* file = sf_open(path.c_str(), SFM_WRITE, &info);
  if (!file) throw std::runtime_error("cannot write " + path);
  double quality = 0.5;
  sf_command(file, SFC_SET_VBR_ENCODING_QUALITY, &quality, sizeof quality);
  if (takes > 1) MarkTakes(file, sides[0].size(), takes);
  constexpr size_t kPart = 4096;  // the packer chokes on more at once
  Signal part;
  // The sides are interleaved, one sample of each in turn. sf_write_float counts single samples,
  // so a full part of a stereo song is 8192 long.
  for (size_t at = 0; at < sides[0].size(); at += kPart) {
    part.clear();
    for (size_t i = at; i < std::min(at + kPart, sides[0].size()); ++i)
      for (const Signal& side : sides) part.push_back(side[i]);
    sf_write_float(file, part.data(), static_cast<sf_count_t>(part.size()));
  }
  if (sf_close(file) != 0) throw std::runtime_error("cannot finish " + path);
}

}  // namespace

int main(int count, char** arguments) {
  if (count < 3) {
    std::cerr << "make_sound RECIPE OUTPUT [INSTRUMENTS]\n";
    return 2;
  }
  const std::string recipe = arguments[1], output = arguments[2];
  try {
    std::vector<Signal> sides;
    int takes = 1;
    // The count includes the program's name: 3 means a sound, more means a song with its
    // instruments.
    if (count == 3) {
      const auto sound = Read<Sound>(ReadJson(recipe));
      takes = sound.takes;
      sides = {RecordTakes(sound)};
    } else {
      const auto song = Read<Song>(ReadJson(recipe));
      sides = PlaySong(song, Read<std::map<std::string, Instrument>>(ReadJson(arguments[3])));
      Master(sides, song, song.loop, 0);
      if (!song.loop) TrimSilence(sides);
    }
    Write(output, sides, takes);
  } catch (const std::exception& failure) {
    std::cerr << recipe << ": " << failure.what() << "\n";
    return 1;
  }
}
