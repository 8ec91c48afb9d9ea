/*
 * Turns the text of a line into notes with times, pitches and levels. ReadLine pairs each chord
 * with a bar and gives both to a LineReader, which cuts the bar into steps, divides brackets again
 * by recursion and adds the notes to one list. The same reader must take the bars in order, since
 * a '-' may hold on notes of the bar before.
 */
#include "Score.h"

#include <algorithm>
#include <cmath>
#include <span>
#include <sstream>
#include <stdexcept>

// Empty parts are dropped, so double separators do no harm, but a bar with nothing between its '|'
// vanishes too; a silent bar needs a '.'.
std::vector<std::string> Split(const std::string& text, char separator) {
  std::vector<std::string> parts;
  std::istringstream stream(text);
  for (std::string part; std::getline(stream, part, separator);)
    if (!part.empty()) parts.push_back(part);
  return parts;
}

namespace {

// Semitones above C of a name like "f#" at `place`, which moves past it.
float ToneOf(const std::string& name, size_t& place) {
  constexpr int kTones[] = {9, 11, 0, 2, 4, 5, 7};  // a to g
  const char letter = static_cast<char>(std::tolower(name.at(place)));
  if (letter < 'a' || letter > 'g') throw std::runtime_error("what is \"" + name + "\"?");
  float tone = static_cast<float>(kTones[letter - 'a']);
  // The first letter is already taken, so "bb" is b made flat: 11 - 1 = 10. Signs add up, and
  // `place` stops at the octave or at the 'm' of a chord.
  for (++place; place < name.size(); ++place) {
    if (name[place] == '#')
      tone += 1;
    else if (name[place] == 'b')
      tone -= 1;
    else if (name[place] == 'k')
      tone -= 0.5f;
    else
      break;
  }
  return tone;
}

// a4 has tone 9 and gives 440; c4 has tone 0 and gives 440 * 2^(-9/12), about 261.6.
float Hertz(float tone, int octave) { return 440 * std::exp2((tone - 9) / 12 + octave - 4); }

// "D", "Dm" or "D5": major, minor, or neither.
struct Chord {
  explicit Chord(const std::string& name) {
    size_t place = 0;
    root = ToneOf(name, place);
    isMinor = place < name.size() && name[place] == 'm';
  }
  // Degrees count from 1. The 10 of a minor chord is step 2 one octave up: 3 + 12 semitones above
  // the root.
  float Tone(int degree) const {
    const int steps[] = {0, 2, isMinor ? 3 : 4, 5, 7, isMinor ? 8 : 9, 10};
    return root + steps[(degree - 1) % 7] + 12 * ((degree - 1) / 7);
  }
  float root;
  bool isMinor;
};

class LineReader {
 public:
  LineReader(int octave, bool isClose) : octave_(octave), isClose_(isClose) {}

  void ReadBar(const std::string& bar, const Chord& chord, float at, float length) {
    // The chord is a temporary of ReadLine, so this pointer holds only until ReadBar returns.
    chord_ = &chord;
    std::string spaced;
    for (const char c : bar)
      spaced += c == '(' || c == ')' ? std::string{' ', c, ' '} : std::string{c};
    const std::vector<std::string> signs = Split(spaced, ' ');
    ReadSteps(signs, at, length);
  }

  std::vector<Note> notes;

 private:
  using Signs = std::span<const std::string>;

  // The signs of the next step: one, or all between two brackets.
  static Signs TakeStep(Signs& signs) {
    size_t end = 0;
    int depth = 0;
    // Inner brackets stay within the step, as it ends only when the depth is back at 0.
    do {
      if (end == signs.size()) throw std::runtime_error("a bracket is not closed");
      depth += (signs[end] == "(") - (signs[end] == ")");
    } while (++end, depth > 0);
    const Signs step = signs.first(end);
    signs = signs.subspan(end);
    return step;
  }

  void ReadSteps(Signs signs, float at, float length) {
    std::vector<Signs> steps;
    while (!signs.empty()) steps.push_back(TakeStep(signs));
    // An empty bracket has no steps but still takes its time; the maximum avoids dividing by 0.
    const float each = length / static_cast<float>(std::max<size_t>(steps.size(), 1));
    for (const Signs& step : steps) {
      // More than one sign means a bracket, whose ends are cut off here. In a bar of 2 s, "d5 (e5
      // f5)" gives 1 s, 0.5 s and 0.5 s.
      if (step.size() > 1) {
        ReadSteps(step.subspan(1, step.size() - 2), at, each);
      } else {
        Play(step.front(), at, each);
      }
      at += each;
    }
  }

  void Play(const std::string& sign, float at, float length) {
    if (sign == "-") {
      // Every note of the last sign is held, as in "a4+c5". Beats without pitch keep their length
      // of 0, and after a rest there is nothing to hold, so the rest goes on.
      for (size_t i = notes.size() - sounding_; i < notes.size(); ++i)
        if (notes[i].length > 0) notes[i].length += length;
      return;
    }
    const size_t before = notes.size();
    if (sign != ".")
      for (const std::string& name : Split(sign, '+')) PlayOne(name, at, length);
    sounding_ = notes.size() - before;
  }

  void PlayOne(std::string name, float at, float length) {
    constexpr float kLoud = 4, kSoft = -7;  // dB
    constexpr float kStrike = 0.07f;        // s between the strikes of a roll
    float level = 0;
    int strikes = 1;
    // Marks may follow in any order and add up: "x!!" is 8 dB louder.
    for (; std::string("!,~").find(name.back()) != std::string::npos; name.pop_back()) {
      if (name.back() == '!') level += kLoud;
      if (name.back() == ',') level += kSoft;
      if (name.back() == '~')
        strikes = std::max(2, static_cast<int>(std::lround(length / kStrike)));
    }
    const float pitch = name == "x" ? 0 : PitchOf(name);
    // A roll of 0.5 s has 7 strikes of about 71 ms, every second one 3 dB softer.
    const float each = length / static_cast<float>(strikes);
    for (int i = 0; i < strikes; ++i)
      notes.push_back({at + each * static_cast<float>(i), pitch > 0 ? each : 0, pitch,
                       level - (i % 2 ? 3.0f : 0.0f)});
  }

  float PitchOf(const std::string& name) const {
    // A leading digit means a degree of the chord. If close, the tone is folded into one octave:
    // the 8 of D is 14 and becomes 2, the root again.
    if (std::isdigit(name.front())) {
      const float tone = chord_->Tone(std::stoi(name));
      return Hertz(isClose_ ? std::fmod(tone, 12.0f) : tone, octave_);
    }
    size_t place = 0;
    const float tone = ToneOf(name, place);
    return Hertz(tone, std::stoi(name.substr(place)));
  }

  const int octave_;
  const bool isClose_;
  const Chord* chord_ = nullptr;
  size_t sounding_ = 0;  // how many notes a '-' holds on
};

}  // namespace

// Counts chords by the same Split as ReadLine, so that a section lasts as long as its notes were
// laid out for.
int BarsIn(const std::string& chords) { return static_cast<int>(Split(chords, ' ').size()); }

std::vector<Note> ReadLine(const std::string& line, const std::string& chords, float barLength,
                           int octave, bool isClose) {
  const std::vector<std::string> bars = Split(line, '|');
  const std::vector<std::string> names = Split(chords, ' ');
  LineReader reader(octave, isClose);
  // The chords set the number of bars: two bars under five chords are read as 0, 1, 0, 1, 0, and
  // bars beyond the chords go unread.
  for (size_t i = 0; i < names.size(); ++i)
    reader.ReadBar(bars.at(i % bars.size()), Chord(names[i]), barLength * static_cast<float>(i),
                   barLength);
  return std::move(reader.notes);
}
