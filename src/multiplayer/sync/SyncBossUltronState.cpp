/*
 * Tells the partner where the boss's stones fall. The owner's side sends each place as a
 * compressed vector, and the listener set in AtCreation makes a stone there, within a limit on the
 * rate.
 */
#include "multiplayer/sync/SyncBossUltronState.h"

#include "bosses/ultron/Boss_Ultron.h"
#include "engine/World.h"
#include "multiplayer/sync/NetworkReader.h"
#include "multiplayer/sync/NetworkWriter.h"
#include "platform/rooms/NetworkView.h"

namespace game {
namespace {

constexpr const char* kCall = "RemoteCreateSkyStone";
constexpr float kStoneTime = 0.25f;  // s
constexpr int kMostAtOnce = 24;

}  // namespace

void SyncBossUltronState::AtCreation() {
  SyncBossState::AtCreation();
  m_netView->Listen(kCall, platform::NetworkView::From::Owner, [this](const auto& argument) {
    CreateSkyStone(NetworkReader::Of(argument).DecompressVector2());
  });
}

void SyncBossUltronState::SendRpcCreateSkyStone(float x, float y) {
  NetworkWriter out;
  out.CompressVector2({x, y});
  m_netView->Call(kCall, out.AsArray());
}

void SyncBossUltronState::CreateSkyStone(Vec2 position) {
  // Each stone books 0.25 s, and one is dropped while more than 6 s are booked: at level time 10,
  // nothing passes once busyUntil_ is beyond 16.
  if (busyUntil_ > LevelTime() + kMostAtOnce * kStoneTime) return;
  busyUntil_ = std::max(busyUntil_, LevelTime()) + kStoneTime;
  targetBoss.As<Boss_Ultron>()->CreateRemoteSkyStone(position.x, position.y);
}

}  // namespace game
