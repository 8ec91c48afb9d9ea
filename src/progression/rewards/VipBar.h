#pragma once

#include <boost/describe/class.hpp>

#include "core/Game.h"
#include "engine/ui/Image.h"
#include "engine/ui/Label.h"

namespace game {

// The way from the player's VIP level to the next.
class VipBar : public Component {
 public:
  Ref<Image> imgCurrentVip, imgNextVip, imgProgress;
  Ref<Label> txtValue;
  std::string slash = "/";    // between the two numbers
  bool keepsLastStep = true;  // at the top it shows the level before and the top, not the top twice
  Ref<SceneObject> imgThongBaoBenefits;  // a gift waits; may be absent

  void Show();
  void CheckHasGift();
  void CheckVipLevel() { Show(); }
  void ShowVipPopup();  // in place of the shop that it stands in

  BOOST_DESCRIBE_CLASS(VipBar, (),
                       (imgCurrentVip, imgNextVip, imgProgress, txtValue, slash, keepsLastStep,
                        imgThongBaoBenefits, ShowVipPopup),
                       (), ())
};

}  // namespace game
