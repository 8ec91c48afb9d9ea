#pragma once

#include <boost/describe/class.hpp>
#include <vector>

#include "core/Game.h"
#include "engine/ui/Slider.h"

namespace game {

// The partner's face and health.
class CoOpPlayerHUD : public Component {
 public:
  Ref<SceneObject> targetHUD;
  std::vector<Ref<SceneObject>> avatar;  // by soldier
  Ref<Slider> slideHp;
  float MaxHP = 0;
  bool IsInit = false;

  void Init(int charactorId, float MaxHP);
  void ChangeHPSlide(float HPCurrent) const;
  void DeActive() const { targetHUD->Switch(false); }

  BOOST_DESCRIBE_CLASS(CoOpPlayerHUD, (), (targetHUD, avatar, slideHp), (), ())
};

}  // namespace game
