/*
 * Moves spinId round eight places, each step a third of a frame longer, until a step exceeds one
 * second and spinId equals lockSpinId.
 */
#include "progression/unused/FreeSpin.h"

#include "progression/popups/PopupParts.h"

namespace game {

void FreeSpin::Spin() {
  isSpin = true;
  sinceStep_ = 0;
}

void FreeSpin::ShowBoder(int index) { ShowOnly(imgBoders, index); }

void FreeSpin::EachFrame() {
  constexpr int kBorders = 8;
  if (deltaTime > 1 && spinId == lockSpinId) isSpin = false;
  if (!isSpin || (sinceStep_ += kFrameTime) < deltaTime) return;
  sinceStep_ = 0;
  spinId = (spinId + 1) % kBorders;
  deltaTime += kFrameTime / 3;
}

}  // namespace game
