#include "enemies/KillCredit.h"

#include "enemies/ETypeEnemy.h"
#include "progression/quests/Mission.h"
#include "tests/enemies/Fight.h"

namespace game {
namespace {

using KillCreditTest = Fight;

TEST_F(KillCreditTest, StarsKnowGunsByTheirSlotAndQuestsByTheirGroup) {
  GameMode::Instance().MODE = GameMode::TUTORIAL;  // which has no stars to look for
  game.mMission = std::make_unique<StarMission::Mission>(game);
  std::vector<std::array<int, 3>> kills;
  killCounted.Replace(player, [&](const Kill& kill) {
    kills.push_back({kill.enemyKind, kill.weaponGroup, kill.weaponType});
  });
  constexpr int kTank3 = static_cast<int>(ETypeEnemy::TANK_3);
  constexpr int kTank1 = static_cast<int>(ETypeEnemy::TANK_1);
  CreditKill(kTank3, EWeapon::SNIPER);
  CreditKill(1, EWeapon::SPREAD_GUN);
  CreditKill(1, EWeapon::AXE);
  CreditKill(1, EWeapon::BOMB);
  EXPECT_EQ(kills,
            (std::vector<std::array<int, 3>>{{kTank1, 0, 3}, {1, 1, 0}, {1, 3, 1}, {1, -1, -1}}));
  EXPECT_EQ(game.mMission->weaponsSpecial[1].EnemyContain[kTank3], 1);
  EXPECT_EQ(game.mMission->weaponsRigle[3].EnemyContain[1], 1);
  EXPECT_EQ(game.mMission->KillEnemyByKnife, 1);
}

}  // namespace
}  // namespace game
