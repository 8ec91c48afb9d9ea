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
  std::array<int, 3> last;
  killCounted.Replace(player, [&](const Kill& kill) {
    last = {kill.enemyKind, kill.weaponGroup, kill.weaponType};
  });
  constexpr int kTank3 = static_cast<int>(ETypeEnemy::TANK_3);
  constexpr int kTank1 = static_cast<int>(ETypeEnemy::TANK_1);
  for (const GunKind& gun : GunKinds()) {
    CreditKill(kTank3, gun.weapon);
    EXPECT_EQ(last, (std::array{kTank1, gun.isSpecial ? 1 : 0, gun.id})) << gun.name;
    auto& guns = gun.isSpecial ? game.mMission->weaponsSpecial : game.mMission->weaponsRigle;
    EXPECT_EQ(guns[gun.id].EnemyContain[kTank3], 1) << gun.name;
  }
  CreditKill(1, EWeapon::AXE);
  EXPECT_EQ(last, (std::array{1, 3, 1}));
  EXPECT_EQ(game.mMission->KillEnemyByKnife, 1);
  CreditKill(1, EWeapon::BOMB);
  EXPECT_EQ(last, (std::array{1, -1, -1}));
}

}  // namespace
}  // namespace game
