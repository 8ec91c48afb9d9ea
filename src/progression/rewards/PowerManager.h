#pragma once

#include <cstdint>

namespace game {

enum class EBoss : std::int32_t;

// How strong the player is, in one number.
struct PowerManager {
  // Of all grenades and of the other weapons that the player owns.
  static int TotalPower();
  static int Grenade(int id);
  static int Knife(int id);
  static int Gun1(int id);
  static int Gun2(int id);  // 0 for none, which is -1
  static int Character(int id);
  // What a level asks for, and what boss mode does.
  static int TotalPowerRequireCampaign(int difficulty, int level);
  static int TotalPowerRequireBossMode(int difficulty, EBoss boss);
  // Part of his damage that a player loses who has less.
  static float RatePower(int powerRequire) { return TotalPower() < powerRequire ? 0.5f : 0; }
};

}  // namespace game
