#pragma once

#include <boost/describe.hpp>

#include "core/CachingComponent.h"
#include "core/Game.h"
#include "engine/Math.h"
#include "engine/physics/Collider.h"
#include "engine/sound/SoundSource.h"

namespace game {

// A rocket that weaves across the view.
class RocketJetpack : public CachingComponent {
 public:
  static constexpr float DAMAGE = 70;

  float MoveSpeed = 5;     // units/s
  float frequency = 20;    // radians/s
  float magnitude = 0.5f;  // units
  Ref<SoundSource> mAudio;
  bool isShoot = false;
  bool isRight = true;  // it comes from there

  // Where one starts that was sent at `y`: over the hill that may stand there.
  static float HeightAtStart(float y);
  void Shoot(float y);
  void Shoot(Vec2 position, bool isRight);
  void UpdateObject() override;

  void TriggerEntered(Collider& other) override;
  void WhenSwitchedOff() override { isShoot = false; }

  BOOST_DESCRIBE_CLASS(RocketJetpack, (), (MoveSpeed, frequency, magnitude, mAudio), (), ())

 private:
  Vec2 pos;  // without the weaving
};

}  // namespace game
