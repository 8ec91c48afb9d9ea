/*
 * Reads and writes one float in the current world's preferences under a fixed key, keeping no
 * copy.
 */
#pragma once

#include "core/Game.h"
#include "engine/World.h"

namespace game {

// Saved in the plain.
struct InfoGunBonus {
  static float damage() { return World::Current().preferences.GetFloat(kKey); }
  static void SetDamage(float damage) { World::Current().preferences.Set(kKey, damage); }

 private:
  static constexpr std::string_view kKey = "DamageBonus";
};

}  // namespace game
