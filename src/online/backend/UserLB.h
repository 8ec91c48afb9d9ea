#pragma once

#include <map>
#include <string>
#include <vector>

#include "engine/draw/Painter.h"
#include "online/backend/PlayfabManager.h"

namespace game {

// A row of a leaderboard: who a player is and what he has. Rows of others come from outside, so
// their values may be anything.
class UserLB {
 public:
  using EKey = PlayfabManager::EKey;
  using List = std::vector<std::string>;

  std::map<std::string, std::string> Data;  // by the names of the keys
  std::string UserName;
  int StatValue = 0;  // what the board ranks by
  bool isPlayer = false;
  Asset<Sprite> spriteAvatar;

  std::string GetValue(EKey key) const;  // "0" if it is absent
  int TotalExpRank() const;
  // Ranks gained, or -1 for what he does not own
  List GetCharacters() const { return ListOf(EKey::Character); }
  List GetWeapon1() const { return ListOf(EKey::Weapon1); }
  List GetWeapon2() const { return ListOf(EKey::Weapon2); }
  List GetWorldMap() const { return ListOf(EKey::WorldMap); }  // stars

  void CoppyDataProfile();   // takes the values of the player in front of the screen
  static UserLB OfPlayer();  // with his name and stars

  static int Number(std::string_view text, int otherwise);

 private:
  List ListOf(EKey key) const;
};

}  // namespace game
