#include "tools/Escort.h"

#include "gameplay/GameState.h"
#include "level/InLevel.h"
#include "player/PlayerInput.h"
#include "player/PlayerMain.h"
#include "tools/BossFight.h"
#include "tools/levels/LevelTrial.h"

namespace game {

void Escort::Poll(Input& input) {
  if (hasArrived_) return fighter_->Poll(input);
  KeepSoldierGoing();
  guide_->Poll(input);
  if (!IsGameRunning() || !FightingBoss()) return;
  HealSoldier();
  // What he found on the way stays in its holster.
  LocalSoldier()._PlayerInput->SwitchGun(/*isDefault=*/true);
  hasArrived_ = true;
  for (const Key key : {Key::Left, Key::Right, Key::Down, Key::Space, Key::C, Key::X})
    input.SetKey(key, false);
}

}  // namespace game
