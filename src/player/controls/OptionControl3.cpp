#include "player/controls/OptionControl3.h"

#include "engine/ui/Image.h"
#include "engine/ui/TouchStick.h"
#include "gameplay/GameManager.h"
#include "gameplay/GameMode.h"
#include "gameplay/tutorial/TutorialGamePlay.h"

namespace game {

// The lesson shows one control after another.
void OptionControl3::ShowWithTutorial() {
  if (!GameMode::Instance().IsTutorial()) return;
  OptionControl::ShowWithTutorial();
  const int step = TutorialGamePlay::Step;
  if (step > 3) return;
  SetButtons(step == 3 ? kTaught : 0);
  if (step >= 1) SetButton(JUMP, kTaught);
  if (step < 3) SetAimStick(step == 2 ? kTaught : 0);
}

void OptionControl3::SetAimStick(float alpha) {
  const TouchStick& stick = *FireStick();
  stick.base->color = stick.knob->color = Color().WithAlpha(alpha);
}

}  // namespace game
