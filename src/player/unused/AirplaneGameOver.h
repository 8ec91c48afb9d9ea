#pragma once

#include <boost/describe/class.hpp>
#include <functional>
#include <vector>

#include "core/Game.h"
#include "engine/Component.h"

namespace game {

// A plane that comes for the soldier, waits until he touches it, and flies off with him.
class AirplaneGameOver : public Component {
 public:
  std::vector<Ref<SceneObject>> tfNode;  // where it appears, waits and leaves to
  Ref<SceneObject> objump;               // shown when it is there

  void OnBegin(std::function<void()> OnEndedStep1, std::function<void()> OnEnded);

  void EachFrame() override;
  void TriggerEntered(Collider& other) override;
  void BecameInvisible() override;

  BOOST_DESCRIBE_CLASS(AirplaneGameOver, (), (tfNode, objump), (), ())

 private:
  enum class Step { Come, Wait, Leave };
  bool FlyTo(const SceneObject& node, float speed);

  Step step_ = Step::Come;
  bool isInit_ = false;
  bool isReadyToDestroy_ = false;
  std::function<void()> OnEndedStep1_;
  std::function<void()> OnEnded_;
};

}  // namespace game
