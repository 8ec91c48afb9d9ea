#pragma once

#include <boost/describe/class.hpp>

#include "core/Game.h"
#include "engine/Component.h"
#include "engine/Event.h"
#include "engine/Math.h"

namespace game {

class StoryPlane;

// The closing scene of a level: the soldier runs to a plane, jumps and is taken on board.
class PlayerSetupGameOver : public Component {
 public:
  Ref<SceneObject> tfTargetPlayer;  // where he waits for the plane
  // s of his first wait that are over when it begins; below 0 he waits longer.
  float TimeRemoveOldAnim = 0;
  Ref<StoryPlane> plane;
  Ref<SceneObject> breach;  // in a hall: the hole that the plane blasts into the wall for itself

  Event<> OnEnded;

  void OnBegin();
  void OnSkip();

  void EachFrame() override;

  BOOST_DESCRIBE_CLASS(PlayerSetupGameOver, (),
                       (tfTargetPlayer, TimeRemoveOldAnim, plane, breach, OnSkip), (), ())

 private:
  enum class Step { Wait, Run, Jump, OnBoard };

  void Begin(Step step);
  Routine BreakIn();
  void Run();
  void CallPlane();
  void TakeOnBoard();
  void End();

  Step step_ = Step::Wait;
  float time_ = 0;  // s since the step began
  bool hasJumped_ = false;
  bool hasEnded_ = false;
};

}  // namespace game
