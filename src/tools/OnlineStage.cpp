/*
 * Fills a memory backend with generated players, makes it the backend of the online services, and
 * then puts the managers into the state that follows a login. The server's time comes from the
 * current World, so one must exist before the call.
 */
#include "tools/OnlineStage.h"

#include <array>

#include "online/OnlineServices.h"
#include "online/backend/FBAndPlayfabMgr.h"
#include "online/backend/FirebaseDatabaseManager.h"
#include "online/backend/PlayfabManager.h"

namespace game {

platform::MemoryBackend& LogInToMemoryServer(int others) {
  constexpr std::array kNames{"آرش", "Mina", "سهراب", "Iron Fox", "پریسا", "Kaveh", "Ирина"};
  const auto server = std::make_shared<platform::MemoryBackend>();
  server->time = World::Current().services.clock->Utc();
  for (int i = 0; i < others; ++i) {
    // Statistics fall with i, so that p0 leads: LeaderboardStar runs 540, 536, 532. Names repeat
    // after seven, and p2, p11 and p20 are friends.
    server->players[Text('p', i)] = {.name = kNames[i % kNames.size()],
                                     .statistics = {{"LeaderboardStar", 540 - 4 * i}},
                                     .data = {{"Power", Text(48200 - 371 * i)},
                                              {"Vip", Text(9000 / (1 + 4 * i))},
                                              {"LevelRank", Text(18 - i % 19)}},
                                     .isFriend = i % 9 == 2};
  }
  OnlineServices::Instance().backend = server;
  FirebaseDatabaseManager::Instance().Init();
  QOX::FBAndPlayfabMgr::Instance().PlayFabUserId = server->playerId;
  QOX::FBAndPlayfabMgr::Instance().SetLoggedInfo();
  PlayfabManager::Instance()->OnLoginSuccess(server->playerId);
  // The local pointer ends here, so the reference relies on the ownership handed to backend above.
  return *server;
}

}  // namespace game
