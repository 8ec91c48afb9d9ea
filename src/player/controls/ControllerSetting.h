/*
 * Declares the layout panel, whose opener may leave a callback to be run when it closes. The lists
 * are filled from the scene, and their order must match the layout ids.
 */
#pragma once

#include <boost/describe/class.hpp>
#include <functional>
#include <vector>

#include "core/Game.h"
#include "engine/Component.h"
#include "engine/Math.h"
#include "rtl_text/TextLocalization.h"

namespace game {

// Lets the player choose a layout from a list.
class ControllerSetting : public Component {
 public:
  std::vector<Ref<SceneObject>> imgTick;  // by layout
  Ref<SceneObject> tableObj;
  std::vector<TextLocalization> listTextLocalization;

  void Show(std::function<void()> onBack);
  // Opens the panel with the callback of the last Show, if there was one.
  void OnShow();
  void SetControl(int idControl);
  void OnCustom(int idControl);
  void Back();
  void Hide();
  void Hide2(Vec2 position);

  void WhenSwitchedOn() override;

  BOOST_DESCRIBE_CLASS(ControllerSetting, (),
                       (imgTick, tableObj, listTextLocalization, OnShow, SetControl, OnCustom, Back,
                        Hide),
                       (), ())

 private:
  void Tick(int idControl);

  // May be empty, in which case closing just hides the panel.
  std::function<void()> OnBack_;
};

}  // namespace game
