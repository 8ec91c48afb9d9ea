/*
 * Passes the skip on to the closing scene, then hides the button so it cannot be pressed twice.
 */
#include "player/story/ButtonSkipGameOver.h"

#include "engine/SceneObject.h"
#include "player/story/PlayerManagerStory.h"
#include "player/story/PlayerSetupGameOver.h"

namespace game {

void ButtonSkipGameOver::OnSkip() {
  PlayerManagerStory::Instance()->playerGameOver->OnSkip();
  object().Switch(false);
}

}  // namespace game
