/*
 * Types a text beside a face, waits a second and then calls the callback; with isMap set no
 * routine starts and only Hide moves on.
 */
#include "gameplay/tutorial/TutorialTalk.h"

#include "engine/SceneObject.h"
#include "gameplay/tutorial/Typewriter.h"

namespace game {

void TutorialTalk::Show(std::string text, int idIcon, float time, std::function<void()> callback) {
  object().Switch(true);
  // Otherwise an earlier Talk would go on typing and call the new callback.
  StopRoutines();
  icon->sprite = icons.at(idIcon);
  callback_ = std::move(callback);
  txtTalk->text = text;
  if (!isMap) StartRoutine(Talk(std::move(text), time));
}

Routine TutorialTalk::Talk(std::string text, float time) {
  co_await Typewriter(*txtTalk, text, time, *soundTyping);
  co_await Seconds(1);
  Hide();
}

void TutorialTalk::Hide() {
  // The copy stays whole if Show replaces callback_ meanwhile.
  if (const auto callback = callback_) callback();  // it may show the next text
}

}  // namespace game
