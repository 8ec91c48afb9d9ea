#pragma once

namespace game {

// The key Enter presses what the training's hand points at, or else the largest green button, of
// several the first, but none that spends real money. Where there is none, it goes on from what
// waits for a tap anywhere.
void GoOnWithEnter();

}  // namespace game
