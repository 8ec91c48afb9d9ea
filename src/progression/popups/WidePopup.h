#pragma once

#include "progression/popups/PopupBase.h"

namespace game {

// A popup that opens in front of the others, and shrinks where the screen is narrow.
class WidePopup : public PopupBase {
 public:
  Ref<SceneObject> tableObj;

  void Show() override;
  void OnClose() override;  // nothing if it is closed: the menu closes them all without looking

  BOOST_DESCRIBE_CLASS(WidePopup, (PopupBase), (tableObj), (), ())
};

}  // namespace game
