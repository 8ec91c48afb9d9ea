#pragma once

#include <boost/describe.hpp>

#include "core/Game.h"
#include "engine/Component.h"
#include "engine/physics/Collision.h"

namespace game {

// A block that drops when the player comes near; also the part of it that hurts, once.
class Trap2 : public Component {
 public:
  float Y = 0;  // where it comes to rest, from its parent
  float DAMAGE = 80;
  bool isParrent = false;  // this is the block
  bool isThrown = false;
  bool isStop = false;
  bool isFirst = false;  // it has hurt

  void OnUpdate();

  void EachFrame() override { OnUpdate(); }
  void Collided(const Collision& collision) override;

  BOOST_DESCRIBE_CLASS(Trap2, (), (Y, DAMAGE, isParrent, isStop), (), ())
};

}  // namespace game
