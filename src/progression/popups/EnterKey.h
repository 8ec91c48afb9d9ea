#pragma once

namespace game {

// The key Enter presses what the training's hand points at, or else the largest green button. Where
// there is none, it goes on from what waits for a tap anywhere; where several are as large, as in a
// shop, it does nothing.
void GoOnWithEnter();

}  // namespace game
