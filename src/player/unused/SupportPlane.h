#pragma once

#include <boost/describe/class.hpp>

#include "core/Game.h"
#include "engine/Component.h"
#include "engine/Math.h"

namespace engine {
class SoundSource;
}

namespace game {

// A plane that comes to help when it is called. It only flies while the game runs.
class SupportPlane : public Component {
 public:
  Ref<SoundSource> mAudio;  // its engine

  virtual void CallSupport() = 0;
  void EachFrame() final;

  BOOST_DESCRIBE_CLASS(SupportPlane, (), (mAudio, CallSupport), (), ())

 protected:
  virtual void Fly(float deltaTime) = 0;
  void AppearAt(Vec2 fromMiddleOfView);
  void Leave();
  Vec2 FromMiddleOfView() const;

  bool isStart = false;
};

}  // namespace game
