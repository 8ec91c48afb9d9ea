#pragma once

#include "engine/ui/UiRect.h"
#include "player/controls/ControllerSetting.h"

namespace game {

// Drops a panel of settings in from above.
class PopupController : public Component {
 public:
  Ref<UiRect> popupSetting;
  Ref<ControllerSetting> settingControl;
  Ref<SceneObject> objLogOut;

  void Show();
  void Hide();
  void OnLogoutFB();

  BOOST_DESCRIBE_CLASS(PopupController, (),
                       (popupSetting, settingControl, objLogOut, Show, Hide, OnLogoutFB), (), ())
};

}  // namespace game
