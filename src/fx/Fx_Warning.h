#pragma once

#include "engine/Math.h"
#include "fx/Effect.h"

namespace game {

// Marks where danger will come from.
class Fx_Warning : public Effect {
 public:
  static constexpr int kOrder = order::kFollowers;
  enum class CameraLock { None, X, Y };  // it goes with the camera along this axis
  enum Side { ANYWHERE, TOP, BOTTOM, LEFT, RIGHT };

  int side = ANYWHERE;

  void Init(float time, CameraLock camLock, int side);

  void AfterUpdates() override;

  BOOST_DESCRIBE_CLASS(Fx_Warning, (Effect), (), (), ())

 private:
  CameraLock camLock_ = CameraLock::None;
  Vec2 fromCamera_;
};

}  // namespace game
