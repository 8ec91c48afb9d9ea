/*
 * Runs the spider on a ProvingGround in both its roles. Created from its template and switched on,
 * it goes with the camera and strikes the soldier without being listed as an enemy; Init() then
 * begins its entrance as a boss.
 */
#include "bosses/super_spider/Boss_SuperSpider.h"

#include <gtest/gtest.h>

#include "AllComponents.h"
#include "engine/data/SceneFiles.h"
#include "gameplay/GameManager.h"
#include "level/camera/CameraController.h"
#include "player/PlayerMain.h"
#include "tools/ProvingGround.h"

namespace game {
namespace {

TEST(Boss_SuperSpiderTest, BeforeItsFightItFollowsTheViewAndStrikesOutOfReach) {
  AddAllComponents();
  ProvingGround ground;
  // A reference, so it still gives the camera's middle after the camera has moved.
  const float& middle = LevelCamera().camPos.x;
  const Ref<SceneObject> spider = CreateFromTemplate("GameObject/Boss_SuperSpider");
  spider->SetPosition({middle - 9, ground.soldier().GetPosition().y});
  spider->Switch(true);

  const float health = ground.soldier().HP;
  ASSERT_TRUE(ground.WaitUntil([&] { return ground.soldier().HP < health; }, 10));
  // It began 9 units to the left, so being this near the middle means that it caught up with the
  // view.
  EXPECT_NEAR(spider->position().x, middle, 0.2f);
  EXPECT_TRUE(Game().ListEnemy.empty());

  const Ref<Boss_SuperSpider> boss = spider->Find<Boss_SuperSpider>();
  boss->Init();
  ground.Wait(1);  // the strike under way must not break into its entrance
  EXPECT_EQ(boss->state(), Boss_SuperSpider::EState::XuatHien1);
  EXPECT_TRUE(boss->skeletonAnimation->IsPlaying(0, "climb"));
}

}  // namespace
}  // namespace game
