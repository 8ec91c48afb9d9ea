#pragma once

namespace game {

// The place of each weapon in the list of its own kind.
struct EWeaponProfile {
  // Main guns
  static constexpr int M4A1 = 0;
  static constexpr int MACHINE = 1;
  static constexpr int ICE = 2;
  static constexpr int SPREAD_GUN = 3;
  static constexpr int MGL140 = 4;
  static constexpr int CT9 = 5;
  static constexpr int EyeBot = 5;

  // Special guns
  static constexpr int FLAME = 0;
  static constexpr int SNIPER = 1;
  static constexpr int LASER = 2;
  static constexpr int FC10 = 3;
  static constexpr int ROCKET = 4;
  static constexpr int THUNDER = 5;

  // Grenades
  static constexpr int GRENADE_M61 = 0;
  static constexpr int GRENADE_ICE = 1;
  static constexpr int GRENADE_MOLOYOV = 2;
  static constexpr int GRENADE_CHEMICAL = 3;

  // Melee weapons
  static constexpr int HUMMER = 0;
  static constexpr int RIU = 1;
  static constexpr int DAO = 2;
};

}  // namespace game
