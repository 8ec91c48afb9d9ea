#pragma once

#include <string>

#include "engine/motion/PresetTween.h"
#include "engine/ui/Label.h"
#include "engine/ui/TextInput.h"
#include "progression/popups/PopupBase.h"

namespace game {

// Asks for a gift code. There are no codes yet, so no answer has an effect.
class PopupGiftCode : public PopupBase {
 public:
  Ref<TextInput> inputGiftCode;
  Ref<Label> txtError;
  Ref<PresetTween> twnColor_error;

  void OnClickOK() {}
  void ShowError(const std::string& /*error*/) {}
  void Ok() {}

  BOOST_DESCRIBE_CLASS(PopupGiftCode, (PopupBase),
                       (inputGiftCode, txtError, twnColor_error, OnClickOK, Ok), (), ())
};

}  // namespace game
