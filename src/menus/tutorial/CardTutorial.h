#pragma once

#include <vector>

#include "menus/shell/CardBase.h"
#include "rtl_text/TextLocalization.h"

namespace game {

// A step of a tutorial: a message, and a hand that points at a control.
class CardTutorial : public CardBase {
 public:
  Localization0 message{};
  std::vector<TextLocalization> textLocalization;
  bool isRaycaster = false;  // the target must be pressed; else a tap anywhere goes on
  Ref<SceneObject> obj_Target;
  Ref<Label> txt_Infor;
  Ref<UiRect> rect_Speech;  // keeps away from the target
  Ref<SceneObject> obj_TapToContinue;
  Ref<SceneObject> transform_TipInfor;
  Ref<UiRect> rect_BtnSkip;
  int IDForm = 0;  // not 0: the target is entry `IDObj` of the form's `obj_ListTut`
  int IDObj = 0;

  void BtnContinue();
  void BtnSkip();

  void WhenSwitchedOn() override;
  void AfterUpdates() override;

  BOOST_DESCRIBE_CLASS(CardTutorial, (CardBase),
                       (message, textLocalization, isRaycaster, obj_Target, txt_Infor, rect_Speech,
                        obj_TapToContinue, transform_TipInfor, rect_BtnSkip, IDForm, IDObj,
                        BtnContinue, BtnSkip),
                       (), ())
};

}  // namespace game
