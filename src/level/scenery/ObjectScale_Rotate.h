#pragma once

#include <boost/describe.hpp>

#include "core/CachingComponent.h"
#include "core/Game.h"
#include "engine/Math.h"
#include "engine/SceneObject.h"
#include "engine/World.h"
#include "gameplay/GameState.h"

namespace game {

// A prop that pulses or spins while the game runs.
class ObjectScale_Rotate : public CachingComponent {
 public:
  enum { kPulse, kSpin };

  int type = kPulse;
  float speed = 1;    // degrees a frame, or how much of `scaleTo` it reaches
  float scaleTo = 1;  // a factor

  void AtStart() override { _scale = object().localScale(); }

  void EachFrame() override {
    if (!IsGameRunning()) return;
    if (type == kSpin) object().SetLocalRotation(object().localRotation() + speed);
    if (type != kPulse) return;
    object().SetLocalScale(Lerp(_scale, _scale * scaleTo, Clamp01(speed * PingPong(time, 1))));
    time += FrameTime();
  }

  BOOST_DESCRIBE_CLASS(ObjectScale_Rotate, (), (type, speed, scaleTo), (), ())

 private:
  Vec2 _scale;
  float time = 0;  // s
};

}  // namespace game
