/*
 * Steps the shield by hand with UpdateObject through two lives, from growing to shrinking away.
 * The second life must begin with full health and a single entry in ListEnemy, as the first did.
 */
#include "bosses/unused/KhienBoss1_2.h"

#include <gtest/gtest.h>

#include "tests/bosses/BossArena.h"

namespace game {
namespace {

TEST(KhienBoss1_2Test, GrowsShrinksAwayAndComesBackWhole) {
  BossArena fight(EBoss::Ultron);
  KhienBoss1_2& shield = fight.world().Create("Shield").Add<KhienBoss1_2>();
  const auto step = [&shield](int frames) {
    while (frames-- > 0) shield.UpdateObject(kFrameTime);
  };
  for (int life = 0; life < 2; ++life) {
    shield.InitObject({1, 0}, /*flip=*/true);
    EXPECT_EQ(shield.HP, 10000);
    step(28);
    EXPECT_EQ(shield.object().localScale().x, 1);
    // The damage makes the check for 10000 in the next life a real one, since InitObject has to
    // refill it.
    shield.AddHealthPoint(-500, EWeapon::EXCEPTION);
    EXPECT_EQ(std::ranges::count(Game().ListEnemy, Ref<BaseEnemy>(shield)), 1);
    shield.Off();
    step(30);
    EXPECT_FALSE(shield.isInit);
    EXPECT_EQ(std::ranges::count(Game().ListEnemy, Ref<BaseEnemy>(shield)), 0);
  }
}

}  // namespace
}  // namespace game
