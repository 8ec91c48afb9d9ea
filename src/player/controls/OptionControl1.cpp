#include "player/controls/OptionControl1.h"

#include "gameplay/GameManager.h"
#include "gameplay/tutorial/TutorialGamePlay.h"
#include "player/PlayerInput.h"
#include "player/PlayerMain.h"

namespace game {

void OptionControl1::TouchFire(bool down) {
  PlayerInput& input = *GameManager::Instance()->player->_PlayerInput;
  if (down) {
    input.OnShootDown();
  } else {
    input.OnShootUp();
  }
}

void OptionControl1::ShowWithTutorial() {
  if (ShowTaughtButtons() && TutorialGamePlay::Step >= 2) SetButton(FIRE, kTaught);
}

}  // namespace game
