/*
 * Checks how foot soldiers move and arrive: holding a place, turning at pits, falling, dropping
 * in, ledges and ice. Tests set a marker or prop from a template, spawn an enemy near it and let
 * time pass. They then look at its position, or at whether the soldier was hurt. `Range` serves
 * where the whole way matters and not just its end.
 */
#include "enemies/Infantry.h"

#include <algorithm>

#include "level/camera/CameraController.h"
#include "tests/enemies/Fight.h"

namespace game {
namespace {

class InfantryTest : public Fight {
 protected:
  // The way he has gone after a while.
  std::pair<float, float> Range(const BaseEnemy& enemy, float seconds) {
    // Begins with the present place, so one who never moves gives two equal ends.
    std::pair range{enemy.GetPosition().x, enemy.GetPosition().x};
    Play(seconds, [&] {
      range.first = std::min(range.first, enemy.GetPosition().x);
      range.second = std::max(range.second, enemy.GetPosition().x);
      // Never over, so the whole time is played and each frame is measured.
      return false;
    });
    return range;
  }
};

TEST_F(InfantryTest, HoldsHisPlaceUnlessHeMayMove) {
  const auto [left, right] = Range(Spawn(ETypeEnemy::TANKER, {3, 0}), 20);
  EXPECT_NEAR(left, right, 0.01f);
  const auto [start, end] = Range(Spawn(ETypeEnemy::TANKER, {3, 0}, 0, /*moves=*/true), 20);
  EXPECT_GT(end - start, 2);
}

TEST_F(InfantryTest, TurnsBackAtPits) {
  for (const float x : {-1.0f, 3.0f}) {
    // The pits lie at -1 and 3 and he starts between them at 1; he may overstep each by less than
    // 0.6.
    const Ref<SceneObject> marker = CreateFromTemplate("Zones/FoundGulf");
    marker->SetPosition({x, 0});
  }
  const auto [left, right] = Range(Spawn(ETypeEnemy::TANKER, {1, 0}, 0, /*moves=*/true), 60);
  EXPECT_GT(left, -1.6f);
  EXPECT_LT(right, 3.6f);
}

TEST_F(InfantryTest, WhoFallsIntoAPitIsGone) {
  const BaseEnemy& enemy = Spawn(ETypeEnemy::TANKER, {3, 0});
  CreateFromTemplate("Zones/Gulf")->SetPosition({3, 0});
  EXPECT_TRUE(Play(1, [&] { return !enemy.object().isActive(); }));
}

TEST_F(InfantryTest, WhoFallsBesideTheGroundIsGoneAndNobodysKill) {
  const BaseEnemy& enemy = Spawn(ETypeEnemy::TANKER, {3, 0});
  // The ground ends at -100, so at -103 there is nothing to land on.
  enemy.object().SetPosition({-103, -1});
  EXPECT_TRUE(Play(5, [&] { return game.ListEnemy.empty(); }));
  EXPECT_FALSE(enemy.object().isActive());
  EXPECT_EQ(game.TotalEnemyKilled, 0);
}

TEST_F(InfantryTest, ABarrelAtHisPlaceDoesNotLiftHim) {
  CreateFromTemplate("Props/Barrel")->SetPosition({3, 0});
  const BaseEnemy& enemy = Spawn(ETypeEnemy::TANKER, {3, 0});
  Play(1);
  EXPECT_NEAR(enemy.GetPosition().y, 0, 0.05f);
}

TEST_F(InfantryTest, DropsInByRopeOrParachuteAndFights) {
  // Repeated so that both ways down have a chance to come up.
  for (int drop = 0; drop < 8; ++drop) {
    player.HP = 100;
    BaseEnemy& enemy = Spawn(ETypeEnemy::TANKER, {3, 5});
    enemy.SetParachuter(0.3f);
    // After a second he is still above 2, so he is let down slowly and does not just fall.
    EXPECT_FALSE(Play(1, [&] { return enemy.GetPosition().y < 2; }));
    EXPECT_TRUE(Play(15, [&] { return player.HP < 100; }));
    EXPECT_NEAR(enemy.GetPosition().y, 0, 0.05f);
    enemies.OnClearEnemy();
    // A shot still in the air would hurt the soldier in the next round and pass for a new one.
    game.bulletManager->DestroyAll();
  }
}

TEST_F(InfantryTest, WhoDropsInWhereALedgeIsBeginsBelowIt) {
  CreateFromTemplate("Map1/Ledge")->SetPosition({3, 5});
  // These are 1.2, 0.6 and 0.1 below the ledge at 5; each must be moved down to under 3.5 at once.
  for (const float y : {3.8f, 4.4f, 4.9f}) {
    BaseEnemy& enemy = Spawn(ETypeEnemy::TANKER, {3, y});
    enemy.SetParachuter(0.3f);
    EXPECT_LT(enemy.GetPosition().y, 3.5f);
    enemies.OnClearEnemy();
  }
}

TEST_F(InfantryTest, NobodyStandsBesideALedge) {
  CreateFromTemplate("Map1/Ledge")->SetPosition({3, 2});
  // 1.4 from the middle of the ledge still carries him, 1.7 does not, and he drops to the ground.
  const BaseEnemy& inside = Spawn(ETypeEnemy::TANKER, {4.4f, 2});
  const BaseEnemy& outside = Spawn(ETypeEnemy::TANKER, {4.7f, 2});
  Play(2);
  EXPECT_NEAR(inside.GetPosition().y, 2, 0.05f);
  EXPECT_NEAR(outside.GetPosition().y, 0, 0.05f);
}

TEST_F(InfantryTest, WhoHoldsHisPlaceFiresFromTheEdgeOfTheView) {
  LevelCamera().object().SetPosition({LevelCamera().followOffsetX, 0});
  for (const ETypeEnemy kind : {ETypeEnemy::TANKER, ETypeEnemy::PISTOL, ETypeEnemy::MINI_GUN}) {
    player.HP = 100;
    Spawn(kind, {7.9f, 0});
    EXPECT_TRUE(Play(15, [&] { return player.HP < 100; })) << "kind " << static_cast<int>(kind);
    enemies.OnClearEnemy();
  }
}

TEST_F(InfantryTest, WhoLeavesAHullInViewTakesTheRope) {
  // Twenty tries, since a single one could show the rope by chance.
  for (int drop = 0; drop < 20; ++drop) {
    BaseEnemy& enemy = Spawn(ETypeEnemy::TANKER, {3, 2});
    enemy.SetParachuter(0.3f);
    EXPECT_TRUE(dynamic_cast<BaseEnemy2&>(enemy).skeletonAnimation->IsPlaying(0, "Day1"));
    enemies.OnClearEnemy();
  }
  BaseEnemy& officer = Spawn(ETypeEnemy::PISTOL, {3, 2});
  officer.SetParachuter(0.3f);
  // From 2 to the ground within 0.6 s is a plain fall.
  EXPECT_TRUE(Play(0.6f, [&] { return officer.GetPosition().y < 0.1f; })) << "he has none to take";
}

TEST_F(InfantryTest, IceHoldsHimAndHisFireForAWhile) {
  BaseEnemy& enemy = Spawn(ETypeEnemy::TANKER, {3, 0}, 0, /*moves=*/true);
  Play(0.3f);
  enemy.AddHealthPoint(-1, EWeapon::GRENADE_ICE);
  // For 1.8 s he neither moves nor hurts anyone; afterwards he must fire again, so the ice does
  // not last.
  const auto [left, right] = Range(enemy, 1.8f);
  EXPECT_NEAR(left, right, 0.01f);
  EXPECT_EQ(player.HP, 100);
  EXPECT_TRUE(Play(15, [&] { return player.HP < 100; }));
}

}  // namespace
}  // namespace game
