/*
 * Clears what the last match left in the local player's room properties, then publishes the saved
 * profile there for the others to read. Init must run with the profiles loaded, as it dereferences
 * them.
 */
#include "multiplayer/lobby/PvP_LocalPlayer.h"

#include "core/persistence/ProfileManager.h"
#include "core/persistence/SettingProfile.h"
#include "multiplayer/lobby/PvpProfile.h"
#include "player/KorrinProfile.h"

namespace game {

void PvP_LocalPlayer::Init() {
  Log::Info("Init PvP_LocalPlayer");
  IsReady = false;
  LoadedScene = false;
  Score = 0;
  Alive = true;
  IsWinner = false;
  IsEndGame = false;
  EnemyTurn = 0;

  const PvpProfile& profile = *ProfileManager::pvpProfile;
  const std::string name = profile.UserName.Data().value_or("");
  // A nameless player gets a drawn guest name, which is not saved.
  SetNickName(name.empty() ? GuestName() : name);
  CountryCode = profile.CountryCode();
  Power = profile.Power();
  WinRate = profile.WinRate;
  PvpScore = profile.Score;
  Vip = profile.Vip();
  RankLevel = profile.RankLevel();
  AvatarUrl = profile.AvatarUrl.Data().value_or("");
  ConstActorNumber = player->actor;
  CharactorID = ProfileManager::settingProfile->IDChar;
  // CharactorID is read back here, so it must be set before this line.
  MaxHP = ProfileManager::korrins.at(CharactorID)->HP();
}

}  // namespace game
