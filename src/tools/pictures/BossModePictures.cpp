// The form of boss mode, and the result of a fight.
#include "bosses/frame/BossFrame.h"
#include "core/Bootstrap.h"
#include "core/data/SceneString.h"
#include "core/persistence/ProfileManager.h"
#include "gameplay/GameState.h"
#include "level/boss_mode/BossModeProfile.h"
#include "tools/BossFight.h"
#include "tools/pictures/FormPictures.h"

namespace game {

void BossModePictures(const std::filesystem::path& folder, std::string_view only) {
  ShootForm(folder, only, "BossMode", [](Session& game) {
    Bootstrap::CatchUp();
    auto& profiles = ProfileManager::bossModeProfile->bossProfiles;
    for (const int difficulty : {GameMode::NORMAL, GameMode::HARD})
      profiles[static_cast<int>(EBoss::Ultron)].SetUnlock(difficulty, true);
    game.Start(SceneString::UIBOSSMODE);
  });
  ShootForm(folder, only, "BossModeWon", [](Session& game) {
    PrepareBossFight(*FindBossKind(EBoss::Ultron));
    game.Start(SceneString::BOSS_MODE);
    game.WaitUntil(IsGameRunning);
    game.Wait(5);
    BossOfScene()->Die();
    game.Wait(8);
  });
}

}  // namespace game
