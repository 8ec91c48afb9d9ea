/*
 * Wounds the scorpion to half its health amid an attack and moves it out of view, then expects
 * Stun_1 to begin out there and Stun_2 only once it is back within the arena's right bound.
 */
#include "bosses/scorpion/Boss_Mechanical_Scorpion.h"

#include <gtest/gtest.h>

#include "level/camera/Arena.h"
#include "tests/bosses/BossArena.h"

namespace game {
namespace {

TEST(Boss_Mechanical_ScorpionTest, IsStunnedWhereItIsSeen) {
  using enum Boss_Mechanical_Scorpion::EState;
  BossArena arena(EBoss::Mechanical_Scorpion);
  const auto& scorpion = dynamic_cast<const Boss_Mechanical_Scorpion&>(*arena.boss);
  const auto isIn = [&](Boss_Mechanical_Scorpion::EState state) {
    // Healing at each check keeps the player alive through a wait of up to 120 s.
    arena.Heal();
    return scorpion.state() == state;
  };
  ASSERT_TRUE(arena.WaitUntil([&] { return isIn(Attack_Lan_2); }, 120));
  arena.WoundTo(0.5f);
  arena.boss->object().SetPosition({Arena::Middle() + 12, scorpion.GetPosition().y});
  ASSERT_TRUE(arena.WaitUntil([&] { return isIn(Stun_1); }, 1));
  EXPECT_FALSE(scorpion.isInCamera);
  ASSERT_TRUE(arena.WaitUntil([&] { return isIn(Stun_2); }, 1));
  EXPECT_LT(scorpion.GetPosition().x, Arena::Bounds().max.x);
}

}  // namespace
}  // namespace game
