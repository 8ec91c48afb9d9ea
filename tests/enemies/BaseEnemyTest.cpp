/*
 * Puts single enemies into the `Fight` scene and checks what carries over from hit to hit and from
 * life to life: health, the one death, strength, pace and growth. Enemies come from the manager,
 * `Play` runs the frames that bring them into view, and `AddHealthPoint` is called directly in
 * place of a shot. Where a test asks whether an enemy fights, a drop in the soldier's health is
 * the sign.
 */
#include "enemies/BaseEnemy2.h"
#include "enemies/roster/infantry/EnemyAkm.h"
#include "tests/enemies/Fight.h"

namespace game {
namespace {

using BaseEnemyTest = Fight;

constexpr EWeapon kRifle = EWeapon::M4A1;

TEST_F(BaseEnemyTest, OnlyWhatIsInViewCanBeHurtExceptByTheScript) {
  BaseEnemy& enemy = Spawn(ETypeEnemy::TANKER, {8, 0});
  const float health = enemy.HP;
  Play(0.1f);
  enemy.AddHealthPoint(-10, kRifle);
  EXPECT_EQ(enemy.HP, health);
  enemy.AddHealthPoint(-10, EWeapon::EXCEPTION);
  EXPECT_EQ(enemy.HP, health - 10);
}

TEST_F(BaseEnemyTest, ADeathIsToldAndPaidOnce) {
  BaseEnemy& enemy = Spawn(ETypeEnemy::TANKER, {3, 0});
  Play(0.1f);
  int deaths = 0;
  enemy.OnEnemyDeaded.push_back([&] { ++deaths; });
  enemy.AddHealthPoint(-enemy.HP, kRifle);  // exactly nothing left
  EXPECT_EQ(deaths, 1);
  EXPECT_TRUE(game.ListEnemy.empty());
  // Neither a direct call nor more damage may run the callback or raise the counter a second time.
  enemy.CalculatorToDie(true, false);
  enemy.AddHealthPoint(-1, kRifle);
  enemy.AddHealthPoint(-1, kRifle);
  EXPECT_EQ(deaths, 1);
  EXPECT_EQ(game.CountEnemyDie, 1);
  EXPECT_TRUE(game.ListEnemy.empty());
}

TEST_F(BaseEnemyTest, StrengthComesFromTheTableAndTheDifficulty) {
  GameMode::Instance().MODE = GameMode::HARD;
  game.Level = 59;  // the factor of the difficulty is 3 there
  const auto table = world.resources.Load<DataEVL>("Charactor/Enemies/EnemyAkm");
  // Level 1000 lies beyond the table, so the last row is used, and its health and damage are then
  // multiplied by 3.
  BaseEnemy& enemy = Spawn(ETypeEnemy::TANKER, {3, 0}, /*level=*/1000);
  EXPECT_EQ(enemy.cacheEnemyData->level, table->datas.size() - 1);
  EXPECT_FLOAT_EQ(enemy.HP, 3 * table->datas.back().hp);
  EXPECT_FLOAT_EQ(enemy.cacheEnemy->Damage, 3 * table->datas.back().damage);
}

TEST_F(BaseEnemyTest, GrowsStrongerTwiceWhileItIsSeen) {
  auto& enemy = dynamic_cast<BaseEnemy2&>(Spawn(ETypeEnemy::TANKER, {3, 0}));
  // The first step falls between 14.9 s and 15.4 s, the second before 35.4 s, and a third must not
  // come by 75.4 s.
  Play(14.9f);
  EXPECT_EQ(enemy.modeLv, 0);
  Play(0.5f);
  EXPECT_EQ(enemy.modeLv, 1);
  Play(20);
  EXPECT_EQ(enemy.modeLv, 2);
  Play(40);
  EXPECT_EQ(enemy.modeLv, 2);
}

TEST_F(BaseEnemyTest, ChemicalsSlowItOnceHoweverOftenItIsHit) {
  BaseEnemy& enemy = Spawn(ETypeEnemy::TANKER, {3, 0});
  const float speed = enemy.cacheEnemy->Speed;
  Play(0.2f);
  enemy.AddHealthPoint(-1, EWeapon::GRENADE_CHEMICAL);
  Play(2);
  // The second hit comes while the first still works: the speed stays at a half, not a quarter.
  enemy.AddHealthPoint(-1, EWeapon::GRENADE_CHEMICAL);
  Play(2);
  EXPECT_FLOAT_EQ(enemy.cacheEnemy->Speed, speed / 2);
  Play(1.1f);
  EXPECT_FLOAT_EQ(enemy.cacheEnemy->Speed, speed);
}

TEST_F(BaseEnemyTest, TheNextLifeStartsClean) {
  auto& enemy = dynamic_cast<BaseEnemy2&>(Spawn(ETypeEnemy::TANKER, {3, 0}));
  const int layer = enemy.object().layer();
  Play(0.2f);
  // No resume follows, so the next life has to bring back the pace of the animation by itself.
  enemies.OnPause();
  enemies.OnPause();  // the revive offer opens over the pause
  enemy.AddHealthPoint(-1000, EWeapon::GRENADE_ICE);
  EXPECT_NE(enemy.object().layer(), layer);  // shots pass over the dead
  enemies.OnClearEnemy();
  EXPECT_FALSE(enemy.object().isActive());

  BaseEnemy& next = Spawn(ETypeEnemy::TANKER, {-3, 0});
  // Only if the pool hands out the same object do the checks below say anything about leftovers.
  ASSERT_EQ(&next, &enemy);
  EXPECT_EQ(next.object().layer(), layer);
  EXPECT_EQ(enemy.skeletonAnimation->timeScale, 1);
  EXPECT_FALSE(enemy.isDie);
  EXPECT_TRUE(Play(10, [&] { return player.HP < 100; }));
}

TEST_F(BaseEnemyTest, OneThatIsOnlyMadeWaitsForItsStartAndTellsOfItsEnd) {
  EnemyAkm& enemy = enemies.Create<EnemyAkm>({3, 0});
  EXPECT_NE(&enemies.Create<EnemyAkm>({4, 0}), &enemy);
  EXPECT_FALSE(Play(5, [&] { return player.HP < 100; }));
  int ends = 0;
  const auto record = std::make_shared<EnemyDataInfo>();
  record->pos_x = -3;
  enemy.Start(record, [&] { ++ends; });
  EXPECT_TRUE(Play(10, [&] { return player.HP < 100; }));
  enemies.OnClearEnemy();
  // Started without a callback, so the one from the life before must not be called again.
  enemy.Start(record);
  enemies.OnClearEnemy();
  EXPECT_EQ(ends, 1);
}

}  // namespace
}  // namespace game
