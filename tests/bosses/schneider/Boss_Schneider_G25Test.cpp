/*
 * Asks the static AttackAfter for the next weapon, given the last one, a distance and both sides
 * of a coin toss.
 */
#include "bosses/schneider/Boss_Schneider_G25.h"

#include <gtest/gtest.h>

namespace game {
namespace {

TEST(Boss_Schneider_G25Test, ChoosesItsWeaponByDistanceAndByTheLastOne) {
  using enum Boss_Schneider_G25::EState;
  struct Case {
    Boss_Schneider_G25::EState last;
    float distance;
    Boss_Schneider_G25::EState heads, tails;
  };
  // A distance of 3 is still near and 3.1 is far: after Attack_Rocket the toss decides only at 3.
  // Equal columns mean that it makes no difference.
  constexpr Case kCases[] = {
      {Attack_Laser, 3.1f, Attack_MainGun, Attack_Rocket},
      {Attack_MachineGun, 3, Attack_Rocket, Attack_Rocket},
      {Attack_MainGun, 3.1f, Aim_MachineGun, Aim_MachineGun},
      {Attack_Rocket, 3.1f, Aim_Laser, Aim_Laser},
      {Attack_Rocket, 3, Aim_MachineGun, Aim_Laser},
  };
  for (const Case& c : kCases) {
    EXPECT_EQ(Boss_Schneider_G25::AttackAfter(c.last, c.distance, true), c.heads);
    EXPECT_EQ(Boss_Schneider_G25::AttackAfter(c.last, c.distance, false), c.tails);
  }
}

}  // namespace
}  // namespace game
