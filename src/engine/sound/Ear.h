#pragma once

namespace engine {

// Hears one side of a sound at 48000 samples a second. Ears care little for the deepest tones, and
// a head makes bright ones louder; these are the filters that loudness is commonly measured with.
class Ear {
 public:
  float operator()(float sample) {  // its power, as heard
    const double heard = bass_(head_(sample));
    return static_cast<float>(heard * heard);
  }

 private:
  struct Filter {
    const double b0, b1, b2, a1, a2;
    double first = 0, second = 0;

    double operator()(double in) {
      const double out = b0 * in + first;
      first = b1 * in - a1 * out + second;
      second = b2 * in - a2 * out;
      return out;
    }
  };

  Filter head_{1.53512485958697, -2.69169618940638, 1.19839281085285, -1.69065929318241,
               0.73248077421585};
  Filter bass_{1, -2, 1, -1.99004745483398, 0.99007225036621};
};

}  // namespace engine
