/*
 * Treats the draggable controls of one layout as a single page, passing save and reset on to each
 * of them.
 */
#pragma once

#include <vector>

#include "player/controls/editor/CustomPosControl.h"

namespace game::CustomControl {

// The editor's page for one layout.
class ControlCustom : public Component {
 public:
  std::vector<Ref<CustomPosControl>> customPosControls;

  void Show() { object().Switch(true); }
  void Save() {
    for (const auto& element : customPosControls) element->Save();
  }
  // Closing the page also stores it, so there is no way here to leave without keeping the changes.
  void Off() {
    Save();
    object().Switch(false);
  }
  void ResetControl() {
    for (const auto& element : customPosControls) element->ResetControl();
  }

  BOOST_DESCRIBE_CLASS(ControlCustom, (), (customPosControls), (), ())
};

}  // namespace game::CustomControl
