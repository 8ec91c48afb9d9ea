/*
 * Checks boss arenas on screens of several shapes: the soldier must be able to run equally far on
 * each, the view must show the whole arena, and on a narrow screen his feet must be above the
 * touch stick. StartFight plays a scene up to the boss fight, and from there a Runner holds the
 * keys.
 */
#include "level/camera/Arena.h"

#include <gtest/gtest.h>

#include "AllComponents.h"
#include "bosses/iron_mech/Boss1_6.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Fingers.h"
#include "engine/ui/TouchStick.h"
#include "engine/ui/UiRect.h"
#include "gameplay/GameState.h"
#include "level/InLevel.h"
#include "level/camera/CameraController.h"
#include "player/PlayerMain.h"
#include "player/controls/ControlManager.h"
#include "player/controls/OptionControl.h"
#include "tools/BossFight.h"
#include "tools/Playthrough.h"

namespace game {
namespace {

// Holds left for a negative `way` and right for a positive one; 0 lets both go.
struct Runner : InputSource {
  void Poll(Input& input) override {
    input.SetKey(Key::Left, way < 0);
    input.SetKey(Key::Right, way > 0);
  }
  int way = 0;
};

PlayerMain& StartFight(Playthrough& game, EBoss boss) {
  const BossKind& kind = *FindBossKind(boss);
  PrepareBossFight(kind);
  game.Start(std::string(kind.scene));
  while (game.Frame() && !FightingBoss()) {
  }
  return LocalSoldier();
}

TEST(ArenaTest, GivesTheSoldierTheSameGroundOnEveryScreenAndIsSeenWhole) {
  AddAllComponents();
  for (const EBoss boss : {EBoss::U_F_O, EBoss::Iron_Mech}) {
    for (const Vec2 screen : kScreens) {
      const auto runner = std::make_shared<Runner>();
      Playthrough game(/*seed=*/1, runner, screen);
      PlayerMain& soldier = StartFight(game, boss);
      if (const Ref<Boss1_6> mech = BossOfScene().As<Boss1_6>()) mech->FixCamera();  // it widens
      const auto runTo = [&](int way) {
        runner->way = way;
        for (int frame = 0; frame < 400; ++frame) {
          // Set anew in every frame, so that nothing in the game can end it during the run.
          soldier.isBatTu = true;
          game.Frame();
        }
        return soldier.GetPosition().x;
      };
      const float toLeft = runTo(-1), toRight = runTo(1);
      const auto [min, max] = Arena::Bounds();
      // His position is his middle, which stops this far short of the arena's edge.
      constexpr float kBody = 0.8f;
      EXPECT_NEAR(toLeft, min.x + kBody, 0.2f) << static_cast<int>(boss) << screen.x;
      EXPECT_NEAR(toRight, max.x - kBody, 0.2f) << static_cast<int>(boss) << screen.x;
      const ViewPos& view = LevelCamera().viewPos;
      constexpr float kHair = 0.1f;
      EXPECT_TRUE(view.minX < min.x + kHair && view.maxX > max.x - kHair &&
                  view.minY < min.y + kHair && view.maxY > max.y - kHair)
          << static_cast<int>(boss) << screen.x;
    }
  }
}

TEST(ArenaTest, OnANarrowScreenTheSoldierStandsAboveTheStick) {
  AddAllComponents();
  const Vec2 screen = kScreens[2];
  Playthrough game(/*seed=*/1, nullptr, screen);
  const PlayerMain& soldier = StartFight(game, EBoss::T_REX);
  while (!IsGameRunning()) game.Frame();
  const TouchStick& stick = *ControlManager::Instance()->Current().MoveStick();
  // Half the stick's width, turned from canvas units into pixels by the ratio of the heights,
  // because the feet and the stick's centre are compared in pixels.
  const float radius = stick.rect().Width() / 2 * screen.y / Canvas::kHeight;
  const float feet = LevelCamera().mCamera->WorldToView(soldier.GetPosition()).y * screen.y;
  EXPECT_GT(feet, Fingers::PixelsOf(stick.object()).y + radius);
}

}  // namespace
}  // namespace game
