/*
 * Turns the layers of a sound recipe into one signal. PlayLayers walks the layers and their
 * repeats, and PlayLayer takes each through a fixed chain: Source makes the raw wave, Sweep
 * filters it up to three times, Distort drives it and Shape gives it its rise and fall. Then Add
 * puts it into the mix. One Dice serves the whole call, so one more or one fewer draw anywhere
 * changes the noise, phases and scatter of whatever is played after it.
 */
#include "Tone.h"

#include <algorithm>
#include <memory>
#include <stdexcept>

#include "Speech.h"

namespace {

constexpr size_t kSweepStep = 16;  // samples between two looks at a curve

// Rounds the corner of a wave that jumps by 2 where its phase wraps, or the jump would whistle.
float Corner(float phase, float step) {
  if (phase < step) {
    // Just after the wrap t runs from 0 to 1 and the result from -1 to 0. A saw at phase 0 is thus
    // -1 - (-1) = 0, which is where the branch below leaves it just before the wrap, so the two
    // sides meet. A step of 0 enters neither branch and so never divides.
    const float t = phase / step;
    return t + t - t * t - 1;
  }
  if (phase > 1 - step) {
    const float t = (phase - 1) / step;
    return t * t + t + t + 1;
  }
  return 0;
}

float WaveAt(const std::string& wave, float phase, float step, float width) {
  if (wave == "sine") return std::sin(kTwoPi * phase);
  if (wave == "triangle") return 4 * std::abs(phase - 0.5f) - 1;
  if (wave == "saw") return 2 * phase - 1 - Corner(phase, step);
  if (wave == "square") {
    // The falling edge lies at `width`, so its corner needs the phase counted from there, wrapped
    // back into 0 to 1.
    const float fall = phase - width < 0 ? phase - width + 1 : phase - width;
    // The last terms take out the constant part: at a width of 0.25 the wave averages 0.25 - 0.75
    // = -0.5, and 1 - 2 * 0.25 adds the 0.5 back.
    return (phase < width ? 1 : -1) + Corner(phase, step) - Corner(fall, step) + 1 - 2 * width;
  }
  throw std::runtime_error("there is no wave \"" + wave + "\"");
}

float PitchAt(const Layer& layer, float note, float time, float length) {
  // A note that is given wins over the layer's curve. Tune, sway and astray are in semitones, so a
  // sum of 12 doubles the pitch.
  const float base = note > 0 ? note : layer.pitch.At(time, length);
  if (base <= 0) throw std::runtime_error("a " + layer.wave + " needs a pitch");
  const float sway = layer.vibrato * std::sin(kTwoPi * layer.vibratoRate * time);
  return base * std::pow(2.0f, (layer.tune.At(time, length) + sway + layer.astray) / 12);
}

// The voices of a unison spread evenly to both sides of the pitch.
float DetuningOf(const Layer& layer, int voice) {
  // A lone voice would divide by zero below. With three voices the sides are -1, 0 and 1.
  if (layer.unison == 1) return 1;
  const float side = 2.0f * static_cast<float>(voice) / static_cast<float>(layer.unison - 1) - 1;
  return std::pow(2.0f, layer.detune * side / 12);
}

Signal Oscillate(const Layer& layer, float note, float length, size_t size, Dice& dice) {
  // Voices out of step add up in power, not in height, so the root keeps the loudness about the
  // same for any unison.
  const float share = 1 / std::sqrt(static_cast<float>(layer.unison));
  Signal out(size);
  for (int voice = 0; voice < layer.unison; ++voice) {
    const float factor = DetuningOf(layer, voice);
    // Voices that started in step would swell together at the onset; a lone voice starts at 0 and
    // draws nothing from the dice.
    float phase = layer.unison == 1 ? 0 : 0.5f + 0.5f * dice.Next();
    float bender = 0, step = 0, bend = 0;
    for (size_t i = 0; i < size; ++i) {
      if (i % kSweepStep == 0) {
        const float time = static_cast<float>(i) / kRate;
        // The cap keeps the wave below half the sample rate and the corners before and after a
        // wrap from overlapping.
        step = std::min(0.45f, factor * PitchAt(layer, note, time, length) / kRate);
        bend = layer.fm.At(time, length);
      }
      float bent = phase;
      if (bend != 0) {
        // `bend` is in radians and the phase in turns, hence the division. The floor brings the
        // result back into 0 to 1, which WaveAt counts on, also when it went below zero.
        bent += bend / kTwoPi * std::sin(kTwoPi * bender);
        bent -= std::floor(bent);
        bender = std::fmod(bender + step * layer.ratio, 1.0f);
      }
      out[i] += WaveAt(layer.wave, bent, step, layer.width) * share;
      phase += step;
      if (phase >= 1) phase -= 1;
    }
  }
  return out;
}

// The shape of a string as the hammer leaves it: the duller the string, the softer the hammer. It
// strikes near the end, at a ninth of the length, as on a dulcimer.
Signal Strike(size_t size, float damp, Dice& dice) {
  Signal hammer(size), string(size);
  float soft = 0;
  // A running average of noise: a damp of 0 leaves the noise as it is, while a damp near 1 lets
  // little but the low part through.
  for (float& sample : hammer) sample = soft += (1 - damp) * (dice.Next() - soft);
  // Taking away a copy shifted round the loop also cancels any constant offset. `size` is added
  // before subtracting because an unsigned index must not fall below zero.
  for (size_t i = 0; i < size; ++i)
    string[i] = 0.6f * (hammer[i] - hammer[(i + size - size / 9 - 1) % size]);
  return string;
}

// What the hammer left runs round the string and wears down, its bright parts first.
Signal Pluck(const Layer& layer, float note, float length, size_t size, Dice& dice) {
  const float share = 1 / std::sqrt(static_cast<float>(layer.unison));
  const float blend = 0.5f * layer.damp;  // of each sample with the one before
  Signal out(size);
  for (int voice = 0; voice < layer.unison; ++voice) {
    // The pitch is read once, at time 0, since the string's length is fixed from then on; vibrato
    // and pitch curves do not move a plucked note.
    const float period = kRate / (PitchAt(layer, note, 0, length) * DetuningOf(layer, voice));
    // One round trip loses this much, so that after `decay` seconds a thousandth is left.
    const float loss = std::pow(0.001f, period / (kRate * layer.decay));
    // The string has a whole number of samples; a filter delays them by the rest of the period.
    Signal string =
        Strike(std::max<size_t>(2, static_cast<size_t>(period - blend - 0.5f)), layer.damp, dice);
    // With a period of 100.3 and a blend of 0.2 the string gets 99 samples and the rest is 1.1.
    // Above the minimum of 2 samples the rest stays between 0.5 and 1.5, where the all-pass filter
    // is well behaved.
    const float rest = period - blend - static_cast<float>(string.size());
    const float tuning = (1 - rest) / (1 + rest);
    float lastIn = 0, lastTuned = 0;
    for (size_t i = 0; i < size; ++i) {
      float& place = string[i % string.size()];
      out[i] += place * share;
      const float tuned = tuning * place + lastIn - tuning * lastTuned;
      lastIn = place;
      // The sample has already been heard; what is written here is heard one round later. The
      // blend dulls it and delays it by about `blend` samples, which the length allowed for.
      place = loss * ((1 - blend) * tuned + blend * lastTuned);
      lastTuned = tuned;
    }
  }
  return out;
}

Signal Source(const Layer& layer, float note, float length, size_t size, Dice& dice) {
  if (layer.wave == "pluck") return Pluck(layer, note, length, size, dice);
  if (layer.wave == "speech") {
    // Speech is timed by the layer's own length and pitch, not by the note's, and is then fitted
    // to the size asked for.
    Signal words = Speak(layer.say, layer.pitch, layer.length, layer.tract, dice);
    words.resize(size);
    return words;
  }
  // Any other name goes on to Oscillate, where WaveAt throws if it does not know it.
  if (layer.wave != "noise") return Oscillate(layer, note, length, size, dice);
  Signal noise(size);
  for (float& sample : noise) sample = dice.Next();
  return noise;
}

void Sweep(Signal& signal, Filter::Kind kind, const Curve& hertz, const Layer& layer,
           float length) {
  // A zero curve means that the layer does without this filter.
  if (hertz.IsZero()) return;
  Filter filter(kind);
  // A repeat that strays in pitch takes its filters along, so its colour stays the same.
  const float factor = std::pow(2.0f, layer.astray / 12);
  for (size_t i = 0; i < signal.size(); ++i) {
    if (i % kSweepStep == 0)
      filter.Tune(factor * hertz.At(static_cast<float>(i) / kRate, length), layer.resonance);
    signal[i] = filter(signal[i]);
  }
}

void Shape(Signal& signal, const Layer& layer, float length) {
  constexpr float kFaded = 4.6f;   // e to the minus this is a hundredth
  constexpr float kLast = 0.002f;  // s
  const float end = static_cast<float>(signal.size()) / kRate;
  for (size_t i = 0; i < signal.size(); ++i) {
    const float time = static_cast<float>(i) / kRate;
    const float past = time - layer.attack - layer.hold;
    // Counting from one sample on keeps the first sample from being silent, and the floor keeps an
    // attack of 0 from dividing by zero.
    float level = std::min(1.0f, (time + 1.0f / kRate) / std::max(layer.attack, 1e-5f));
    // With a sustain of 0.5 the level after `decay` seconds is 0.5 + 0.5 * 0.01 = 0.505. A plucked
    // string is left out because Pluck has already used `decay` to wear it down.
    if (past > 0 && layer.wave != "pluck")
      level *= layer.sustain + (1 - layer.sustain) * std::exp(-kFaded * past / layer.decay);
    if (time > length) level *= std::exp(-kFaded * (time - length) / layer.release);
    // The release still leaves a hundredth at its end, which would click if cut; the last 2 ms
    // bring it to zero.
    level *= std::min(1.0f, (end - time) / kLast);
    if (layer.tremolo > 0)
      level *= 1 - layer.tremolo * (0.5f - 0.5f * std::cos(kTwoPi * layer.tremoloRate * time));
    signal[i] *= level * FromDecibels(layer.level);
  }
}

Signal PlayLayer(const Layer& layer, float pitch, float noteLength, Dice& dice) {
  const float ownLength = layer.length > 0 ? layer.length : layer.attack + layer.hold + layer.decay;
  const float length = noteLength > 0 ? noteLength : ownLength;
  // A layer with a pitch of its own ignores the note's; the 0 sends PitchAt to the layer's curve.
  const float note = layer.pitch.IsZero() ? pitch : 0;
  Signal signal = Source(layer, note, length, SamplesIn(length + layer.release), dice);
  Sweep(signal, Filter::Kind::High, layer.highpass, layer, length);
  Sweep(signal, Filter::Kind::Band, layer.bandpass, layer, length);
  Sweep(signal, Filter::Kind::Low, layer.lowpass, layer, length);
  // Distortion comes before the envelope, or its colour would thin out as the sound fades.
  Distort(signal, layer.drive);
  Shape(signal, layer, length);
  return signal;
}

}  // namespace

Signal PlayLayers(const std::vector<Layer>& layers, float pitch, float length, int seed) {
  Signal mix;
  Dice dice(seed);
  // A copy, since each repeat overwrites its `astray` and `level`. The level is kept aside so that
  // falls do not pile up: a fall of 3 gives 0, -3, -6 dB.
  for (Layer layer : layers) {
    const float level = layer.level;
    for (int i = 0; i < layer.repeat; ++i) {
      // The first sounding is exact, yet the dice are still thrown for it, so the number of draws
      // here does not depend on the scatter.
      const float scatter = i > 0 ? layer.scatter : 0;
      const float at =
          layer.at + layer.every * (static_cast<float>(i) + 0.5f * scatter * dice.Next());
      layer.astray = 4 * scatter * dice.Next();
      layer.level = level - layer.fall * static_cast<float>(i) + 6 * scatter * dice.Next();
      Add(mix, SamplesIn(at), PlayLayer(layer, pitch, length, dice), 1);
    }
  }
  return mix;
}
