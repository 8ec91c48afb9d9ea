/*
 * Hosts the rooms in memory and plays the second client in them. The constructor points the game's
 * dialling at these rooms, and Accompany ties their time to the session's frames. Seek sets up a
 * chain of callbacks before it connects: join a room, create one if that fails, introduce himself
 * once inside. Loading and spawning are reported separately, when the caller asks.
 */
#include "tools/match/Rival.h"

#include "multiplayer/Room.h"
#include "platform/rooms/NetworkView.h"
#include "tools/match/Contestant.h"

namespace game {

Rival::Rival() {
  constexpr double kDelay = 0.04;  // s
  rooms.delay = kDelay;
  Rooms::dial = [this] { return rooms.OpenLink(kGame); };
  client.emplace([this] { return rooms.OpenLink(kRival); });
}

// The dialler holds a pointer to this object, so it must not outlast it.
Rival::~Rival() { Rooms::dial = nullptr; }

void Rival::Accompany(Session& session) {
  session.beforeFrame = [this] {
    rooms.Step(kFrameTime);
    client->Step();
  };
}

int Rival::View(int number) const {
  // Each actor has a block of numbers: for actor 2, object 0 is 2 * kViewsPerActor.
  return client->localPlayer()->actor * platform::kViewsPerActor + number;
}

void Rival::BringSoldier(const platform::Numbers& loadout) {
  using namespace platform;
  // The spawn goes first, since the call that follows is addressed to the view it creates.
  client->Send(message::Spawn{
      .view = View(0), .path = "GameObject/Player/PlayerGirl_Online", .x = -1, .y = -1.9f});
  client->Send(message::Call{
      .view = View(0), .code = NetworkView::CodeOf("InitRemotePlayer"), .argument = loadout});
}

void Rival::Seek(bool isCoOp, int coOpMap) {
  const Properties terms{{"C0", std::uint8_t{2}},
                         {"C1", isCoOp ? 0 : Contestant::kStake},
                         {"C2", 0},
                         {"C3", 0},
                         {"C4", int{isCoOp}},
                         {"COOP_MAP_INDEX", coOpMap}};
  // Clears itself at the first call, so a later connection does not start another search.
  client->connected.Replace(this, [this] {
    client->connected.Clear();
    client->JoinRandomRoom({});
  });
  // The search names no terms; these count only for a room that he has to open himself.
  client->joinRandomFailed.Replace(this, [this, terms, isCoOp](const std::string&) {
    client->CreateRoom({.playerTimeToLive = isCoOp ? 0 : 12'000,
                        .properties = terms,
                        .visibleInLobby = {"C0", "C1", "C2", "C3", "C4"}});
  });
  client->joined.Replace(this, [this] {
    client->joined.Clear();
    Introduce();
  });
  client->Connect();
}

void Rival::Introduce() {
  client->SetNickname(client->localPlayer(), "Guest 4711");
  Say({{"IS_END_GAME_PROP", false},
       {"IS_WINNER_PROP", false},
       {"ENEMY_TURN_PROP", 0},
       {"CHARACTOR_ID", 1},
       {"MAX_HP_PROP", 900.0f},
       {"COUNTRY_CODE_PROP", 30},
       {"POWER_PROP", 4200},
       {"PVP_SCORE_PROP", 45},
       {"WIN_RATE_PROP", 50},
       {"RANK_LEVEL_PROP", 6}});
}

void Rival::Say(const Properties& properties) {
  client->SetProperties(client->localPlayer(), properties);
}

void Rival::ReportLoaded() {
  // The same 900 as his MAX_HP_PROP, so he enters with full health.
  Say({{"HP_PROP", 900.0f}, {"LOADED_SCENE_PROP", true}, {"IS_INIT_PROP", true}});
}

}  // namespace game
