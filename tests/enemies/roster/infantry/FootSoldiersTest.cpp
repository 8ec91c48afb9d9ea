/*
 * Puts one kind of foot soldier after another on a proving ground and checks how he attacks,
 * moves, drops in and leaves. Spawn clears the ground before it sets down the next one, and
 * CountEvents counts attacks by the events their clips send out. Several tests change the
 * soldier's own data right after the spawn, such as a reload time of 1000, which leaves him a
 * single attack for the rest of the test.
 */
#include <gmock/gmock.h>

#include "enemies/EnemyManager.h"
#include "enemies/Infantry.h"
#include "enemies/roster/infantry/Enemy33.h"
#include "enemies/roster/projectiles/Drone.h"
#include "engine/data/SceneFiles.h"
#include "gameplay/GameManager.h"
#include "gameplay/GameMode.h"
#include "player/PlayerMain.h"
#include "tools/ProvingGround.h"
#include "weapons/projectiles/BulletManager.h"

namespace game {
namespace {

using enum ETypeEnemy;

class FootSoldiersTest : public testing::Test {
 protected:
  static const EnemyKind& KindOf(ETypeEnemy type) {
    return EnemyKinds()[FindEnemyKind(static_cast<int>(type))];
  }
  // A kind that is not a T makes the cast throw, so a wrong pairing ends the test at once.
  template <class T = BaseEnemy2>
  T& Spawn(ETypeEnemy type, float x = 3, bool moves = true) {
    ground.Clear();
    return dynamic_cast<T&>(ground.Spawn(KindOf(type), x, moves));
  }
  // How often clips tell an event that begins so, in that time.
  int CountEvents(const BaseEnemy& enemy, std::string_view event, float seconds) {
    int count = 0;
    auto& events = enemy.object().Find<Skeleton>()->clipEvent;
    events.Add(ground.soldier(),
               [&](TrackEntry&, const std::string& name) { count += name.starts_with(event); });
    ground.Fight(seconds);
    // The soldier serves as the key for adding and removing. The listener counts into a local
    // variable and must not outlive this call.
    events.Remove(&ground.soldier());
    return count;
  }

  ProvingGround ground;
};

TEST_F(FootSoldiersTest, WhoeverIsMadeMayWaitForHisStart) {
  const int failures = Log::guardsCaught;
  for (const EnemyKind& kind : EnemyKinds()) {
    // These are made but not started, unlike those from Spawn, and must get through 0.3 seconds
    // without a caught guard.
    EnemyManager::Instance()->Create(kind.name, {3, 0});
    ground.Fight(0.3f);
    EXPECT_EQ(Log::guardsCaught, failures) << kind.name;
  }
}

TEST_F(FootSoldiersTest, AnAttackGrowsWithTheirPower) {
  const struct {
    ETypeEnemy type;
    std::string_view event;
    std::array<int, 3> count;  // by power
  } kAttacks[] = {
      {TANKER, "shoot", {3, 6, 9}},         {SNIPER, "shoot", {1, 2, 3}},
      {MINI_GUN, "shoot", {6, 12, 18}},     {FIRE, "roar", {4, 6, 8}},
      {ROCKET, "shoot", {1, 2, 3}},         {PISTOL, "shoot", {1, 2, 3}},
      {ENEMY_SUNG_COI, "shoot", {1, 2, 3}}, {MINI_GUN_2, "shoot", {2, 4, 6}},
      {GRENADES, "thown", {1, 2, 3}},       {KNIFE, "hummer", {1, 1, 2}},
      {ZOMBIE_KNIFE, "shoot", {1, 2, 3}},
  };
  for (const auto& attack : kAttacks) {
    for (int power = 0; power < 3; ++power) {
      // At 1.2 units and without moving he has his target in reach, so the ten seconds go into the
      // attack and not into walking.
      BaseEnemy2& enemy = Spawn(attack.type, ground.kStand.x + 1.2f, /*moves=*/false);
      enemy.modeLv = power;
      enemy.cacheEnemy->Time_Reload_Attack = 1000;  // after the first
      // With one attack in that time, the number of events is the size of that attack: a TANKER
      // fires 3, 6 or 9 shots. Not all grow evenly, as the KNIFE strikes 1, 1 and 2 times.
      EXPECT_EQ(CountEvents(enemy, attack.event, 10), attack.count[power])
          << KindOf(attack.type).name << " at power " << power;
    }
  }
}

TEST_F(FootSoldiersTest, TheyDropInAndFightOnAfterIceInMidAttack) {
  for (const ETypeEnemy type :
       {SNIPER, MINI_GUN, FIRE, ROCKET, PISTOL, ENEMY_SUNG_COI, MINI_GUN_2, GRENADES, KNIFE,
        ENEMY_RIU, ENEMY_DRONE, ZOMBIE_KNIFE, ZOMBIE_ROBOT}) {
    SCOPED_TRACE(KindOf(type).name);
    BaseEnemy2& enemy = Spawn(type);
    // He is lifted to a height of 3 and has to land before anything else is asked of him.
    enemy.object().SetPosition({3, 3});
    enemy.SetParachuter(0.3f);
    ASSERT_TRUE(ground.Fight(5, [&] { return !enemy.isParachuter; }));
    EXPECT_NEAR(enemy.GetPosition().y, ground.kFloor, 0.1f);
    const auto attacks = [&] {
      const auto isAttack = [](const Ref<TrackEntry>& entry) {
        // A clip that has run out can still be the track's entry, so only an unfinished one counts
        // as an attack. Both tracks are looked at because attacks may play on either.
        return entry && entry->name().starts_with("Attack") && !entry->isComplete();
      };
      return isAttack(enemy.skeletonAnimation->Entry(0)) ||
             isAttack(enemy.skeletonAnimation->Entry(1));
    };
    ASSERT_TRUE(ground.Fight(20, attacks));
    // The ice costs him just one health point, so he lives on. The running attack must stop within
    // 1.9 seconds and another must follow later.
    enemy.Hit(-1, EWeapon::GRENADE_ICE);
    EXPECT_TRUE(ground.Fight(1.9f, [&] { return !attacks(); }));
    EXPECT_TRUE(ground.Fight(20, attacks));
  }
}

TEST_F(FootSoldiersTest, NearTheViewTheyWalkInAndFarFromItTheyKeepToTheirPost) {
  for (const ETypeEnemy type : {TANKER, PISTOL, GRENADES, KNIFE, MINI_GUN_2}) {
    SCOPED_TRACE(KindOf(type).name);
    Spawn(type, 8);
    EXPECT_TRUE(ground.FightUntilHurt(30));
    const BaseEnemy2& far = Spawn(type, 14);
    // From 8 he comes and does harm; from 14 he may stir, but not more than 3 units from his post
    // in twenty seconds.
    EXPECT_FALSE(ground.Fight(20, [&] { return std::abs(far.GetPosition().x - 14) > 3; }));
  }
}

TEST_F(FootSoldiersTest, BesideHimAKnifeStandsAndAFlamePassesToAndFro) {
  for (const ETypeEnemy type : {KNIFE, FIRE}) {
    BaseEnemy2& enemy = Spawn(type, ground.kStand.x + 0.5f);
    enemy.cacheEnemy->Time_Reload_Attack = 1000;
    // He starts half a unit to the right, so a position left of the soldier means that he has
    // walked past him.
    const bool passes = ground.Fight(20, [&] { return enemy.GetPosition().x < ground.kStand.x; });
    EXPECT_EQ(passes, type == FIRE) << KindOf(type).name;
  }
}

TEST_F(FootSoldiersTest, DronesComeOneAfterTheOtherAndFallWithTheirPilot) {
  GameMode::Instance().MODE = GameMode::SUPER_HARD;
  BaseEnemy2& pilot = Spawn(ENEMY_DRONE);
  pilot.cacheEnemy->Time_Reload_Attack = 1000;
  pilot.cacheEnemy->Damage = 1;  // he is to live through all of them
  int blasts = 0;
  while (blasts < 5 && ground.FightUntilHurt(12)) ++blasts;
  EXPECT_EQ(blasts, 3);

  Spawn(ENEMY_DRONE);
  ASSERT_TRUE(ground.Fight(10, [&] { return bool(ground.world().FindFirst<Drone>()); }));
  ground.Fight(0.5f);
  pilot.AddHealthPoint(-1e6f, EWeapon::M4A1);
  EXPECT_FALSE(ground.FightUntilHurt(5));
}

TEST_F(FootSoldiersTest, ADroneThatFallsOnHisHeadHurtsHim) {
  BulletManager& bullets = *Game().bulletManager;
  // It is let go right away, three units above where he stands, so it comes down on him by falling
  // alone.
  bullets.CreateDrone(10, 3, ground.kStand + Vec2{0, 3}, {}).FreeDrove();
  EXPECT_TRUE(ground.FightUntilHurt(2));
}

TEST_F(FootSoldiersTest, TheBalloonDropsThreeBombsAndLeavesUnpaid) {
  const int left = ground.EnemiesLeft();
  const BaseEnemy& balloon = Spawn<BaseEnemy>(ENEMY_350, 7);
  EXPECT_EQ(CountEvents(balloon, "Throw", 22), 3);
  EXPECT_FALSE(balloon.object().isActive());
  EXPECT_EQ(ground.EnemiesLeft(), left - 1);
  // The balloon is counted off when it leaves, but nobody shot it down, so the number killed stays
  // at zero.
  EXPECT_EQ(Game().TotalEnemyKilled, 0);
}

// No kind walks with this mind yet, so the mounted gunner is set free.
TEST_F(FootSoldiersTest, AThinkingSoldierWalksIntoRangeButNotIntoAPit) {
  // The return type is spelled out because a lambda would otherwise return a copy of the soldier,
  // not the one on the ground.
  const auto setFree = [&]() -> Enemy33& {
    Enemy33& soldier = Spawn<Enemy33>(ENEMY_330, 5.5f);
    soldier.cacheEnemyData->ismove = true;
    soldier.cacheEnemy->CacheVision = 3;
    return soldier;
  };
  const Enemy33& walker = setFree();
  EXPECT_TRUE(ground.FightUntilHurt(10));
  // He comes from 5.5 and stops where the distance equals the vision of 3 set above, give or take
  // 0.2.
  EXPECT_NEAR(walker.GetPosition().x, ground.kStand.x + 3, 0.2f);

  // The pit is there before the second soldier is set down, between him and his target. He has to
  // notice it and still be to the right of 3 after six seconds.
  CreateFromTemplate("Zones/FoundGulf")->SetPosition({3, ground.kFloor});
  const Enemy33& careful = setFree();
  ground.Fight(6);
  EXPECT_EQ(careful.EAIType, EEnemyAIType::HAS_GULF);
  EXPECT_GT(careful.GetPosition().x, 3);
}

}  // namespace
}  // namespace game
