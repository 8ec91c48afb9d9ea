#pragma once

#include <boost/describe/class.hpp>
#include <boost/describe/enum.hpp>

#include "core/Game.h"
#include "engine/Component.h"

namespace game {

class NPC_FakeControl;

// A trigger that tells the ally what to do there. Only those for jumps and fire work again.
class NPC_ActionBox final : public Component {
 public:
  enum NPC_Action { JUMP, SIT, IDLE, SHOOT, SKILL, RANDOM };
  BOOST_DESCRIBE_NESTED_ENUM(NPC_Action, JUMP, SIT, IDLE, SHOOT, SKILL, RANDOM)

  NPC_Action Action = JUMP;
  float SitTime = 2;  // s
  float IdleTime = 2;
  float ShootTime = 2;

  void AtCreation() override;
  void TriggerEntered(Collider& other) override;

  BOOST_DESCRIBE_CLASS(NPC_ActionBox, (), (Action, SitTime, IdleTime, ShootTime), (), ())

 private:
  void Tell(NPC_FakeControl& ally) const;
};

}  // namespace game
