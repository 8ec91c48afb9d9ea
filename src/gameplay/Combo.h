#pragma once

#include <boost/describe/class.hpp>

#include "core/Game.h"
#include "engine/motion/FrameAnimator.h"
#include "engine/ui/Label.h"
#include "weapons/EWeapon.h"

namespace game {

// Counts kills that follow each other quickly.
class Combo : public Component {
 public:
  int combo = 0;  // length of the chain
  Ref<Label> txtCombo;
  Ref<FrameAnimator> animBlood;
  Ref<FrameAnimator> animTexture;
  Ref<SceneObject> obj;  // all that is shown

  void ShowCombo(EWeapon lastWeapon);  // the player has killed somebody

  void EachFrame() override;

  BOOST_DESCRIBE_CLASS(Combo, (), (txtCombo, animBlood, animTexture, obj), (), ())

 private:
  float sinceLastKill_ = 0;  // s
};

}  // namespace game
