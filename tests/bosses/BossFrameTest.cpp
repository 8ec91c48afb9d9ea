#include "bosses/frame/BossFrame.h"

#include <gtest/gtest.h>

#include "AllComponents.h"
#include "engine/skeleton/Skeleton.h"
#include "level/camera/CameraController.h"
#include "tests/bosses/BossArena.h"

namespace game {
namespace {

TEST(BossFrameTest, TheViewMakesRoomForTheEndOfOneWhoRanOutOfIt) {
  AddAllComponents();
  BossArena fight(EBoss::T_REX);
  const CameraController& camera = *CameraController::Instance();
  fight.WoundTo(0.5f);
  ASSERT_TRUE(fight.WaitUntil(
      [&] { return fight.Heal(), fight.boss->GetPosition().x < camera.viewPos.minX; }, 120));
  fight.Kill();
  fight.Wait(1.5f);
  const auto [min, max] = fight.boss->skeletonAnimation->Bounds();
  EXPECT_GT(min.x, camera.viewPos.minX);
  EXPECT_LT(max.x, camera.viewPos.maxX);
}

}  // namespace
}  // namespace game
