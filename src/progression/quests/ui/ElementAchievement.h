#pragma once

#include <boost/describe/class.hpp>
#include <functional>
#include <string>

#include "core/Game.h"
#include "engine/ui/Image.h"
#include "engine/ui/Label.h"

namespace game {

// An achievement in its list, with the tier that the player is at.
class ElementAchievement : public Component {
 public:
  Ref<Image> imgIcon, slide;
  Ref<Label> txtIconValue, txtName, description, txtCoin, txtExp, txtValueSlider, txt_Claim;
  Ref<SceneObject> objClaim, objCompleted, objReward, objSlide;
  int index = 0;  // of the achievement

  // `callbackRank` runs when the popup of a rank closes that the reward has brought.
  void Show(int index, std::function<void(bool)> callback, std::function<void(bool)> callbackRank);
  void Claim();
  void Refresh();  // what others do may have moved it on

  BOOST_DESCRIBE_CLASS(ElementAchievement, (),
                       (imgIcon, slide, txtIconValue, txtName, description, txtCoin, txtExp,
                        txtValueSlider, txt_Claim, objClaim, objCompleted, objReward, objSlide,
                        Claim),
                       (), ())

 private:
  std::string number_;  // of its tier
  std::function<void(bool)> callback_, callbackRank_;
};

}  // namespace game
