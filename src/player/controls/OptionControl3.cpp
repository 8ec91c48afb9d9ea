/*
 * Keeps the aiming stick invisible while the tutorial runs, except at the firing step, where it
 * shows at half alpha; from step ALL on it is left alone.
 */
#include "player/controls/OptionControl3.h"

#include "engine/ui/Image.h"
#include "engine/ui/TouchStick.h"
#include "gameplay/tutorial/TutorialGamePlay.h"

namespace game {

void OptionControl3::ShowWithTutorial() {
  const int step = TutorialGamePlay::Step;
  if (ShowTaughtButtons() && step < TutorialGamePlay::ALL)
    SetAimStick(step == TutorialGamePlay::FIRE ? kTaught : 0);
}

void OptionControl3::SetAimStick(float alpha) {
  const TouchStick& stick = *FireStick();
  stick.base->color = stick.knob->color = Color().WithAlpha(alpha);
}

}  // namespace game
