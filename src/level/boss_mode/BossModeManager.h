#pragma once

#include <boost/describe/class.hpp>

#include "core/InScene.h"
#include "engine/Component.h"

namespace game {

class BossModeMap;

// Fills the empty scene of boss mode with the arena and the boss that the player has chosen.
class BossModeManager : public Component, public InScene<BossModeManager> {
 public:
  Ref<BossModeMap> map;

  void Load() { StartRoutine(LoadMap()); }

  void AtCreation() override;

  BOOST_DESCRIBE_CLASS(BossModeManager, (), (Load), (), ())

 private:
  Routine LoadMap();
  void ApplyMap() const;
};

}  // namespace game
