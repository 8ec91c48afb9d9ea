#pragma once

#include <functional>

#include "engine/ui/Label.h"
#include "progression/popups/PopupManager.h"

namespace game::UIManager::Popup {

// A dialog that belongs to its owner: the popup manager and the back key know nothing of it. Scene
// files cannot name it, since the shared dialog has its name.
class Dialog2 : public Component {
 public:
  Ref<SceneObject> groupButton1, groupButton2;
  Ref<Label> txtTitle, txtContent;

  void Show(std::function<void(bool)> isOK, int typeDialog, std::string content,
            std::string title) {
    isOK_ = std::move(isOK);
    txtTitle->text = std::move(title);
    txtContent->text = std::move(content);
    groupButton1->Switch(typeDialog == 0);
    groupButton2->Switch(typeDialog != 0);
    object().Switch(true);
  }
  void OnOk() { Answer(true); }
  void OnCancel() { Answer(false); }

 private:
  void Answer(bool isYes) {
    PopupManager::Click();
    object().Switch(false);
    if (const auto answered = std::exchange(isOK_, nullptr)) answered(isYes);
  }

  std::function<void(bool)> isOK_;
};

}  // namespace game::UIManager::Popup
