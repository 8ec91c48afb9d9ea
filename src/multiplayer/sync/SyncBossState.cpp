/*
 * Keeps the copies of a boss in step between the players of a room. The owner's orders wait in a
 * queue until the shown movement has reached the frame they belong to. Hits go out from every
 * side: they are summed up locally, and sent both as differences and as a running sum, of which
 * the receiver applies only what is new. StartBoss has to run before orders, hits or a death take
 * effect, and a change of master decides anew who leads the boss.
 */
#include "multiplayer/sync/SyncBossState.h"

#include <algorithm>

#include "bosses/BossManager.h"
#include "bosses/frame/BossFrame.h"
#include "gameplay/GameManager.h"
#include "multiplayer/Room.h"
#include "multiplayer/sync/NetworkReader.h"
#include "multiplayer/sync/NetworkWriter.h"
#include "platform/rooms/NetworkFollower.h"

namespace game {
namespace {

using platform::NetworkView;

constexpr float kLargestHalf = 65504;
constexpr const char* kHitsSoFar = "RemoteHitsSoFar";

}  // namespace

void SyncBossState::AtCreation() {
  m_netView = object().Find<NetworkView>();
  targetBoss = object().Find<BossFrame>();
  follower_ = object().Find<platform::NetworkFollower>();
  BossManager& bosses = *Game().bossManager;
  bosses.Boss = targetBoss;
  bosses.PlaceBoss();  // before anybody sees him where he was made
  Room().masterSwitched.Add(this, &SyncBossState::OnMasterClientSwitched);
  Listen();
}

void SyncBossState::Listen() {
  m_netView->Listen("RemoteBoss_ChanState", NetworkView::From::Owner, [this](const auto& argument) {
    NetworkReader in = NetworkReader::Of(argument);
    const int state = in.ReadInt32();
    const int target = in.ReadInt32();
    // Stamped with the frame of the latest news, so that the order waits until that frame is
    // shown. Without a follower there is nothing to wait for.
    if (IsInit) orders_.push_back({follower_ ? follower_->FrameOfNews() : 0, state, target});
  });
  m_netView->Listen("RemoteAddHealthPoint", NetworkView::From::Anybody,
                    [this](const auto& argument) {
                      // Only losses count, so the sum can only fall. It grows even before the boss
                      // has started, and hits heard early are then made good with the next report.
                      FollowHits(heard_ += std::min(NetworkReader::Of(argument).ReadHalf(), 0.0f));
                    });
  m_netView->Listen(kHitsSoFar, NetworkView::From::Anybody, [this](const auto& argument) {
    FollowHits(NetworkReader::Of(argument).ReadSingle());
  });
  m_netView->Listen("RemoteBoss_Die", NetworkView::From::Anybody, [this](const auto&) {
    if (IsInit) targetBoss->Die();
  });
}

void SyncBossState::EachFrame() {
  if (!IsInit && Game().isInit) StartBoss();
  // A beam hits in every frame.
  if (world().frameNumber() % NetworkView::kFramesPerStream == 0) ReportHits();
  // Each copy falls by itself.
  if (!IsInit) return;
  FollowOrders();
  if (targetBoss->IsDead() && follower_) follower_->Switch(false);
}

void SyncBossState::FollowOrders() {
  // Only the front is tested: an order not yet due holds back those behind it, which keeps them in
  // sequence.
  while (!orders_.empty() && (!follower_ || follower_->HasShown(orders_.front().frame))) {
    targetBoss->FollowState(orders_.front().state, orders_.front().target);
    orders_.pop_front();
  }
}

// Everything is hooked up before CreateBoss, so that whatever the boss does from then on already
// finds its way to the others.
void SyncBossState::StartBoss() {
  IsInit = true;
  targetBoss->IsRemoteBoss = !m_netView->IsMine();
  targetBoss->syncState = *this;
  // Hits are only gathered here; ReportHits sends them together, under the weapon of the last one.
  targetBoss->AddHealthPointAction = [this](float hp, EWeapon weapon) {
    dealt_ += hp;
    lastWeapon_ = weapon;
  };
  Game().bossManager->CreateBoss();
}

void SyncBossState::OnMasterClientSwitched() {
  if (!IsInit) return;
  // Orders still waiting came from the former owner and no longer hold.
  orders_.clear();
  if (!Room().IsMaster()) {
    // A new master takes over only if his boss was a remote one until now; one who led him already
    // just goes on.
    targetBoss->IsRemoteBoss = true;
  } else if (targetBoss->IsRemoteBoss) {
    targetBoss->TakeOver();
  }
}

// On a bad line one lost hit holds up all later ones for seconds, so their sum goes ahead of them.
void SyncBossState::ReportHits() {
  if (dealt_ == 0) return;
  // The difference goes out once: with -10 dealt and -6 reported, it is -4. The sum below is
  // repeated in every report, so a lost one is made up for by the next.
  if (dealt_ != reported_)
    SendRpcAddHealthPoint(dealt_ - std::exchange(reported_, dealt_), lastWeapon_);
  NetworkWriter out;
  out.Write(dealt_);
  m_netView->Call(kHitsSoFar, out.AsArray(), NetworkView::Target::OthersAtOnce);
}

void SyncBossState::FollowHits(float total) {
  // Differences and sums both end up here, and whichever is ahead counts. After -6, a total of -10
  // applies -4; a late -8 is then ignored, so no hit counts twice.
  if (IsInit && total < followed_) targetBoss->FollowHit(total - std::exchange(followed_, total));
}

void SyncBossState::SendRpcChanState(int state, int targetActorNumber) {
  NetworkWriter out;
  out.WritePackedUInt32(state);
  out.WritePackedUInt32(targetActorNumber);
  m_netView->Call("RemoteBoss_ChanState", out.AsArray());
}

void SyncBossState::SendRpcAddHealthPoint(float hp, EWeapon weapon) {
  NetworkWriter out;
  // WriteHalf would turn a hit of 65536 or more into infinity, which the reader refuses with an
  // exception.
  out.WriteHalf(std::max(hp, -kLargestHalf));
  out.WritePackedUInt32(static_cast<std::uint32_t>(weapon));
  m_netView->Call("RemoteAddHealthPoint", out.AsArray(), NetworkView::Target::OthersBuffered);
}

void SyncBossState::SendRpc_Die() {
  m_netView->Call("RemoteBoss_Die", {}, NetworkView::Target::OthersBuffered);
}

}  // namespace game
