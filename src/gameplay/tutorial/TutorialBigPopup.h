#pragma once

#include "engine/SceneObject.h"
#include "gameplay/tutorial/TutorialBigPopupChild.h"

namespace game {

// A dialogue between someone on the left and someone on the right.
class TutorialBigPopup : public Component {
 public:
  Ref<TutorialBigPopupChild> popupLeft, popupRight;

  void Show(bool isLeft, std::string text, int idAvatar, std::function<void()> callback) {
    object().Switch(true);
    (isLeft ? popupRight : popupLeft)->object().Switch(false);
    (isLeft ? popupLeft : popupRight)->Show(std::move(text), idAvatar, std::move(callback));
  }

  BOOST_DESCRIBE_CLASS(TutorialBigPopup, (), (popupLeft, popupRight), (), ())
};

}  // namespace game
