/*
 * Plays an owner's rocket on the partner's machine. The first call resets the copy and leaves it
 * unseen, the follower then moves it, and the launch is shown once that movement has begun. The
 * last call shows the burst, or the copy switches itself off when its time is up.
 */
#include "multiplayer/sync/SyncRocketPlayer.h"

#include "multiplayer/Room.h"
#include "multiplayer/sync/NetworkReader.h"
#include "multiplayer/sync/NetworkWriter.h"
#include "platform/rooms/NetworkFollower.h"
#include "weapons/projectiles/RocketPlayer.h"

namespace game {
namespace {

using platform::NetworkView;

constexpr float kLongestFlight = 4;  // s: its owner's may be cleared away without a word

}  // namespace

SceneObject& SyncRocketPlayer::CreateRocket() {
  const Ref<SceneObject> rocket = Rooms::Instance().Instantiate(kTemplate, {});
  rocket->Switch(false);
  return *rocket;
}

void SyncRocketPlayer::AtCreation() {
  m_netView = object().Find<NetworkView>();
  targetRocket = object().Find<RocketPlayer>();
  targetRocket->syncRocketPlayer = *this;
  IsRemote = !m_netView->IsMine();
  m_netView->Listen("RemoteRocket_Init", NetworkView::From::Owner, [this](const auto& argument) {
    InitOnlineRocket(NetworkReader::Of(argument).DecompressVector2());
  });
  m_netView->Listen("RemoteRocket_ExplosiveBullet", NetworkView::From::Owner,
                    [this](const auto&) { Explode(); });
}

void SyncRocketPlayer::EachFrame() {
  if (!IsRemote) return;
  if (isWaiting_ && object().Find<platform::NetworkFollower>()->IsUnderWay()) {
    isWaiting_ = false;
    targetRocket->ShowLaunch(/*rank=*/0);
  }
  if ((timeLeft_ -= FrameTime()) <= 0) object().Switch(false);
}

void SyncRocketPlayer::SendRpc_Init(Vec2 position) const {
  NetworkWriter out;
  out.CompressVector2(position);
  m_netView->Call("RemoteRocket_Init", out.AsArray());
}

void SyncRocketPlayer::SendRpc_ExplosiveBullet() const {
  m_netView->Call("RemoteRocket_ExplosiveBullet");
}

// The same object can fly again, so the follower forgets the former flight before the new position
// is set. Otherwise old steps could pull the rocket back.
void SyncRocketPlayer::InitOnlineRocket(Vec2 position) {
  object().Switch(false);
  object().Find<platform::NetworkFollower>()->Forget();
  object().SetPosition(position);
  object().Switch(true);
  // The looks stay hidden until EachFrame sees the follower under way.
  for (const Ref<SceneObject>& look : targetRocket->bullets) look->Switch(false);
  isWaiting_ = true;
  timeLeft_ = kLongestFlight;
}

void SyncRocketPlayer::Explode() {
  // A copy whose 4 s ran out is already off, and a burst told later is ignored.
  if (!object().isSwitchedOn()) return;
  // Comes before the effect, so that the burst does not appear where the copy was lagging.
  object().Find<platform::NetworkFollower>()->CatchUp();
  targetRocket->ShowEffectExplosiveBullet();
}

}  // namespace game
