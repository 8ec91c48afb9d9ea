#pragma once

#include <boost/describe/class.hpp>

#include "core/Game.h"
#include "engine/Component.h"
#include "engine/Math.h"

namespace platform {
class NetworkView;
}

namespace game {

class RocketPlayer;

// Lets the partner see a rocket start, fly and burst. Only its owner's does harm.
class SyncRocketPlayer : public Component {
 public:
  static constexpr const char* kTemplate = "GameObject/Bullet/Rocket_Online";

  bool IsRemote = false;

  static SceneObject& CreateRocket();  // on every machine of the room, switched off
  void SendRpc_Init(Vec2 position) const;
  void SendRpc_ExplosiveBullet() const;

  void AtCreation() override;
  void EachFrame() override;

  BOOST_DESCRIBE_CLASS(SyncRocketPlayer, (), (), (), ())

 private:
  void InitOnlineRocket(Vec2 position);
  void Explode();

  Ref<platform::NetworkView> m_netView;
  Ref<RocketPlayer> targetRocket;
  bool isWaiting_ = false;  // unseen, until his first steps are known
  float timeLeft_ = 0;      // s that the copy may still fly
};

}  // namespace game
