#pragma once

#include <optional>

#include "core/Game.h"
#include "engine/Ref.h"
#include "platform/rooms/MemoryRooms.h"
#include "platform/rooms/RoomClient.h"

namespace game {

class Session;

// A room service in memory for the game of this program, and another player on it who is no game:
// he says only what he is told to.
class Rival : public Referable {
 public:
  enum User { kGame, kRival };

  Rival();
  ~Rival() override;

  platform::MemoryRooms rooms;
  std::optional<platform::RoomClient> client;  // without it, his program has ended

  void Accompany(Session& session);  // he goes on with its frames
  // Enters the game's room, or opens one for it.
  void Seek(bool isCoOp, int coOpMap = 2);
  void Say(const platform::Properties& properties);
  void ReportLoaded();
  int View(int number) const;  // of one of his objects; 0 is his soldier
  void BringSoldier(const platform::Numbers& loadout = {1, 2, 1, 0, 0, 2});

 private:
  void Introduce();
};

}  // namespace game
