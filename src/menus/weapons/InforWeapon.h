#pragma once

#include <string>
#include <vector>

#include "menus/growth/Standing.h"
#include "menus/weapons/ETypeWeapon.h"
#include "weapons/profiles/MoneyUpgrade.h"

namespace game {

// One of a weapon's values.
struct PropertiesWeapon {
  enum Kind { Damage, Firerate, Critical, Ammo, Range, Time, Speed };  // in the order of the icons

  Kind kind = Damage;
  std::string title;
  float valueCurrent = 0;
  float valueNext = 0;      // at the next level; 0 at the last
  float valueMax = 0;       // the best of the tab
  float valueMineMax = 0;   // at the last level
  float valueNextRank = 0;  // at the end of the next rank
};

// What the weapon form knows of a weapon, of whatever kind.
struct InforWeapon {
  static constexpr int kFragmentsToUnlock = 80;

  static int Count(ETypeWeapon tab);
  static InforWeapon Read(ETypeWeapon tab, int id);  // from its profile

  int id = 0;
  std::string nameWeapon;
  int power = 0, powerNext = 0, powerMax = 0;
  int levelWeapon = 0;
  Asset<Sprite> spriteWeapon, spriteWeaponNext;  // now, and after a rank-up
  bool isUnlock = true;
  bool isVip = false;
  bool isEquiped = false;
  Item CurrencyUnlock{}, CurrencyRankUp{};
  int rankBase = 0, rankUpped = 0;
  int costRankUp = 0;  // fragments
  std::vector<std::string> passiveDesc;
  int amountCurrent = 0;  // grenades owned
  int costUnlockByGold = 0, costUnlockByGem = 0;
  MoneyUpgrade costUpgrade;  // -1 at the last level
  int costBullet = 0;        // of one grenade
  int campaignUpgrade = 0;
  std::vector<PropertiesWeapon> properties;

  void SetCostUpgrade(Item item, int value) { costUpgrade = {item, value}; }
  int TotalRank() const { return rankBase + rankUpped; }
  bool IsAtLastLevel() const;
  bool IsAtEndOfRank() const;
  MoneyUpgrade UnlockPrice() const;  // without gems; 0 if there is no such way
  Standing Now() const { return {nameWeapon, spriteWeapon, levelWeapon, TotalRank(), power}; }
};

}  // namespace game
