/*
 * Names a boss only if the scene's `BossManager` holds one and the current missions give an id of
 * 0 or more; otherwise the result is empty.
 */
#include "gameplay/BossOfLevel.h"

#include "bosses/BossManager.h"
#include "gameplay/GameManager.h"
#include "progression/quests/Mission.h"
#include "progression/quests/StarMission.h"

namespace game {

std::optional<EBoss> BossOfLevel() {
  const Ref<BossManager>& bosses = Game().bossManager;
  const MissionDataLevel* missions = StarMission::CurrentLevel();
  const bool hasBoss = bosses && (bosses->Boss || bosses->Boss32);
  if (!hasBoss || !missions || missions->idBoss < 0) return std::nullopt;
  return EBoss{missions->idBoss};
}

}  // namespace game
