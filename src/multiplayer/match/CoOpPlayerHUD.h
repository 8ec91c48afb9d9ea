#pragma once

#include <boost/describe/class.hpp>
#include <vector>

#include "core/TrackingTarget.h"
#include "engine/ui/Label.h"
#include "engine/ui/Slider.h"

namespace game {

// The partner's face and health, and his name over his soldier.
class CoOpPlayerHUD : public Component {
 public:
  Ref<SceneObject> targetHUD;
  std::vector<Ref<SceneObject>> avatar;  // by soldier
  Ref<Slider> slideHp;
  Ref<TrackingTarget> nameTag;
  Ref<Label> txtName;
  float MaxHP = 0;
  bool IsInit = false;

  void Init(int charactorId, float MaxHP);
  void ShowName(SceneObject& soldier, int actorNumber) const;
  void ChangeHPSlide(float HPCurrent) const;
  void DeActive() const;

  BOOST_DESCRIBE_CLASS(CoOpPlayerHUD, (), (targetHUD, avatar, slideHp, nameTag, txtName), (), ())
};

}  // namespace game
