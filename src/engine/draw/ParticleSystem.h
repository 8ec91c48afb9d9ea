#pragma once

#include <array>
#include <boost/describe/class.hpp>
#include <vector>

#include "engine/Layers.h"
#include "engine/Random.h"
#include "engine/draw/Painter.h"

namespace engine {

// Throws small pictures about: sparks, smoke, flames, shells. They leave along the object's right
// axis and grow with its scale. Playing and stopping include the systems on the objects below, so
// that one effect can have several.
class ParticleSystem : public Drawable {
 public:
  static constexpr int kOrder = order::kEffects;
  using Range = std::array<float, 2>;  // each particle draws its value from between the two
  struct Burst {
    float time = 0;  // s after the start
    int count = 10;
    BOOST_DESCRIBE_CLASS(Burst, (), (time, count), (), ())
  };

  Asset<Sprite> sprite;
  Blend blend = Blend::Normal;
  Color startColor;
  std::vector<Color> colors;  // over a particle's life, evenly spaced; they tint the start colour
  std::vector<float> sizes;   // over a particle's life, as factors

  bool playsAtOnce = true;  // when it is switched on
  bool emits = true;
  bool loops = false;
  float duration = 1;  // s of emission
  float rate = 0;      // particles a second
  std::vector<Burst> bursts;
  int mostParticles = 100;

  Range lifetime{1, 1};      // s
  Range speed{1, 1};         // world units a second
  Range size{1, 1};          // 1 is the picture's own
  Range turn{0, 0};          // degrees at the start
  Range spin{0, 0};          // degrees a second
  float spread = 0;          // degrees to both sides of the way ahead
  Vec2 area;                 // the box around the object in which particles start
  Vec2 pull;                 // acceleration in the world, as by gravity or wind
  float drag = 0;            // the share of its speed that a particle loses in a second
  bool pointsAhead = false;  // pictures turn to where they fly
  bool isLocal = false;      // particles move with the object
  LayerMask touches;         // solid colliders on these layers hear of particles that reach them

  void Play();  // from the start
  void Stop();  // emits no more; what flies lives on
  void Pause(bool paused);
  bool isPlaying() const { return isEmitting_ && !isPaused_; }
  bool HasStopped() const;  // and nothing is left to see

  void WhenSwitchedOn() override;
  void WhenSwitchedOff() override;
  void AfterUpdates() override;
  void Draw(Painter& painter) override;
  Rect Bounds() const override;

  BOOST_DESCRIBE_CLASS(ParticleSystem, (Drawable),
                       (sprite, blend, startColor, colors, sizes, playsAtOnce, emits, loops,
                        duration, rate, bursts, mostParticles, lifetime, speed, size, turn, spin,
                        spread, area, pull, drag, pointsAhead, isLocal, touches, Play, Stop),
                       (), ())

 private:
  struct Particle {
    Vec2 position;
    Vec2 velocity;
    float age;       // s
    float lifetime;  // s
    float size;
    float rotation;  // degrees
    float spin;      // degrees a second
  };

  template <class Call>
  void ForEachSystem(const Call& call) const;
  void Emit(float seconds);
  void Start(int count);
  void Move(float seconds);
  void FindTouched();
  float Pick(const Range& range) { return random_.Real(range[0], range[1]); }
  Affine Space() const;

  std::vector<Particle> particles_;
  std::vector<Ref<Collider>> touched_;
  Random random_;   // its own, so that effects never change what happens in play
  float time_ = 0;  // s since the start
  float due_ = 0;   // particles, of which the whole ones start now
  bool isEmitting_ = false;
  bool isPaused_ = false;
};

}  // namespace engine
