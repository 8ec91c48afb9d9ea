#pragma once

#include <cstdint>
#include <string>

#include "multiplayer/RoomSingleton.h"
#include "progression/rewards/Item.h"

namespace game {

// The room that the player has asked for. Stakes are paid by what stands here, never by what others
// say of the room.
class PvP_RoomProperty : public Component, public RoomSingleton<PvP_RoomProperty> {
 public:
  enum RoomBettingType { GOLD, GEM };
  enum RoomOnlineMode { PVP, COOP };
  enum PvpMapType { Type0, Type1, TotalType };

  static constexpr const char* MAX_PLAYER = "C0";
  static constexpr const char* BETTING_AMOUNT = "C1";
  static constexpr const char* BETTING_TYPE = "C2";
  static constexpr const char* PVP_SCORE = "C3";
  static constexpr const char* ONLINE_MODE = "C4";
  static constexpr const char* PVP_MAPS = "PVP_MAPS";
  static constexpr const char* COOP_MAP_INDEX = "COOP_MAP_INDEX";
  static constexpr int PVP_MAP_NUM = 5;
  static constexpr int COOP_MAP_NUM = 3;

  std::string LobbyName;
  std::string RoomName;
  std::uint8_t MaxPlayer = 0;
  int BettingAmount = 0;
  RoomBettingType BettingType = GOLD;
  int PvpScore = 0;
  int DeltaScore = 0;  // by which each win in a row moves the scores that are sought
  bool IsFakePlayerMode = false;
  RoomOnlineMode OnlineMode = PVP;

  Item Currency() const { return BettingType == GOLD ? Item::Gold : Item::Gem; }
  int Opponents() const { return MaxPlayer - 1; }
};

}  // namespace game
