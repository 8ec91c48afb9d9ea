/*
 * Credits one kill for each gun, then one each by axe and bomb, straight through CreditKill, and
 * checks both places where a kill lands: the killCounted listener and the mission's own counters.
 * The mission has to be there first, since its tables are read after every gun.
 */
#include "enemies/KillCredit.h"

#include "enemies/ETypeEnemy.h"
#include "progression/quests/Mission.h"
#include "tests/enemies/Fight.h"
#include "tools/ArmedGround.h"

namespace game {
namespace {

using KillCreditTest = Fight;

TEST_F(KillCreditTest, EveryGunCountsInItsTabAndEveryTankAsOne) {
  GameMode::Instance().MODE = GameMode::TUTORIAL;  // which has no stars to look for
  game.mMission = std::make_unique<StarMission::Mission>(game);
  std::vector<std::array<int, 3>> kills;
  killCounted.Replace(player, [&](const Kill& kill) {
    kills.push_back({kill.enemyKind, kill.weaponGroup, kill.weaponType});
  });
  constexpr int kTank3 = static_cast<int>(ETypeEnemy::TANK_3);
  constexpr int kTank1 = static_cast<int>(ETypeEnemy::TANK_1);
  for (const GunKind& gun : GunKinds()) {
    CreditKill(kTank3, gun.weapon);
    // A TANK_3 goes in and the listener is told TANK_1, while the mission table below still files
    // the kill under TANK_3.
    EXPECT_EQ(kills, (std::vector{std::array{kTank1, gun.isSpecial ? 1 : 0, gun.id}})) << gun.name;
    kills.clear();
    auto& guns = gun.isSpecial ? game.mMission->weaponsSpecial : game.mMission->weaponsRigle;
    EXPECT_EQ(guns[gun.id].EnemyContain[kTank3], 1) << gun.name;
  }
  CreditKill(1, EWeapon::AXE);
  CreditKill(1, EWeapon::BOMB);
  EXPECT_EQ(kills, (std::vector<std::array<int, 3>>{{1, 3, 1}, {1, -1, -1}}));
  EXPECT_EQ(game.mMission->KillEnemyByKnife, 1);
}

}  // namespace
}  // namespace game
