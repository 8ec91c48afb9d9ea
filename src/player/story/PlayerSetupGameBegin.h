/*
 * Declares a component that handles one run at a time: OnRun sets the flag and the end callback
 * together, and the flag gates both the steering and the trigger.
 */
#pragma once

#include <boost/describe/class.hpp>
#include <functional>

#include "core/Game.h"
#include "engine/Component.h"
#include "engine/Math.h"

namespace engine {
class Collider;
}

namespace game {

// The soldier runs into the level, up to this trigger.
class PlayerSetupGameBegin : public Component {
 public:
  Ref<SceneObject> tfBegin;
  Ref<Collider> boxCurrent;

  void OnRun(Vec2 start, std::function<void()> OnEnded);

  void EachFrame() override;
  void TriggerEntered(Collider& other) override;

  BOOST_DESCRIBE_CLASS(PlayerSetupGameBegin, (), (tfBegin, boxCurrent), (), ())

 private:
  std::function<void()> OnEnded_;
  bool isReadyRun_ = false;
};

}  // namespace game
