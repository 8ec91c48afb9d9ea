#pragma once

#include "engine/ui/Button.h"
#include "engine/ui/Slider.h"
#include "player/unused/UIPosition.h"

namespace game::CustomControl {

// The free editor: arrows move the chosen item, sliders size and fade it.
class CustomController : public Component {
 public:
  std::vector<Ref<UIPosition>> uiPositions;
  Ref<Slider> sliderSize, sliderAlpha;  // their `changed` calls ChangeSize and ChangeAlpha
  Ref<Button> up, down, left, right;
  Ref<UIPosition> lastTouch;
  bool dataChanged = false;

  void Show(std::function<void()> hide);
  void OnTouch(UIPosition& item);
  void ChangePosition(int type);  // up, down, left, right
  void ChangeSize(float size);
  void ChangeAlpha(float alpha);
  void ActiveChangeTool(bool enable);
  void Default();
  void Save();
  void Exit();
  void DialogExitCallBack(bool ok);
  void Back();

  BOOST_DESCRIBE_CLASS(CustomController, (),
                       (uiPositions, sliderSize, sliderAlpha, up, down, left, right, ChangePosition,
                        ChangeSize, ChangeAlpha, Default, Save, Exit, Back),
                       (), ())

 private:
  std::function<void()> HideAction_;
};

}  // namespace game::CustomControl
