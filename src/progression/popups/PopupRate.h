#pragma once

#include "progression/popups/PopupBase.h"

namespace game {

// Asks for stars. Only five of them count as a yes.
class PopupRate : public PopupBase {
 public:
  int starRate = 0;  // the star that was touched last, from 0
  std::function<void(bool)> isOk;
  std::vector<Ref<SceneObject>> listStarOn, listStarOff;

  void ClickToStar(int index);
  void Submit();
  void OnClose() override { Answer(false); }

  BOOST_DESCRIBE_CLASS(PopupRate, (PopupBase), (listStarOn, listStarOff, ClickToStar, Submit), (),
                       ())

 private:
  void Answer(bool isYes);
};

}  // namespace game
