#pragma once

#include <boost/describe/class.hpp>
#include <vector>

#include "core/Game.h"
#include "engine/Component.h"

namespace game {

class BaseEnemy;

// Remembers the enemies that walked into it. When it is gone, they think again.
class WallResetAIEnemy : public Component {
 public:
  std::vector<Ref<BaseEnemy>> ListBaseEnemy;

  void TriggerEntered(Collider& other) override;
  void WhenSwitchedOff() override;

  BOOST_DESCRIBE_CLASS(WallResetAIEnemy, (), (), (), ())
};

}  // namespace game
