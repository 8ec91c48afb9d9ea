#include "tools/UnseenWindow.h"

#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include "AllComponents.h"
#include "bosses/BossKinds.h"
#include "engine/draw/Texture.h"
#include "tools/BossFight.h"
#include "tools/Playthrough.h"
#include "tools/ScriptedPlayer.h"
#include "tools/levels/LevelTrial.h"

namespace game {
namespace {

TEST(TallySurfaceTest, CountsWhatIsInsideTheClipAsOftenAsItIsPainted) {
  TallySurface& tally = *new TallySurface({200, 100});
  Screen screen{std::unique_ptr<Surface>(&tally)};
  screen.Look({}, {{0, 0}, {1, 1}});
  const Sprite square{.size = {1, 1}};
  screen.DrawSprite(square, Affine::Of({0, 0.5f}, 0, {1, 1}));      // half of it is outside
  screen.DrawSprite(square, Affine::Of({0.5f, 0.5f}, 45, {2, 2}));  // covers all
  screen.PushClip({{0, 0}, {0.25f, 1}});
  screen.DrawSprite(square, Affine::Of({0.5f, 0.5f}, 0, {1, 1}));
  screen.PopClip();
  EXPECT_NEAR(tally.painted, 10'000 + 20'000 + 5'000, 1);
}

// What these bosses send out has art that nothing else there shows. The second one is switched off
// until the soldier comes near.
TEST(UnseenWindowTest, AllPagesOfAFightAreThereBeforeItsLoadingPanelGoes) {
  AddAllComponents();
  for (const std::string scene : {"BossModePlay", "Level 10"}) {
    UnseenWindow window;
    Playthrough game(/*seed=*/1, std::make_shared<ScriptedPlayer>());
    if (scene == "BossModePlay") {
      PrepareBossFight(*FindBossKind("Spider_Toxic"));
    } else {
      PrepareLevel(scene);
    }
    game.beforeFrame = [&] { window.Follow(game.world()); };
    game.Start(scene);
    while (game.Frame()) HealSoldier();
    EXPECT_THAT(window.latePages(), testing::IsEmpty());
    EXPECT_GT(window.Draw(game.world()).screens, 1);
  }
}

}  // namespace
}  // namespace game
