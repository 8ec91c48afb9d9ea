#pragma once

#include <boost/describe/class.hpp>
#include <functional>

#include "core/Game.h"
#include "engine/Component.h"

namespace engine {
class SoundSource;
}

namespace game {

// A plane that flies in from a start point and stops for a moment where a trigger tells it to.
class Airplane : public Component {
 public:
  Ref<SceneObject> tfBegin;
  Ref<SoundSource> mAudio;

  void OnGameBegin(std::function<void()> OnJumpNow);

  void EachPhysicsStep() override;
  void TriggerEntered(Collider& other) override;
  void BecameInvisible() override;

  BOOST_DESCRIBE_CLASS(Airplane, (), (tfBegin, mAudio), (), ())

 private:
  std::function<void()> OnJumpNow_;
  bool isDropPlayer_ = false;
  bool isHold_ = false;
  float held_ = 0;   // s
  float speed_ = 5;  // units/s
};

}  // namespace game
