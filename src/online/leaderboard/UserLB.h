#pragma once

#include <functional>
#include <map>
#include <memory>
#include <string>
#include <vector>

#include "engine/draw/Painter.h"
#include "online/backend/PlayfabManager.h"
#include "platform/backend/Backend.h"

namespace game {

// A row of a leaderboard: who a player is and what he has. Rows of others come from outside, so
// their values may be anything. One that loads must be held by a shared pointer.
class UserLB : public std::enable_shared_from_this<UserLB> {
 public:
  using EKey = PlayfabManager::EKey;
  using List = std::vector<std::string>;

  std::map<std::string, std::string> Data;  // by the names of the keys
  platform::LeaderboardEntry entry;
  bool isPlayer = false;
  Asset<Sprite> spriteFlag, spriteAvatar;

  const std::string& ID() const { return entry.playerId; }
  std::string UserName() const;
  static std::string NameOfPlayer();     // in front of the screen
  std::string GetValue(EKey key) const;  // "0" if it is absent
  int TotalStar() const;
  int TotalExpRank() const;
  // Ranks gained, or -1 for what he does not own
  List GetCharacters() const { return ListOf(EKey::Character); }
  List GetWeapon1() const { return ListOf(EKey::Weapon1); }
  List GetWeapon2() const { return ListOf(EKey::Weapon2); }
  List GetWorldMap() const { return ListOf(EKey::WorldMap); }  // stars

  // Each calls back once, when the flag is there or will not come. The avatar may come later.
  void UpdateData(Component& runner, std::function<void()> callbackDone);
  void LoadSprite(Component& runner, std::function<void()> callbackDone);
  void CoppyDataPlayFab(const platform::Backend::PlayerData& data);
  void CoppyDataProfile();  // takes the values of the player in front of the screen

  static int Number(std::string_view text, int otherwise);
  static std::string ShortLine(std::string_view text);  // as much of it as a row has room for

 private:
  List ListOf(EKey key) const;
  static Routine LoadFlag(std::shared_ptr<UserLB> row, std::function<void()> callbackDone);

  int cachingFlag = -1;       // the country that `spriteFlag` shows
  std::string cachingAvatar;  // the address of `spriteAvatar`
};

}  // namespace game
