/*
 * Holds the trigger of a laser from the start and looks at the bunker when it first loses health:
 * by then it may not be in Open.
 */
#include "bosses/war_bunker/Boss_WarBunker.h"

#include <gtest/gtest.h>

#include "tests/bosses/BossArena.h"
#include "tools/ArmedGround.h"

namespace game {
namespace {

TEST(Boss_WarBunkerTest, NotEvenALaserHurtsItWhileItOpens) {
  BossArena fight(EBoss::War_Bunker);
  DropGun(*std::ranges::find(GunKinds(), EWeapon::LASER, &GunKind::weapon));
  fight.Act([](Input& input) { input.SetKey(Key::X, true); });
  const Boss_WarBunker& bunker = *fight.boss.As<Boss_WarBunker>();
  ASSERT_TRUE(fight.WaitUntil([&] { return bunker.HP < bunker.MaxHP(); }));
  EXPECT_NE(bunker.state(), Boss_WarBunker::EState::Open);
}

}  // namespace
}  // namespace game
