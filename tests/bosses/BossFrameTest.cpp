/*
 * Checks where the view ends up after a boss dies: it has to take in the boss, and in one case the
 * soldier too, yet stay put if all is seen already. Each test begins a fight, lets it reach the
 * wanted situation, kills the boss and measures 1.5 s later.
 */
#include "bosses/frame/BossFrame.h"

#include <gtest/gtest.h>

#include "AllComponents.h"
#include "engine/ui/Image.h"
#include "gameplay/HUDManager.h"
#include "level/camera/CameraController.h"
#include "tests/bosses/BossArena.h"

namespace game {
namespace {

TEST(BossFrameTest, TheViewMakesRoomForTheEndOfOneWhoRanOutOfIt) {
  AddAllComponents();
  BossArena fight(EBoss::T_REX);
  const CameraController& camera = LevelCamera();
  fight.WoundTo(0.5f);
  // At half health the third that stands for everything above two thirds is already empty.
  EXPECT_EQ(Game().hudManager->arrLineBloodBoss.front()->fillAmount, 0) << "the first third";
  // Healing in every frame keeps the soldier in the fight until the boss has passed the left edge.
  ASSERT_TRUE(fight.WaitUntil(
      [&] { return fight.Heal(), fight.boss->GetPosition().x < camera.viewPos.minX; }, 120));
  fight.Kill();
  fight.Wait(1.5f);
  for (const Ref<SceneObject>& point : fight.boss->tfTarget) {
    EXPECT_GT(point->position().x, camera.viewPos.minX);
    EXPECT_LT(point->position().x, camera.viewPos.maxX);
  }
}

TEST(BossFrameTest, TheViewWidensForOneWhoFellFarFromTheSoldier) {
  AddAllComponents();
  BossArena fight(EBoss::Spider_Toxic);
  const ViewPos& view = LevelCamera().viewPos;
  const auto isSeen = [&view](const Component& who) {
    const float x = who.object().position().x;
    return x > view.minX && x < view.maxX;
  };
  fight.player->isBatTu = true;
  ASSERT_TRUE(fight.WaitUntil([&] { return !isSeen(*fight.boss); }, 120));
  // The soldier goes one unit inside the edge opposite the boss, so the view has to widen to hold
  // both.
  const bool isLeft = fight.boss->GetPosition().x < view.minX;
  fight.player->object().SetPosition(
      {isLeft ? view.maxX - 1 : view.minX + 1, fight.player->GetPosition().y});
  fight.Kill();
  fight.Wait(1.5f);
  EXPECT_TRUE(isSeen(*fight.boss));
  EXPECT_TRUE(isSeen(*fight.player));
}

// His beam, which only some of his clips show, reaches far beyond the view.
TEST(BossFrameTest, TheViewStaysWhereAllOfHimIsSeen) {
  AddAllComponents();
  BossArena fight(EBoss::Ultron);
  fight.Wait(1);
  const CameraController& camera = LevelCamera();
  const float before = camera.camPos.x;
  fight.Kill();
  fight.Wait(1.5f);
  EXPECT_NEAR(camera.camPos.x, before, 0.2f);
}

}  // namespace
}  // namespace game
