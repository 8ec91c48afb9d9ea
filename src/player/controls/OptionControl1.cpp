#include "player/controls/OptionControl1.h"

#include "engine/ui/TouchButton.h"
#include "gameplay/GameManager.h"
#include "gameplay/tutorial/TutorialGamePlay.h"
#include "level/InLevel.h"
#include "player/PlayerInput.h"
#include "player/PlayerMain.h"

namespace game {

void OptionControl1::TouchFire(bool down) {
  PlayerInput& input = *LocalSoldier()._PlayerInput;
  if (down) {
    input.OnShootDown();
  } else {
    input.OnShootUp();
  }
}

// A jump lets go of the trigger until it is over, but a flight goes on for long.
void OptionControl1::HoldOn() {
  const Ref<PlayerMain> player = LivingPlayer();
  if (!player || !UButtons[FIRE]->isHeld() || player->_PlayerInput->IsShooting()) return;
  if (!player->_PlayerInput->isPressJump || Game().isJetpackMode) TouchFire(true);
}

void OptionControl1::ShowWithTutorial() {
  if (ShowTaughtButtons() && TutorialGamePlay::Step >= TutorialGamePlay::FIRE)
    SetButton(FIRE, kTaught);
}

}  // namespace game
