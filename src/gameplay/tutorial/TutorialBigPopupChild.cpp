/*
 * Types one speaker's text and treats each tap by whether typing_ still runs: first it completes
 * the text, then it calls the callback.
 */
#include "gameplay/tutorial/TutorialBigPopupChild.h"

#include "engine/SceneObject.h"
#include "gameplay/tutorial/Typewriter.h"

namespace game {

void TutorialBigPopupChild::Show(std::string text, int /*idAvatar*/,
                                 std::function<void()> callback) {
  constexpr float kLetterTime = 0.01f;  // s
  text_ = std::move(text);
  callback_ = std::move(callback);
  if (objSkip) objSkip->Switch(false);
  object().Switch(true);
  // An earlier text may still be typing into the same label.
  typing_.Stop();
  txtTalk->text = text_;
  if (!isMap) typing_ = StartRoutine(Typewriter(*txtTalk, text_, kLetterTime, *soundTyping));
}

void TutorialBigPopupChild::Hide() {
  if (typing_.IsRunning()) {
    typing_.Stop();
    soundTyping->Stop();
    txtTalk->text = text_;
    return;
  }
  if (objSkip) objSkip->Switch(true);
  // Called through a copy, since Show would replace callback_ while it is running.
  if (const auto callback = callback_) callback();  // it may show the next text
}

}  // namespace game
