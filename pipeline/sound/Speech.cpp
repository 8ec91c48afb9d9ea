#include "Speech.h"

#include <algorithm>
#include <stdexcept>

namespace {

// The first three resonances of the mouth, in hertz, and what excites them.
struct Phone {
  char letter;
  float resonances[3];
  float voice;   // 0 to 1
  float breath;  // 0 to 1: noise through the whole mouth
  float hiss;    // 0 to 1: noise at the teeth or the palate,
  float hissAt;  // hertz
  float length;  // seconds
};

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

template <class List>
auto FindLetter(const List& list, char letter) {
  return std::find_if(std::begin(list), std::end(list),
                      [letter](const auto& entry) { return entry.letter == letter; });
}

// One resonance of the mouth.
class Tube {
 public:
  void Tune(float hertz, float breadth) {
    const float radius = std::exp(-kTwoPi / 2 * breadth / kRate);
    c_ = -radius * radius;
    b_ = 2 * radius * std::cos(kTwoPi * hertz / kRate);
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
    if (i > 0 && words[i] == words[i - 1]) {
      spoken.back().length += spoken.back().phone->length;
      continue;
    }
    const Phone* phone = FindLetter(kPhones, words[i]);
    if (phone == std::end(kPhones))
      throw std::runtime_error(std::string("no sound for ") + words[i]);
    spoken.push_back({phone, phone->length});
    const Burst* burst = i > 0 ? FindLetter(kBursts, words[i - 1]) : std::end(kBursts);
    if (burst == std::end(kBursts)) continue;
    spoken.back().burst = burst->level;
    spoken.back().burstAt = burst->at;
    spoken.back().breath = burst->breath;
  }
  return spoken;
}

}  // namespace

Signal Speak(const std::string& words, const Curve& pitch, float seconds, float tract, Dice& dice) {
  constexpr float kMouthSpeed = 0.012f;  // s: how fast tongue and lips move
  constexpr float kVoiceSpeed = 0.006f;  // s: how fast voice and breath come and go
  constexpr float kBreadths[] = {90, 110, 160, 280, 400};  // hertz

  const std::vector<Spoken> spoken = Spell(words);
  float natural = 0;
  for (const Spoken& part : spoken) natural += part.length;
  const float stretch = seconds > 0 ? seconds / natural : 1;
  const float total = natural * stretch;

  Signal out;
  Tube tubes[5];
  Filter hiss(Filter::Kind::Band), burst(Filter::Kind::Band);
  float mouth[3]{}, voice = 0, breath = 0, hissing = 0;
  float phase = 0, flow = 0, lastPush = 0, time = 0;
  for (size_t p = 0; p < spoken.size(); ++p) {
    const Phone& phone = *spoken[p].phone;
    // A breathed sound already has the shape of the one that follows.
    const Phone& shape =
        phone.resonances[0] > 0 || p + 1 == spoken.size() ? phone : *spoken[p + 1].phone;
    if (phone.hiss > 0) hiss.Tune(phone.hissAt * tract, 2);
    if (spoken[p].burst > 0) burst.Tune(spoken[p].burstAt * tract, 1.5f);
    const size_t size = SamplesIn(spoken[p].length * stretch);
    for (size_t i = 0; i < size; ++i, time += 1.0f / kRate) {
      const float now = static_cast<float>(i) / kRate;
      const bool isBreathing = now < spoken[p].breath;
      const auto approach = [](float& value, float target, float speed) {
        value += (target - value) / (speed * kRate);
      };
      for (int r = 0; r < 3; ++r)
        if (shape.resonances[r] > 0) {
          if (mouth[r] == 0) mouth[r] = shape.resonances[r];
          approach(mouth[r], shape.resonances[r], kMouthSpeed);
        }
      approach(voice, isBreathing ? 0 : phone.voice, kVoiceSpeed);
      approach(breath, isBreathing ? 0.5f : phone.breath, kVoiceSpeed);
      approach(hissing, phone.hiss, kVoiceSpeed);
      if (i % 32 == 0) {
        for (int r = 0; r < 3; ++r) tubes[r].Tune(std::max(mouth[r], 200.0f) * tract, kBreadths[r]);
        tubes[3].Tune(3500 * tract, kBreadths[3]);
        tubes[4].Tune(4600 * tract, kBreadths[4]);
      }

      // The voice opens slowly and shuts at once, which makes it ring.
      phase += pitch.At(time, total) * (1 + 0.01f * dice.Next()) / kRate;
      phase -= std::floor(phase);
      constexpr float kOpen = 0.6f;
      const float opening = phase < kOpen ? phase * phase * (kOpen - phase) * 28 : 0;
      const float push = (opening - flow) * 5;
      flow = opening;
      // Who shouts presses the voice, which makes it bright.
      const float pressed = push + 15 * (push - lastPush);
      lastPush = push;
      const float noise = dice.Next();
      float sound = voice * (pressed + 0.03f * noise * opening) + 0.05f * breath * noise;
      for (Tube& tube : tubes) sound = tube(sound);
      sound += hissing * hiss(noise);
      sound += spoken[p].burst * std::exp(-now / 0.006f) * burst(noise);
      out.push_back(sound);
    }
  }
  return out;
}
