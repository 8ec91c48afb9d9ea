#pragma once

#include "progression/popups/PopupBase.h"

namespace game {

// A message with one button, or a question with two.
class Dialog2 : public PopupBase {
 public:
  static constexpr int kMessage = 0;
  static constexpr int kQuestion = 1;

  Ref<SceneObject> groupButton1, groupButton2;
  Ref<Label> txtTitle, txtContent;
  int typeDialog = kMessage;
  std::function<void(bool)> isOK;  // runs once, when the dialog has closed

  void Show() override;
  void OnOk() { Answer(true); }
  void OnClose() override { Answer(false); }

  BOOST_DESCRIBE_CLASS(Dialog2, (PopupBase),
                       (groupButton1, groupButton2, txtTitle, txtContent, OnOk), (), ())

 private:
  void Answer(bool isYes);
};

}  // namespace game
