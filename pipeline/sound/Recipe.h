#pragma once

#include <boost/describe.hpp>
#include <map>
#include <nlohmann/json.hpp>
#include <string>
#include <vector>

// What recipes say. Times are seconds, levels decibels, pitches hertz and tunings semitones.

// A value over the life of a sound: a number; [from, ..., to], evenly spread; or
// [[time, value], ...]. It glides by ratio where it can, as the ear expects.
class Curve {
 public:
  Curve(float value = 0) : points_{{0, value}} {}
  explicit Curve(const nlohmann::json& json);
  float At(float time, float length) const;
  bool IsZero() const { return points_.size() == 1 && points_[0].value == 0; }

 private:
  struct Point {
    float time;
    float value;
  };
  std::vector<Point> points_;
  bool isSpread_ = false;  // times count from 0 to 1 over the life
};

// One tone or noise, from its source through its filters to its envelope.
struct Layer {
  std::string wave = "sine";  // sine, triangle, saw, square, noise, pluck, speech
  std::string say;            // for speech: see Speech.h
  float tract = 1;            // for speech: above 1 for a smaller speaker

  Curve pitch;          // a note of a song gives its own
  Curve tune;           // on top of the pitch
  int unison = 1;       // as many, each a little off
  float detune = 0.1f;  // how far the outermost are off
  Curve fm;             // how strongly a sine bends the phase,
  float ratio = 2;      // and how many times the pitch its own is
  float width = 0.5f;   // of a square's upper half
  float damp = 0.3f;    // of a plucked string, 0 to 1
  float vibrato = 0;
  float vibratoRate = 6;  // Hz
  float tremolo = 0;      // 0 to 1
  float tremoloRate = 8;  // Hz

  Curve highpass, bandpass, lowpass;  // 0: none
  float resonance = 0.7f;
  float drive = 0;  // distortion

  float at = 0;
  float attack = 0.001f, hold = 0, decay = 0.2f;
  float sustain = 0;  // 0 to 1: what the decay falls to
  float release = 0.01f;
  float length = 0;  // until the release; if 0, attack, hold and decay together
  float level = 0;

  int repeat = 1;
  float every = 0.1f;
  float scatter = 0;  // 0 to 1: how irregular the repeats are in time, pitch and level
  float fall = 0;     // each repeat is softer by this
  float astray = 0;   // semitones, drawn for each repeat

  BOOST_DESCRIBE_CLASS(Layer, (),
                       (wave, say, tract, pitch, tune, unison, detune, fm, ratio, width, damp,
                        vibrato, vibratoRate, tremolo, tremoloRate, highpass, bandpass, lowpass,
                        resonance, drive, at, attack, hold, decay, sustain, release, length, level,
                        repeat, every, scatter, fall),
                       (), ())
};

// What happens to the whole at last, in this order.
struct Finish {
  float drive = 0;
  float highpass = 25, lowpass = 0;
  float punch = 0;       // how much louder its first instant is
  float volume = 1;      // at which the game plays it,
  float loudness = -20;  // and how loud it then is
  BOOST_DESCRIBE_CLASS(Finish, (), (drive, highpass, lowpass, punch, volume, loudness), (), ())
};

struct Sound : Finish {
  std::vector<Layer> layers;
  float echo = 0;        // time between echoes
  float echoLevel = -9;  // each against the one before
  float room = 0;        // how long it rings
  float roomLevel = -15;
  float loop = 0;  // the length of a loop; what comes later fades into its beginning
  int takes = 1;   // which the game plays in turn, so that repeats are never quite alike
  BOOST_DESCRIBE_CLASS(Sound, (Finish), (layers, echo, echoLevel, room, roomLevel, loop, takes), (),
                       ())
};

struct Instrument {
  std::vector<Layer> layers;
  int octave = 4;      // of chord tones,
  bool close = false;  // which all lie within it, whatever the chord
  float level = 0;
  float pan = 0;      // -1 left to 1 right
  bool wide = false;  // the sides differ
  float send = -14;   // into the room
  BOOST_DESCRIBE_CLASS(Instrument, (), (layers, octave, close, level, pan, wide, send), (), ())
};

// A song is a sequence of sections. A section has chords, one a bar, and lines for instruments;
// several play together as "Tune+Drums", with the chords of the first.
struct Song : Finish {
  float tempo = 120;                 // beats a minute
  float bar = 4;                     // beats
  std::map<std::string, float> mix;  // changes to the levels of instruments
  std::map<std::string, std::map<std::string, std::string>> sections;
  std::string order;  // the names of sections
  float room = 1.5f;  // how long it rings
  bool loop = false;
  BOOST_DESCRIBE_CLASS(Song, (Finish), (tempo, bar, mix, sections, order, room, loop), (), ())
};

namespace detail {

template <class T>
void ReadValue(const nlohmann::json& json, T& value);

template <class T>
void ReadMember(const nlohmann::json& json, const std::string& key, T& target) {
  bool isKnown = false;
  using namespace boost::describe;
  boost::mp11::mp_for_each<describe_members<T, mod_public | mod_inherited>>([&](auto member) {
    if (key != member.name) return;
    isKnown = true;
    ReadValue(json, target.*member.pointer);
  });
  if (!isKnown) throw std::runtime_error("unknown entry \"" + key + "\"");
}

template <class T>
void ReadValue(const nlohmann::json& json, T& value) {
  if constexpr (std::is_same_v<T, Curve>) {
    value = Curve(json);
  } else if constexpr (boost::describe::has_describe_members<T>::value) {
    for (const auto& [key, entry] : json.items()) ReadMember(entry, key, value);
  } else if constexpr (requires { value.emplace_back(); }) {
    for (const auto& entry : json) ReadValue(entry, value.emplace_back());
  } else if constexpr (requires { typename T::mapped_type; }) {
    for (const auto& [key, entry] : json.items()) ReadValue(entry, value[key]);
  } else {
    value = json.get<T>();
  }
}

}  // namespace detail

// Throws at anything that a recipe cannot say.
template <class T>
T Read(const nlohmann::json& json) {
  T value;
  detail::ReadValue(json, value);
  return value;
}
