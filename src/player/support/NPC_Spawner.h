#pragma once

#include <boost/describe/class.hpp>

#include "core/Game.h"
#include "engine/Component.h"
#include "engine/ui/WorldLabel.h"

namespace game {

class PlayerMain;

// Puts an ally into the level, who follows the `SplineMover` on or below this object.
class NPC_Spawner final : public Component {
 public:
  int IDCharactor = 0;
  int CharactorLevel = 0;
  int IDGun1 = 0;
  int Gun1Level = 0;
  int IDKnife = 0;
  int IDGrenades = 0;
  Ref<WorldLabel> txtTask;  // tells that the ally must survive
  Ref<PlayerMain> NPC_Player;

  void Instantiate_NPC();
  void AtCreation() override { StartRoutine(WaitForLevel()); }

  BOOST_DESCRIBE_CLASS(NPC_Spawner, (),
                       (IDCharactor, CharactorLevel, IDGun1, Gun1Level, IDKnife, IDGrenades,
                        txtTask),
                       (), ())

 private:
  Routine WaitForLevel();
};

}  // namespace game
