/*
 * Defines the concrete guns, grenades and melee weapons, which add no behaviour and only hand
 * starting data to their base class. The name in each constructor becomes part of the saved keys,
 * so changing one cuts the weapon off from what was saved under it. Guns start with an empty value
 * table, while grenades bring built-in rows and melee weapons bring a base range and speed.
 */
#pragma once

#include <string_view>

#include "weapons/profiles/GrenadeProfile.h"
#include "weapons/profiles/MeleProfile.h"
#include "weapons/profiles/WeaponProfile.h"

namespace game {

// Every weapon as a new player finds it. A suffix gives a second copy of a gun keys of its own.

struct M4a1GunProfile final : WeaponProfile {
  // The one gun here that is bought from the start. It takes no suffix, so all its instances share
  // one set of keys.
  M4a1GunProfile() : WeaponProfile({"M4a1GunProfile", 9999, "", /*isBought=*/true}) {}
};
struct MachineGunProfile final : WeaponProfile {
  explicit MachineGunProfile(std::string_view suffix = "")
      : WeaponProfile({"Machine", 9999, suffix}) {}
};
struct IceGunProfile final : WeaponProfile {
  explicit IceGunProfile(std::string_view suffix = "")
      : WeaponProfile({"IceGunProfile", 9999, suffix}) {}
};
struct ShotgunProfile final : WeaponProfile {
  // The one main gun with a limited starting count, 32; the others start at 9999.
  explicit ShotgunProfile(std::string_view suffix = "") : WeaponProfile({"Shotgun", 32, suffix}) {}
};
struct Mgl140GunProfile final : WeaponProfile {
  explicit Mgl140GunProfile(std::string_view suffix = "")
      : WeaponProfile({"Mgl140GunProfile", 9999, suffix}) {}
};
struct Ct9GunProfile final : WeaponProfile {
  explicit Ct9GunProfile(std::string_view suffix = "")
      : WeaponProfile({"Ct9GunProfile", 9999, suffix}) {}
};
struct FlameGunProfile final : WeaponProfile {
  explicit FlameGunProfile(std::string_view suffix = "")
      : WeaponProfile({"FlameGun", 30, suffix}) {}
};
struct SniperGunProfile final : WeaponProfile {
  // Among the special guns only this one starts at 9999; the rest start with 15 to 30.
  explicit SniperGunProfile(std::string_view suffix = "")
      : WeaponProfile({"SniperGunProfile", 9999, suffix}) {}
};
struct LaserGunProfile final : WeaponProfile {
  explicit LaserGunProfile(std::string_view suffix = "")
      : WeaponProfile({"LaserGun", 25, suffix}) {}
};
struct Fc10GunProfile final : WeaponProfile {
  explicit Fc10GunProfile(std::string_view suffix = "")
      : WeaponProfile({"Fc10GunProfile", 30, suffix}) {}
};
struct CannonGunProfile final : WeaponProfile {
  // The key name is spelled "Canon", unlike the type, and has to stay so to find the saved values.
  explicit CannonGunProfile(std::string_view suffix = "") : WeaponProfile({"Canon", 15, suffix}) {}
};
struct ThunderShotGunProfile final : WeaponProfile {
  explicit ThunderShotGunProfile(std::string_view suffix = "")
      : WeaponProfile({"ThunderShotGunProfile", 30, suffix}) {}
};

// What the guns are worth differs only by their tables.
using M4a1Value = GunValue;
using MachineValue = GunValue;
using IceValue = GunValue;
using SpreadValue = GunValue;
using Mgl140Value = GunValue;
using Ct9Value = GunValue;
using FlameValue = GunValue;
using SniperValue = GunValue;
using LaserValue = GunValue;
using Fc10Value = GunValue;
using RocketValue = GunValue;
using ThunderValue = GunValue;

// Damage, range and effect time stand until the tables are read.
struct GrenadeBasicProfile final : GrenadeProfile {
  // The rows follow EGrenadeOption: damage, range, effect time. The outer two braces belong to
  // std::array and the array inside it, the inner ones to each vector. Effect time is 0 at all
  // levels, so this kind has no lasting effect by its table.
  GrenadeBasicProfile()
      : GrenadeProfile(
            "M61 Grenades",
            {{{80, 90, 100, 110, 120}, {1.5f, 1.8f, 1.9f, 2.1f, 2.4f}, {0, 0, 0, 0, 0}}}) {}
};
struct GrenadeIceProfile final : GrenadeProfile {
  // Damage starts at 130, 10 above the M61's last value, and the ranges equal the M61's.
  GrenadeIceProfile()
      : GrenadeProfile(
            "ICE Grenades",
            {{{130, 140, 150, 160, 170}, {1.5f, 1.8f, 1.9f, 2.1f, 2.4f}, {3, 3.5f, 4, 4.5f, 5}}}) {}
};
struct GrenadeFireProfile final : GrenadeProfile {
  // Damage goes on from the ice grenade in the same steps of 10, from 180 to 220.
  GrenadeFireProfile()
      : GrenadeProfile(
            "Molotov Cocktail",
            {{{180, 190, 200, 210, 220}, {1.6f, 1.9f, 2, 2.2f, 2.5f}, {3.5f, 4, 4.5f, 5, 5.5f}}}) {}
};
struct GrenadeSmokeProfile final : GrenadeProfile {
  // Effect times equal those of the fire grenade, but the range is wider at each level.
  GrenadeSmokeProfile()
      : GrenadeProfile("Chemical Bombs", {{{230, 240, 250, 260, 270},
                                           {1.66f, 1.95f, 2.15f, 2.35f, 2.8f},
                                           {3.5f, 4, 4.5f, 5, 5.5f}}}) {}
};

struct BuaGoProfile final : MeleProfile {
  // The only melee weapon here unlocked from the start.
  BuaGoProfile() : MeleProfile({"Hammer", 80, 40, /*isUnlocked=*/true}) {}
};
struct RiuProfile final : MeleProfile {
  RiuProfile() : MeleProfile({"Silver Axe", 90, 50}) {}
};
struct KiemProfile final : MeleProfile {
  // With a gain of 20, range becomes 120 and speed 75.
  KiemProfile() : MeleProfile({"Sword", 100, 55}) {}
};

}  // namespace game
