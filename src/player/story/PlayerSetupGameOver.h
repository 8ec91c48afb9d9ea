#pragma once

#include <boost/describe/class.hpp>

#include "core/Game.h"
#include "engine/Event.h"
#include "engine/skeleton/Skeleton.h"

namespace engine {
class SoundSource;
}

namespace game {

// The closing scene of a level: the soldier runs to a plane, jumps and is taken on board.
class PlayerSetupGameOver : public Component {
 public:
  Ref<SceneObject> tfTargetPlayer;  // where he waits for the plane
  Ref<Skeleton> skeletonAirPlane;
  Ref<Skeleton> skeletonEffectAirPlane;
  Ref<SoundSource> audioAirplane;

  Event<> OnEnded;

  void OnBegin();
  void OnSkip();

  void EachFrame() override;

  BOOST_DESCRIBE_CLASS(PlayerSetupGameOver, (),
                       (tfTargetPlayer, skeletonAirPlane, skeletonEffectAirPlane, audioAirplane,
                        OnSkip),
                       (), ())

 private:
  enum class Step { Wait, Run, Jump, OnBoard };

  void RunToPlane();
  void CallPlane();
  void TakeOnBoard();
  void End();

  Step step_ = Step::Wait;
  float waited_ = 0;  // s
  float reach_ = 0;   // units below the plane from which it takes the soldier
  bool isJumped_ = false;
  bool isSkiped_ = false;
};

}  // namespace game
