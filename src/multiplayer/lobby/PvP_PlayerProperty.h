#pragma once

#include "multiplayer/Room.h"

namespace game {

// What all in a room know of one player. Each fact reads and writes like a variable.
class PlayerFacts {
 public:
  template <class T>
  class Fact {
   public:
    Fact(const RoomPlayer& player, const char* key, T absent = {})
        : key(key), player_(player), absent_(std::move(absent)) {}
    Fact(const Fact&) = delete;

    std::optional<T> Find() const { return ValueOf<T>(player_->properties, key); }
    T operator*() const { return Find().value_or(absent_); }
    operator T() const { return **this; }
    void operator=(T value) { Room().SetProperties(player_, {{key, std::move(value)}}); }
    bool IsAmong(const Properties& changes) const { return changes.contains(key); }

    const char* const key;

   private:
    const RoomPlayer& player_;
    const T absent_;
  };

  explicit PlayerFacts(RoomPlayer player) : player(std::move(player)) {}

  RoomPlayer player;
  bool IsLocal() const { return player == Room().localPlayer(); }
  void SetNickName(std::string name) const { Room().SetNickname(player, std::move(name)); }

  // Who he is
  Fact<int> CharactorID{player, "CHARACTOR_ID"};
  Fact<bool> IsFakePlayer{player, "IS_FAKE_PLAYER"};
  Fact<int> ConstActorNumber{player, "CONST_ACTOR_NUMBER"};
  Fact<int> CountryCode{player, "COUNTRY_CODE_PROP"};
  Fact<int> Power{player, "POWER_PROP"};
  Fact<int> RankLevel{player, "RANK_LEVEL_PROP"};
  Fact<int> PvpScore{player, "PVP_SCORE_PROP"};
  Fact<int> WinRate{player, "WIN_RATE_PROP"};
  Fact<int> Vip{player, "VIP_PROP"};
  Fact<std::string> AvatarUrl{player, "AVATAR_URL_PROP"};
  Fact<int> Score{player, "score"};

  // How he fares
  Fact<float> HP{player, "HP_PROP"};
  Fact<float> MaxHP{player, "MAX_HP_PROP"};
  Fact<int> EnemyTurn{player, "ENEMY_TURN_PROP"};           // his wave, from 0, over all maps
  Fact<int> EnemyTurnTime{player, "ENEMY_TURN_TIME_PROP"};  // s in it
  Fact<bool> IsReady{player, "IS_READY_PROP"};
  Fact<bool> LoadedScene{player, "LOADED_SCENE_PROP"};
  Fact<bool> IsInit{player, "IS_INIT_PROP"};  // his soldier is set up
  Fact<bool> Alive{player, "ALIVE_PROP", true};
  Fact<bool> IsWinner{player, "IS_WINNER_PROP"};
  Fact<bool> IsEndGame{player, "IS_END_GAME_PROP"};
};

class PvP_PlayerProperty : public Component, public PlayerFacts {
 public:
  PvP_PlayerProperty() : PlayerFacts(Room().localPlayer()) {}

 protected:
  static std::string GuestName();
};

// In one line, as it stands on a label, where guests are called so in the reader's language.
std::string ShownName(const RoomPlayer& player);

// The room's players, the local one first.
std::vector<RoomPlayer> LocalPlayerFirst(std::vector<RoomPlayer> players);

}  // namespace game
