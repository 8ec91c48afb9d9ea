// The real soldier fires with the real key.
#include <gtest/gtest.h>

#include "core/persistence/ProfileManager.h"
#include "enemies/BaseEnemy.h"
#include "engine/draw/LineRenderer.h"
#include "engine/physics/CharacterController.h"
#include "engine/physics/Collider.h"
#include "fx/LightningBoltScript.h"
#include "level/camera/CameraController.h"
#include "player/PlayerMain.h"
#include "tests/engine/CleanLog.h"
#include "tools/ArmedGround.h"
#include "weapons/guns/CacheGunProfile.h"
#include "weapons/profiles/MeleProfile.h"
#include "weapons/profiles/WeaponProfile.h"
#include "weapons/projectiles/BulletCt_UnitDamge.h"
#include "weapons/projectiles/BulletFcPath2.h"

namespace game {

// GoogleTest finds this through the namespace of its argument, so it must stay in the one that
// holds GunKind. PrintToStringParamName makes the test's name from what it prints: kind names must
// be unique and consist of letters, digits and underscores.
void PrintTo(const GunKind& kind, std::ostream* out) { *out << kind.name; }

namespace {

// Enough health to outlive long fire, so that the health lost measures the damage dealt. Near this
// value a float moves in steps of 1/128, about 0.008, which is why single hits may need a small
// tolerance.
constexpr float kTough = 1e5f;

class GunTest : public testing::Test {
 protected:
  void Arm(std::string_view name, int rank = 0) {
    // The result of the search is used unchecked, so name must be that of an existing kind.
    ground.Arm(*std::ranges::find(GunKinds(), name, &GunKind::name), rank);
    // Without critical hits each hit costs exactly the gun's Damage.
    ground.gun().Critical = -1;
  }
  BaseEnemy& Tough(float x) {
    BaseEnemy& enemy = ground.SpawnRifleman(x);
    enemy.HP = kTough;
    ground.Fight(0.15f);
    return enemy;
  }
  // Returns whether isOver came true within the given seconds; with a condition that stays false
  // it simply fires for that long. The key stays held afterwards, so the caller releases it when
  // the fire has to stop.
  bool FireUntil(const std::function<bool()>& isOver, float seconds = 5) {
    ground.Hold(Key::H, true);
    return ground.Fight(seconds, isOver);
  }
  template <class T>
  size_t Count() {
    return ground.world().FindAll<T>().size();
  }

  ArmedGround ground;

 private:
  // Declared after ground, so it is created later and destroyed earlier: what is logged while
  // ground itself is built or torn down lies outside its life.
  const CleanLog cleanLog_{Log::Level::Warning};
};

class EveryGunTest : public GunTest, public testing::WithParamInterface<GunKind> {
 protected:
  // Kills one rifleman from the ground or from the air, then releases the keys and waits 0.7 s, so
  // that flying shots and the fall are over before the next check begins.
  void ExpectKills(bool isInTheAir) {
    SCOPED_TRACE(isInTheAir ? "in the air" : "on the ground");
    ground.Clear();
    const BaseEnemy& enemy = ground.SpawnRifleman(0.5f);
    // Serves as the end condition of Fight and also does work: each time it is asked, it puts the
    // soldier back 1.2 above his stand. Without that he would fall during the fire and the test
    // would go on from the ground.
    const auto hover = [&] {
      if (isInTheAir) ground.soldier().object().SetPosition(ground.kStand + Vec2{0, 1.2f});
      return enemy.HP <= 0;
    };
    ground.Hold(Key::J, isInTheAir);
    ground.Fight(0.3f, hover);
    // Checked before the first shot, because a kill from the wrong stance would prove nothing.
    ASSERT_EQ(ground.soldier()._controller->isGrounded(), !isInTheAir);
    EXPECT_TRUE(FireUntil(hover));
    EXPECT_EQ(enemy.lastWeapon, GetParam().weapon);
    ground.Hold(Key::H, false);
    ground.Hold(Key::J, false);
    ground.Fight(0.7f);
  }

  // It fires once in each reload time, on nobody too. That costs a special gun one unit.
  void ExpectKeepsPace() {
    constexpr float kSeconds = 2;
    ground.Clear();
    const CacheGunProfile& gun = ground.gun();
    const int before = gun.TotalBullet;
    std::vector<float> shots;  // none of those who work while the trigger is held
    Event<TrackEntry&, const std::string&>& events = ground.soldier().skeletonAnimation->clipEvent;
    events.Add(ground.soldier(), [&](TrackEntry&, const std::string& name) {
      if (name == "Shoot") shots.push_back(LevelTime());
    });
    // The condition is never met, so the trigger is held for the full time.
    FireUntil([] { return false; }, kSeconds);
    ground.Hold(Key::H, false);
    // The listener writes to shots, a local variable, and so must be gone before this method
    // returns.
    events.Remove(&ground.soldier());
    // With a reload time of 0.2, a special gun owes 2 / 0.2 = 10 units and may be off by 1 + 10 *
    // 0.2 = 3. Other guns owe nothing and get no tolerance: their count must not change.
    const float due = GetParam().isSpecial ? kSeconds / gun.Time_Reload : 0;
    EXPECT_NEAR(before - gun.TotalBullet, due, due > 0 ? 1 + due * 0.2f : 0);
    // Guns without a Shoot event can be judged by their spending alone.
    if (shots.empty()) return;
    const float pauses = static_cast<float>(shots.size() - 1);
    // Compares the mean pause: 11 shots have 10 pauses between the first and the last, so the wait
    // before the first shot does not count.
    EXPECT_NEAR((shots.back() - shots.front()) / pauses, gun.Time_Reload, kFrameTime);
  }
};

TEST_P(EveryGunTest, KillsAndSpendsAtEachRank) {
  for (int rank = 0; rank < 3; ++rank) {
    SCOPED_TRACE(Text("rank ", rank));
    ground.Arm(GetParam(), rank);
    ASSERT_EQ(ground.soldier().isGunDefault, !GetParam().isSpecial);
    ASSERT_EQ(ground.gun().RankUpgrade(), rank);
    ExpectKills(/*isInTheAir=*/false);
    ExpectKills(/*isInTheAir=*/true);
    ExpectKeepsPace();
  }
  if (!GetParam().isSpecial) return;
  // With its last unit fired, a special gun must give way to the default one.
  ground.gun().TotalBullet = 1;
  EXPECT_TRUE(FireUntil([&] { return ground.soldier().isGunDefault; })) << "is kept when empty";
}

TEST_P(EveryGunTest, OpensAWayThatABarrelBlocks) {
  ground.Arm(GetParam(), 0);
  // The Ref turns false once the barrel is destroyed, and that is what ends the fire.
  const Ref<SceneObject> barrel = ground.Place("Props/Barrel", ground.kStand.x + 1.5f);
  EXPECT_TRUE(FireUntil([&] { return !barrel; }));
}

INSTANTIATE_TEST_SUITE_P(Guns, EveryGunTest,
                         testing::ValuesIn(GunKinds().begin(), GunKinds().end()),
                         testing::PrintToStringParamName());

TEST_F(GunTest, ADearerOrUpgradedBladeDoesMoreHarm) {
  float before = 0;
  // Pairs of blade and upgrade level in rising order. Each must do over 1.2 times the harm of the
  // one before: after 1000, the next needs more than 1200. The first has only to do some harm, as
  // before starts at 0.
  for (const auto& [blade, level] : {std::pair{0, 0}, {1, 0}, {2, 0}, {2, 9}}) {
    ground.Clear();
    ProfileManager::melesProfile[blade]->LevelUpGradeMelee.setValue(level);
    ProfileManager::meleCurrentId->setValue(blade);
    // Loaded again after both values are set, so that the soldier takes up the new blade and
    // level.
    ground.soldier().LoadProfile();
    const BaseEnemy& enemy = Tough(ground.kStand.x + 0.7f);
    FireUntil([] { return false; }, 4);
    ground.Hold(Key::H, false);
    EXPECT_GT(kTough - enemy.HP, before * 1.2f) << blade << " at level " << level;
    before = kTough - enemy.HP;
  }
}

TEST_F(GunTest, TheFlameBurnsAllInItsReachOnceATick) {
  Arm("Flame");
  const BaseEnemy &first = Tough(0), &second = Tough(1.5f), &beyond = Tough(4.5f);
  ASSERT_TRUE(FireUntil([&] { return first.HP < kTough; }));
  // The first tick has just struck. Another 2.5 reload times hold two more, at 1 and 2, which
  // makes three, with half a reload to spare on either side.
  ground.Fight(ground.gun().Time_Reload * 2.5f);
  EXPECT_FLOAT_EQ(kTough - first.HP, 3 * ground.gun().Damage);
  EXPECT_LT(second.HP, kTough);
  EXPECT_EQ(beyond.HP, kTough);
}

TEST_F(GunTest, TheLaserGoesThroughSoldiersUpToArmourAndRestsInAPause) {
  Arm("Laser");
  const BaseEnemy& first = Tough(1);
  BaseEnemy& armoured = Tough(2.5f);
  const BaseEnemy& behind = Tough(4);
  // The tag alone makes this rifleman count as armour to the laser.
  armoured.object().tag = "Tank";
  ASSERT_TRUE(FireUntil([&] { return armoured.HP < kTough; }));
  const float health = first.HP;
  // One frame must cost the first soldier one full Damage. The tolerance covers the rounding of
  // floats near kTough.
  ground.Frame();
  EXPECT_NEAR(health - first.HP, ground.gun().Damage, 0.01f);
  EXPECT_EQ(behind.HP, kTough);
  ground.Press(Key::Back);
  const float paused = first.HP;
  // The fire key is still held, so only the pause can keep his health unchanged.
  ground.Wait(0.5f);
  EXPECT_EQ(first.HP, paused);
}

TEST_F(GunTest, ThunderIsSharedByThoseAroundItsTargetAndEndsAtTheEdgeOfTheView) {
  Arm("Thunder");
  const BaseEnemy &target = Tough(0), &second = Tough(2), &third = Tough(4), &beyond = Tough(5.8f);
  ASSERT_TRUE(FireUntil([&] { return target.HP < kTough; }));
  EXPECT_FLOAT_EQ(kTough - target.HP, ground.gun().Damage);
  EXPECT_FLOAT_EQ(kTough - second.HP, ground.gun().Damage / 2);
  // The third loses as much as the second: the half share is the same for both and is not halved
  // again on the way. The three bolts match the three who are hurt.
  EXPECT_EQ(third.HP, second.HP);
  EXPECT_EQ(beyond.HP, kTough);
  EXPECT_EQ(Count<LightningBoltScript>(), 3);

  ground.Clear();
  // The key is still held but nobody is left, so a single bolt remains, and it must reach the
  // right edge of the view.
  ground.Fight(1);
  ASSERT_EQ(Count<LightningBoltScript>(), 1);
  const auto& line = ground.world().FindFirst<LightningBoltScript>()->GetLineRenderer()->points;
  ASSERT_GE(line.size(), 5);
  EXPECT_NEAR(line.back().x, LevelCamera().viewPos.maxX, 0.2f);
  ground.Hold(Key::H, false);
  ground.Frame();
  EXPECT_EQ(Count<LightningBoltScript>(), 0);
}

TEST_F(GunTest, TheLastFc10ShellBurstsWithItsOwnNumbers) {
  Arm("Fc10", 2);
  // Taken now, because once the last unit is spent the soldier holds another gun, and gun() would
  // no longer give the numbers of the Fc10.
  const float damage = ground.gun().Damage;
  ground.gun().TotalBullet = 1;
  const BaseEnemy &struck = Tough(2), &behind = Tough(4.2f);
  ground.Hold(Key::H, true);
  ground.Fight(1, [&] { return ground.soldier().isGunDefault; });
  ground.Hold(Key::H, false);
  ASSERT_TRUE(ground.Fight(1, [&] { return Count<BulletFcPath2>() > 0; }));
  EXPECT_EQ(Count<BulletFcPath2>(), 6);
  EXPECT_FLOAT_EQ(kTough - struck.HP, damage);
  const Ref<BulletFcPath2> fragment = ground.world().FindFirst<BulletFcPath2>();
  // The fragment is put right onto the second enemy, so the hit does not depend on where the burst
  // threw it. It must still carry the damage of the gun that is gone.
  fragment->object().SetPosition(behind.Origin());
  ground.Frame();
  EXPECT_FLOAT_EQ(kTough - behind.HP, damage);
}

TEST_F(GunTest, TheCt9HasAWarheadMoreForEachRank) {
  for (size_t rank = 0; rank < 3; ++rank) {
    Arm("Ct9", rank);
    ASSERT_TRUE(FireUntil([&] { return Count<BulletCt_UnitDamge>() > 0; }));
    EXPECT_EQ(Count<BulletCt_UnitDamge>(), rank + 1);
    ground.Hold(Key::H, false);
    // The old warheads need time to vanish; otherwise the next round would end at once and count
    // them too.
    ground.Fight(1.2f);
  }
}

}  // namespace

}  // namespace game
