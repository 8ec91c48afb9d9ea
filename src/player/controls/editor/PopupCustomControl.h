#pragma once

#include <functional>

#include "player/controls/editor/ControlCustom.h"
#include "rtl_text/TextLocalization.h"

namespace game::CustomControl {

// Lets the player drag the controls of one layout to where his thumbs are.
class PopupCustomControl : public Component {
 public:
  std::vector<Ref<ControlCustom>> controlCustoms;  // by layout
  std::vector<TextLocalization> listTextLocalization;

  void Show(int idControl, std::function<void()> callback);
  void ResetControl() { controlCustoms.at(idControl_)->ResetControl(); }
  void Off();  // saves, and destroys the popup

  BOOST_DESCRIBE_CLASS(PopupCustomControl, (),
                       (controlCustoms, listTextLocalization, ResetControl, Off), (), ())

 private:
  int idControl_ = 0;
  std::function<void()> callback_;
};

}  // namespace game::CustomControl
