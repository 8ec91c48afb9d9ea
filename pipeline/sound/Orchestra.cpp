/*
 * Turns a song into two channels of samples. PlaySong walks through the order of sections, reads
 * each line into notes and hands them to one Player per instrument name, which mixes them into a
 * dry pair and a second pair meant for the room. The room is worked out once, after the last note,
 * and added to the dry pair.
 */
#include "Orchestra.h"

#include <algorithm>
#include <tuple>

#include "Score.h"
#include "Tone.h"

namespace {

class Player {
 public:
  // The squares of both gains add up to the same at any pan: 0 gives 0.707 to each side, 1 gives 0
  // and 1.
  Player(const Instrument& instrument, float change)
      : instrument(instrument),
        gains_{FromDecibels(instrument.level + change) * std::sqrt(0.5f * (1 - instrument.pan)),
               FromDecibels(instrument.level + change) * std::sqrt(0.5f * (1 + instrument.pan))} {}

  const Instrument& instrument;

  void Play(const Note& note, float at, std::vector<Signal>& dry, std::vector<Signal>& sent) {
    // No hand plays a note twice alike.
    const size_t begin = SamplesIn(at + note.at + 0.003f * (1 + dice_.Next()));
    const float touch = FromDecibels(note.level + 1.5f * dice_.Next());
    for (int side = 0; side < 2; ++side) {
      const Signal& tone = ToneOf(note, instrument.wide ? side : 0);
      Add(dry[side], begin, tone, gains_[side] * touch);
      Add(sent[side], begin, tone, gains_[side] * touch * FromDecibels(instrument.send));
    }
  }

 private:
  // Songs repeat themselves: every different note is made once.
  const Signal& ToneOf(const Note& note, int side) {
    // Lengths count as equal within a millisecond. Level is left out of the key because Play
    // applies it as a gain.
    const auto [tone, isNew] =
        tones_.try_emplace({note.pitch, std::lround(note.length * 1000), side});
    if (isNew) tone->second = PlayLayers(instrument.layers, note.pitch, note.length, side + 1);
    return tone->second;
  }

  const float gains_[2];
  Dice dice_;
  std::map<std::tuple<float, long, int>, Signal> tones_;
};

// Folds the tail onto the start: with a length of 4, sample 9 is added to sample 1. A shorter
// signal is filled up with silence.
void Wrap(Signal& signal, size_t length) {
  for (size_t i = length; i < signal.size(); ++i) signal[i % length] += signal[i];
  signal.resize(length);
}

}  // namespace

std::vector<Signal> PlaySong(const Song& song,
                             const std::map<std::string, Instrument>& instruments) {
  std::map<std::string, Player> players;
  const auto playerOf = [&](const std::string& line) -> Player& {
    const std::string name =
        line.substr(0, line.find(' '));  // "brass 2" is another line for "brass"
    const auto instrument = instruments.find(name);
    if (instrument == instruments.end()) throw std::runtime_error("there is no instrument " + name);
    const auto change = song.mix.find(name);
    // An existing Player is kept, and with it its tones and the state of its dice.
    return players
        .try_emplace(name, instrument->second, change == song.mix.end() ? 0 : change->second)
        .first->second;
  };

  std::vector<Signal> dry(2), sent(2);
  const float barLength = song.bar * 60 / song.tempo;
  float at = 0;
  for (const std::string& together : Split(song.order, ' ')) {
    const std::vector<std::string> names = Split(together, '+');
    const std::string& chords = song.sections.at(names.front()).at("chords");
    for (const std::string& name : names)
      for (const auto& [line, signs] : song.sections.at(name)) {
        if (line == "chords") continue;
        Player& player = playerOf(line);
        for (const Note& note :
             ReadLine(signs, chords, barLength, player.instrument.octave, player.instrument.close))
          player.Play(note, at, dry, sent);
      }
    at += barLength * static_cast<float>(BarsIn(chords));
  }

  const size_t length = SamplesIn(at);
  for (int side = 0; side < 2; ++side) {
    // The send is folded before the room hears it, so that notes ringing past the end also excite
    // the room at the beginning. The room's own tail is folded afterwards, together with the dry
    // sound.
    if (song.loop) Wrap(sent[side], length);
    Add(dry[side], 0, Reverberate(sent[side], song.room, side), 1);
    if (song.loop) Wrap(dry[side], length);
  }
  const size_t longest = std::max(dry[0].size(), dry[1].size());
  for (Signal& side : dry) side.resize(longest);
  return dry;
}
