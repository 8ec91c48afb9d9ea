#include "player/PlayerPost.h"

#include <gtest/gtest.h>

#include "AllComponents.h"
#include "tests/bosses/BossArena.h"

namespace game {
namespace {

TEST(PlayerPostTest, ABossHitsHarderWhoStaysInOnePlaceUntilHeMoves) {
  AddAllComponents();
  BossArena fight(*FindBossKind(EBoss::Ultron));
  const auto costOfABlow = [&] {
    fight.Heal();
    const float health = fight.player->HP;
    fight.player->AddHealthPoint(-1, EWeapon::NONE);
    return health - fight.player->HP;
  };
  const auto stay = [&](float seconds) {
    fight.WaitUntil([&] { return fight.Heal(), false; }, seconds);
  };
  const float usual = costOfABlow();
  stay(10);
  EXPECT_EQ(costOfABlow(), usual);
  stay(8);
  EXPECT_GT(costOfABlow(), 1.8f * usual);
  fight.world().input.SetKey(Key::Right, true);
  stay(0.5f);
  EXPECT_EQ(costOfABlow(), usual);
  fight.world().input.SetKey(Key::Right, false);

  const auto hop = [&] {
    fight.Press(Key::Space);
    stay(1.5f);
  };
  for (int hops = 0; hops < 14; ++hops) hop();
  EXPECT_GT(costOfABlow(), 1.5f * usual) << "a row of hops is no dodge";
  stay(2);
  hop();
  EXPECT_EQ(costOfABlow(), usual) << "a single one is";
}

}  // namespace
}  // namespace game
