#pragma once

#include <boost/describe/class.hpp>

#include "core/Game.h"
#include "engine/Component.h"
#include "engine/data/Binding.h"

namespace engine {
class Slider;
class TouchControl;
}  // namespace engine

namespace game {

// Charges until the skill can be used.
class ButtonSkill : public Component {
 public:
  Ref<Slider> slider;     // 0 to 1
  Ref<SceneObject> anim;  // shown once it is charged
  Bindings callback;      // when the skill is used

  bool IsActive() const { return isActive_; }
  void OnInit(float cooldown);  // s, without the soldier's booster
  void OnUpdate(float deltaTime);
  void Reset();
  void StandBeside(const Ref<TouchControl>& fire);
  void StandInCorner();  // where no stick needs it

  BOOST_DESCRIBE_CLASS(ButtonSkill, (), (slider, anim, callback), (), ())

 private:
  void AppearWithControls();
  void Discharge();
  void SetActive(bool isActive);

  bool isActive_ = false;
  bool isInit_ = false;
  float cooldown_ = 0;  // s
  float time_ = 0;      // s left
};

}  // namespace game
