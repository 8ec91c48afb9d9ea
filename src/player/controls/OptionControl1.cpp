#include "player/controls/OptionControl1.h"

#include "gameplay/GameManager.h"
#include "gameplay/GameMode.h"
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

// The lesson shows one control after another.
void OptionControl1::ShowWithTutorial() {
  if (!GameMode::Instance().IsTutorial()) return;
  OptionControl::ShowWithTutorial();
  const int step = TutorialGamePlay::Step;
  if (step > 3) return;
  SetButtons(step == 3 ? kTaught : 0);
  if (step >= 1) SetButton(JUMP, kTaught);
  if (step >= 2) SetButton(FIRE, kTaught);
}

}  // namespace game
