/*
 * Follows the boss out of view and back, kills it while it is away, and compares the harm done by
 * its fire with that of a plain blow. IsInView gives the answer for boss and player alike.
 */
#include "bosses/sunray/Boss_Sunray.h"

#include <gtest/gtest.h>

#include "bosses/sunray/BulletBoss4_1.h"
#include "gameplay/GameMode.h"
#include "level/InLevel.h"
#include "level/camera/CameraController.h"
#include "tests/bosses/BossArena.h"

namespace game {
namespace {

// Looks at x alone; a position right on an edge counts as outside.
bool IsInView(const Component& who) {
  const ViewPos& view = LevelCamera().viewPos;
  const float x = who.object().position().x;
  return x > view.minX && x < view.maxX;
}

TEST(Boss_SunrayTest, ComesBackIntoViewAfterADash) {
  BossArena fight(EBoss::Sun_Ray);
  fight.player->isBatTu = true;
  const auto isAway = [&fight] { return !IsInView(*fight.boss); };
  for (int dash = 0; dash < 3; ++dash) {
    ASSERT_TRUE(fight.WaitUntil(isAway, 300));
    EXPECT_TRUE(fight.WaitUntil([&] { return !isAway(); }, 1));
  }
}

TEST(Boss_SunrayTest, ItsEndIsSeenAndSoIsTheSoldierAlsoIfItWasBeyondTheEdge) {
  BossArena fight(EBoss::Sun_Ray);
  fight.player->isBatTu = true;
  // The kill has to come while the boss is out of view, or the checks below would prove nothing.
  ASSERT_TRUE(fight.WaitUntil([&] { return !IsInView(*fight.boss); }, 300));
  fight.Kill();
  fight.Wait(2.5f);
  EXPECT_TRUE(IsInView(*fight.boss));
  EXPECT_TRUE(IsInView(*fight.player));
}

TEST(Boss_SunrayTest, ItsFireTakesTheFactorOfTheDifficultyOnceMoreThanItsBlows) {
  BossArena fight(EBoss::Sun_Ray, GameMode::HARD);
  const auto fire = [&fight] { return fight.world().FindAll<BulletBoss4_1>(); };
  ASSERT_TRUE(fight.WaitUntil([&] { return fight.Heal(), !fire().empty(); }, 300));
  const auto loss = [&fight](const std::function<void()>& hurt) {
    // Both losses start from a healed player, so they can be compared.
    fight.Heal();
    const float health = fight.player->HP;
    hurt();
    return health - fight.player->HP;
  };
  // The blow is dealt by hand with the boss's own Damage, as the measure for the fire.
  const float ofBlow =
      loss([&] { fight.player->AddHealthPoint(-fight.boss->cacheEnemy->Damage, EWeapon::ROCKET); });
  const float ofFire = loss([&] {
    fire()[0]->object().SetPosition(fight.player->Origin());
    fight.Wait(2 * kFrameTime);
  });
  // The division cancels what both losses share and leaves the one extra factor, GetMode().
  EXPECT_NEAR(ofFire / ofBlow, GameMode::GetMode(), 0.01f);
}

}  // namespace
}  // namespace game
