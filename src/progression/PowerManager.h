#pragma once

namespace game {

// How strong the player is, in one number.
struct PowerManager {
  // Of all grenades and of the other weapons that the player owns.
  static int TotalPower();
};

}  // namespace game
