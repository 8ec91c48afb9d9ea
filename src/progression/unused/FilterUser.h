#pragma once

#include <optional>
#include <string>
#include <vector>

namespace game::InappPopupManager {

// Whom an offer is meant for.

struct Character {
  int ID = 0;
};

struct Weapon {
  int Type = 0;  // 0: a main gun, 1: a special one
  int ID = 0;

  bool OK() const;  // he does not own it
};

struct NotOwn {
  std::optional<Character> character;
  std::vector<Weapon> weapons;

  bool OK() const;  // he owns none of these
};

// Each number is the least that passes; -1 and an empty country let everyone pass.
struct FilterUser {
  int PlayDays = -1;
  int notPlayDays = -1;
  std::string Country;
  int ownMS = -1;
  std::optional<NotOwn> notOwn;
  int ownCoin = -1;

  bool OK(int playDaysCurrent, int notPlayDaysCurrent, const std::string& CountryCurrent) const;
};

struct CustomerInfo {
  FilterUser filterUser;
};

}  // namespace game::InappPopupManager
