/*
 * Turns the pages of StepObj by tap or by the Back key, and after the last one fades the
 * background and switches the whole object off.
 */
#include "gameplay/tutorial/PauseTutorial.h"

#include "engine/World.h"
#include "engine/motion/Tween.h"

namespace game {

void PauseTutorial::WhenSwitchedOn() { StepObj.at(0)->Switch(true); }

void PauseTutorial::EachFrame() {
  if (world().input.WentDown(Key::Back)) NextStep();
}

void PauseTutorial::NextStep() {
  if (completed) return;
  ++Step;
  // Exactly one page is on while Step is within the list; past its end this loop switches them all
  // off.
  for (int page = 0; page < std::ssize(StepObj); ++page) StepObj[page]->Switch(page == Step);
  if (Step < std::ssize(StepObj)) return;
  Tween::Fade(background->object(), 0, 1).Then([this] {
    completed = false;
    object().Switch(false);
  });
}

}  // namespace game
