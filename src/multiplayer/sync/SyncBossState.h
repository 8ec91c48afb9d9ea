#pragma once

#include <boost/describe/class.hpp>
#include <deque>

#include "core/Game.h"
#include "engine/Component.h"

namespace platform {
class NetworkFollower;
class NetworkView;
}  // namespace platform

namespace game {

class BossFrame;
enum class EWeapon : int;

// Makes one boss of its copies in a co-op match. The master's copy draws the states and the others
// follow; each player reports the hits on his own, and the first one to die tells the rest.
class SyncBossState : public Component {
 public:
  bool IsInit = false;

  void SendRpcChanState(int state, int targetActorNumber);
  void SendRpcAddHealthPoint(float hp, EWeapon weapon);
  void SendRpc_Die();

  void AtCreation() override;
  void EachFrame() override;

  BOOST_DESCRIBE_CLASS(SyncBossState, (), (), (), ())

 protected:
  Ref<platform::NetworkView> m_netView;
  Ref<BossFrame> targetBoss;

 private:
  // From the master, to be followed once his boss is shown where he gave it.
  struct Order {
    double frame;
    int state;
    int target;
  };

  void Listen();
  void FollowOrders();
  void StartBoss();
  void OnMasterClientSwitched();
  void ReportHits();
  void FollowHits(float total);

  Ref<platform::NetworkFollower> follower_;  // absent where the boss stays in his place
  std::deque<Order> orders_;

  // Changes of health, so none is above 0
  float dealt_ = 0;     // here
  float reported_ = 0;  // of that
  float heard_ = 0;     // from the partner, hit by hit
  float followed_ = 0;  // of what he has dealt
  EWeapon lastWeapon_{};
};

class SyncBossIronMechState final : public SyncBossState {
  BOOST_DESCRIBE_CLASS(SyncBossIronMechState, (SyncBossState), (), (), ())
};

class SyncBossHeavyMechState final : public SyncBossState {
  BOOST_DESCRIBE_CLASS(SyncBossHeavyMechState, (SyncBossState), (), (), ())
};

}  // namespace game
