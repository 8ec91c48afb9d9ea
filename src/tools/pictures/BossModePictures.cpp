// The form of boss mode, a fight with its pause and its result, and the tutorial.
#include "bosses/frame/BossFrame.h"
#include "core/Bootstrap.h"
#include "core/data/SceneString.h"
#include "core/persistence/ProfileManager.h"
#include "gameplay/GameState.h"
#include "level/boss_mode/BossModeProfile.h"
#include "tools/BossFight.h"
#include "tools/pictures/FormPictures.h"

namespace game {
namespace {

// The boss must be chosen before the scene starts. The five seconds count from when the game runs,
// not from loading.
void BeginFight(Session& game) {
  PrepareBossFight(*FindBossKind(EBoss::Ultron));
  game.Start(SceneString::BOSS_MODE);
  game.WaitUntil(IsGameRunning);
  game.Wait(5);
}

void BeginTutorial(Session& game) {
  game.Start(SceneString::TUTORIAL);
  game.WaitUntil(IsGameRunning);
  game.Wait(3);
}

// Needs a game that already runs, so the callers begin a fight or the tutorial first.
void Pause(Session& game) {
  game.Press(Key::Back);
  game.Wait(1);
}

}  // namespace

// Only fills the album; a scene starts when its sitting is taken. Each sitting begins its own
// fight or tutorial, so they can be taken in any order.
void BossModePictures(Album& album) {
  AddForm(album, "BossMode", [](Session& game) {
    Bootstrap::CatchUp();
    auto& profiles = ProfileManager::bossModeProfile->bossProfiles;
    // Unlocked before the form starts, so that it opens with both difficulties available for this
    // boss.
    for (const int difficulty : {GameMode::NORMAL, GameMode::HARD})
      profiles[static_cast<int>(EBoss::Ultron)].SetUnlock(difficulty, true);
    game.Start(SceneString::UIBOSSMODE);
  });
  AddForm(album, "BossModeFight", BeginFight);
  AddForm(album, "BossModePause", [](Session& game) {
    BeginFight(game);
    Pause(game);
  });
  AddForm(album, "TutorialLevel", BeginTutorial);
  AddForm(album, "TutorialLevelPause", [](Session& game) {
    BeginTutorial(game);
    Pause(game);
  });
  AddForm(album, "BossModeWon", [](Session& game) {
    BeginFight(game);
    // Ends the fight at once instead of playing it out; the wait then gives the result time to
    // open.
    BossOfScene()->Die();
    game.Wait(8);
  });
}

}  // namespace game
