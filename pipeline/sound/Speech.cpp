/*
 * Speaks words letter by letter from a source and filters. Spell looks the letters up and gives
 * each its length and any burst left by the letter before; Speak stretches them to the wanted time
 * and has one Mouth say them in order. The Mouth makes a voice and noise, sends them through five
 * resonances in a row and adds hiss and bursts. Its state glides from letter to letter, so all of
 * them must go through the same Mouth.
 */
#include "Speech.h"

#include <algorithm>
#include <stdexcept>

namespace {

// The first three resonances of the mouth, in hertz, and what excites them.
struct Phone {
  // Case matters: 'a' and 'A', or 's' and 'S', are different sounds.
  char letter;
  float resonances[3];
  float voice;   // 0 to 1
  float breath;  // 0 to 1: noise through the whole mouth
  float hiss;    // 0 to 1: noise at the teeth or the palate,
  float hissAt;  // hertz
  float length;  // seconds
};

// Resonances of 0 mean that the letter has no shape of its own. 'p', 't' and 'k' excite nothing
// themselves: what is heard of them is the burst at the start of the next letter.
constexpr Phone kPhones[] = {{'i', {300, 2200, 2950}, 1, 0, 0, 0, 0.13f},
                             {'e', {480, 1900, 2550}, 1, 0, 0, 0, 0.12f},
                             {'a', {760, 1650, 2450}, 1, 0, 0, 0, 0.13f},
                             {'A', {700, 1080, 2500}, 1, 0, 0, 0, 0.18f},
                             {'o', {480, 880, 2450}, 1, 0, 0, 0, 0.13f},
                             {'u', {340, 800, 2300}, 1, 0, 0, 0, 0.13f},
                             {'b', {200, 800, 2200}, 0.12f, 0, 0, 0, 0.05f},
                             {'d', {200, 1700, 2700}, 0.12f, 0, 0, 0, 0.05f},
                             {'g', {200, 1900, 2200}, 0.12f, 0, 0, 0, 0.05f},
                             {'p', {300, 800, 2200}, 0, 0, 0, 0, 0.06f},
                             {'t', {300, 1700, 2700}, 0, 0, 0, 0, 0.06f},
                             {'k', {300, 1900, 2200}, 0, 0, 0, 0, 0.06f},
                             {'m', {250, 1050, 2200}, 0.4f, 0, 0, 0, 0.07f},
                             {'n', {250, 1500, 2500}, 0.4f, 0, 0, 0, 0.06f},
                             {'l', {360, 1250, 2700}, 0.6f, 0, 0, 0, 0.06f},
                             {'r', {430, 1400, 2300}, 0.25f, 0, 0, 0, 0.035f},
                             {'y', {290, 2200, 3000}, 0.7f, 0, 0, 0, 0.06f},
                             {'v', {280, 1050, 2200}, 0.35f, 0, 0.04f, 5500, 0.06f},
                             {'z', {280, 1600, 2500}, 0.3f, 0, 0.16f, 6000, 0.08f},
                             {'s', {280, 1600, 2500}, 0, 0, 0.3f, 6200, 0.1f},
                             {'S', {300, 1800, 2400}, 0, 0, 0.35f, 3000, 0.1f},
                             {'f', {280, 1050, 2200}, 0, 0, 0.12f, 7000, 0.09f},
                             {'h', {0, 0, 0}, 0, 0.5f, 0, 0, 0.06f},
                             {'x', {600, 1300, 2400}, 0, 0.25f, 0.25f, 1500, 0.08f},
                             {'q', {400, 1200, 2300}, 0.3f, 0.15f, 0.1f, 1300, 0.06f},
                             {' ', {0, 0, 0}, 0, 0, 0, 0, 0.07f}};

// After these the closed mouth opens with a burst.
struct Burst {
  char letter;
  float at;  // hertz
  float level;
  float breath;  // seconds of breath that follow
};
constexpr Burst kBursts[] = {{'b', 700, 0.4f, 0},       {'d', 3800, 0.35f, 0},
                             {'g', 1900, 0.4f, 0},      {'p', 900, 0.5f, 0.03f},
                             {'t', 4200, 0.5f, 0.035f}, {'k', 2000, 0.5f, 0.04f}};

// Returns the end of the list if the letter is not in it; callers must compare before they use the
// result.
template <class List>
auto FindLetter(const List& list, char letter) {
  return std::find_if(std::begin(list), std::end(list),
                      [letter](const auto& entry) { return entry.letter == letter; });
}

// One resonance of the mouth.
class Tube {
 public:
  void Tune(float hertz, float breadth) {
    // The broader the resonance, the smaller the radius and the sooner it dies away; any breadth
    // above 0 keeps it below 1, and so stable.
    const float radius = std::exp(-kTwoPi / 2 * breadth / kRate);
    c_ = -radius * radius;
    b_ = 2 * radius * std::cos(kTwoPi * hertz / kRate);
    // Gives a gain of 1 at 0 Hz, so that tubes in a row leave the deepest tones as loud as they
    // were.
    a_ = 1 - b_ - c_;
  }
  float operator()(float in) {
    const float out = a_ * in + b_ * last_ + c_ * beforeLast_;
    beforeLast_ = last_;
    return last_ = out;
  }

 private:
  float a_ = 1, b_ = 0, c_ = 0, last_ = 0, beforeLast_ = 0;
};

struct Spoken {
  const Phone* phone;
  float length;
  float burst = 0, burstAt = 0, breath = 0;  // at its beginning
};

std::vector<Spoken> Spell(const std::string& words) {
  std::vector<Spoken> spoken;
  for (size_t i = 0; i < words.size(); ++i) {
    // A repeated letter prolongs the one before instead of sounding again: "aa" lasts 0.26 s,
    // "aaa" 0.39 s.
    if (i > 0 && words[i] == words[i - 1]) {
      spoken.back().length += spoken.back().phone->length;
      continue;
    }
    const Phone* phone = FindLetter(kPhones, words[i]);
    if (phone == std::end(kPhones))
      throw std::runtime_error(std::string("no sound for ") + words[i]);
    spoken.push_back({phone, phone->length});
    // In "ta" the 't' is 0.06 s of closure, and the 'a' carries its burst at 4200 Hz and 35 ms of
    // breath. A closure at the very end has no burst, but a space after it can carry one.
    const Burst* burst = i > 0 ? FindLetter(kBursts, words[i - 1]) : std::end(kBursts);
    if (burst == std::end(kBursts)) continue;
    spoken.back().burst = burst->level;
    spoken.back().burstAt = burst->at;
    spoken.back().breath = burst->breath;
  }
  return spoken;
}

class Mouth {
 public:
  Mouth(const Curve& pitch, float tract, float total, Dice& dice)
      : pitch_(pitch), tract_(tract), total_(total), dice_(dice) {}

  // `shape` is the letter whose form the mouth takes meanwhile.
  void Say(const Spoken& spoken, const Phone& shape, float seconds) {
    // Tuned only for letters that hiss, so that the hiss of the last one fades out at its own
    // pitch.
    if (spoken.phone->hiss > 0) hissing_.Tune(spoken.phone->hissAt * tract_, 2);
    if (spoken.burst > 0) bursting_.Tune(spoken.burstAt * tract_, 1.5f);
    const size_t size = SamplesIn(seconds);
    for (size_t i = 0; i < size; ++i) {
      const float now = static_cast<float>(i) / kRate;
      // The breath after a burst is in real seconds; it does not stretch with the letter.
      Move(*spoken.phone, shape, now < spoken.breath);
      // The resonances glide slowly enough to be followed every 0.7 ms, which saves an exponential
      // and a cosine per tube and sample. As i starts at 0, the tubes are tuned before their first
      // sound.
      if (i % 32 == 0) TuneTubes();
      // One draw serves breath, hiss and burst alike. Sing draws once more, even while the voice
      // is silent, so the dice move on by two per sample.
      const float noise = dice_.Next();
      float sound = voice_ * Sing(noise) + 0.05f * breath_ * noise;
      for (Tube& tube : tubes_) sound = tube(sound);
      // Hiss and burst arise at the front of the mouth and are added after the tubes, which would
      // muffle them.
      sound += hiss_ * hissing_(noise);
      // The burst falls to a third in 6 ms and is below 1% after 30 ms.
      sound += spoken.burst * std::exp(-now / 0.006f) * bursting_(noise);
      said.push_back(sound);
    }
  }

  Signal said;

 private:
  // Covers about 63% of the way in `seconds`, and never jumps, which would click.
  static void Approach(float& value, float target, float seconds) {
    value += (target - value) / (seconds * kRate);
  }

  void Move(const Phone& phone, const Phone& shape, bool isBreathing) {
    constexpr float kMouthSpeed = 0.012f;  // s
    constexpr float kVoiceSpeed = 0.006f;  // s
    // A resonance of 0 is no target: the mouth stays as it was.
    for (int i = 0; i < 3; ++i)
      if (shape.resonances[i] > 0) Approach(resonances_[i], shape.resonances[i], kMouthSpeed);
    // While breath follows a burst, the voice is held back and sets in late, which tells a 'p'
    // from a 'b'.
    Approach(voice_, isBreathing ? 0 : phone.voice, kVoiceSpeed);
    Approach(breath_, isBreathing ? 0.5f : phone.breath, kVoiceSpeed);
    Approach(hiss_, phone.hiss, kVoiceSpeed);
  }

  void TuneTubes() {
    constexpr float kBreadths[] = {90, 110, 160, 280, 400};  // hertz
    // The upper two do not move with the letters, but scale with the tract like the others.
    const float hertz[] = {resonances_[0], resonances_[1], resonances_[2], 3500, 4600};
    for (int i = 0; i < 5; ++i) tubes_[i].Tune(hertz[i] * tract_, kBreadths[i]);
  }

  // The voice opens slowly and shuts at once, which makes it ring. Who shouts presses it, which
  // makes it bright.
  float Sing(float noise) {
    constexpr float kOpen = 0.6f;  // of each swing
    constexpr float kPress = 15;
    // Time counts from the first letter, so the pitch curve spans all the words. It relies on Say
    // adding one sample for each call.
    const float time = static_cast<float>(said.size()) / kRate;
    // Shifts the pitch by up to 1% at random from sample to sample.
    phase_ += pitch_.At(time, total_) * (1 + 0.01f * dice_.Next()) / kRate;
    phase_ -= std::floor(phase_);
    // Rises from a slope of 0 to about 0.9 at a phase of 0.4, then drops steeply and meets 0
    // exactly at kOpen.
    const float opening = phase_ < kOpen ? 28 * phase_ * phase_ * (kOpen - phase_) : 0;
    // The change of the opening, not the opening itself, is what sounds; the change of that
    // change, weighted by kPress, adds the brightness.
    const float push = 5 * (opening - opening_);
    const float pressed = push + kPress * (push - push_);
    opening_ = opening;
    push_ = push;
    // Noise is mixed in only while the voice is open, in step with its swings.
    return pressed + 0.03f * noise * opening;
  }

  const Curve& pitch_;
  const float tract_;
  const float total_;  // s
  Dice& dice_;
  Tube tubes_[5];
  Filter hissing_{Filter::Kind::Band}, bursting_{Filter::Kind::Band};
  float resonances_[3]{500, 1500, 2500};
  float voice_ = 0, breath_ = 0, hiss_ = 0;
  float phase_ = 0, opening_ = 0, push_ = 0;
};

}  // namespace

Signal Speak(const std::string& words, const Curve& pitch, float seconds, float tract, Dice& dice) {
  const std::vector<Spoken> spoken = Spell(words);
  float natural = 0;
  for (const Spoken& part : spoken) natural += part.length;
  // "ta" takes 0.19 s by itself, so 0.38 s asks for a stretch of 2. With `seconds` at 0 the words
  // keep their own pace, and empty words give an empty signal.
  const float stretch = seconds > 0 ? seconds / natural : 1;
  Mouth mouth(pitch, tract, natural * stretch, dice);
  for (size_t i = 0; i < spoken.size(); ++i) {
    // A breathed letter already has the shape of the one that follows.
    const bool isShapeless = spoken[i].phone->resonances[0] == 0 && i + 1 < spoken.size();
    // The 'h' of "hi" is breathed through the mouth of the 'i', and a space likewise prepares the
    // next letter. At the very end there is none to borrow from, so the last form stays.
    mouth.Say(spoken[i], *spoken[isShapeless ? i + 1 : i].phone, spoken[i].length * stretch);
  }
  return std::move(mouth.said);
}
