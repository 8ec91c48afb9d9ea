#pragma once

#include "progression/popups/PopupBase.h"

namespace game {

// A popup that opens in front of the others, and is smaller while the screen is narrow.
class WidePopup : public PopupBase {
 public:
  Ref<SceneObject> tableObj;

  void Show() override;
  void AfterUpdates() override { FitScreen(); }
  void OnClose() override;  // nothing if it is closed: the menu closes them all without looking

  BOOST_DESCRIBE_CLASS(WidePopup, (PopupBase), (tableObj), (), ())

 private:
  void FitScreen();

  Vec2 screen_;  // pixels, for which it has its size
};

}  // namespace game
