/*
 * Shows one direction arrow for three seconds; a new request stops the earlier routine, which
 * could otherwise switch the new arrow off too soon.
 */
#include "gameplay/GoGoController.h"

#include "engine/SceneObject.h"

namespace game {

constexpr float kShown = 3;  // s

void GoGoController::Show(int direction) {
  this->direction = direction;
  showing_.Stop();
  showing_ = StartRoutine(ShowForAWhile());
}

Routine GoGoController::ShowForAWhile() {
  for (int i = 0; i < static_cast<int>(ArrDirection.size()); ++i)
    ArrDirection[i]->Switch(i == direction);
  co_await Seconds(kShown);
  ArrDirection.at(direction)->Switch(false);
}

}  // namespace game
