#pragma once

namespace game {

// The key Enter presses the green button. Where there is none, it goes on from what waits for a tap
// anywhere; where there are several, as in a shop, it does nothing.
void GoOnWithEnter();

}  // namespace game
