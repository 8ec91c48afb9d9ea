/*
 * Checks how guns work out their damage and where their shots start, by calling OnShootBullet
 * directly. Each test takes a gun with Take, fires it and looks at the children of the bullet
 * manager, which lie in the order of firing. Nobody calls Fly here, so shots stay where they were
 * made.
 */
#include "engine/physics/CharacterController.h"
#include "gameplay/GameMode.h"
#include "player/PlayerSpine.h"
#include "tests/weapons/FightTest.h"
#include "weapons/guns/M4A1GunPlayer.h"
#include "weapons/guns/MachineGunPlayer.h"
#include "weapons/guns/RocketGunPlayer.h"

namespace game {
namespace {

// The soldier has his bones now, and hangs in the air.
class GunsTest : public FightTest {
 protected:
  GunsTest() {
    Skeleton& skeleton = world.Create("Skeleton").Add<Skeleton>();
    skeleton.data = world.resources.Load<SkeletonData>("Soldier/Boy1");
    soldier.skeletonAnimation = skeleton;
    soldier._controller = Add<CharacterController>("Controller");
    soldier._PlayerSpine = std::make_unique<PlayerSpine>(soldier, /*ignoreAnimationEvent=*/true);
    soldier.DirectionJoystick = {0, 3};
    WeaponProfile& profile = *ProfileManager::weaponsRifle[0];
    // Every property becomes 100 at level 0. That gives the damage test its base, but also fills
    // values such as the reload time, so a test that depends on one sets it itself.
    profile.Gun_Value.properties.fill({100});
  }
  // The mode is shared by the whole process and would otherwise leak into later tests.
  ~GunsTest() override { GameMode::Instance() = {}; }

  template <class Gun>
  Gun& Take() {
    // This gun hides the member of the fixture and becomes the only weapon. OnInitGunDefault then
    // prepares its cacheGunProfile, so whatever should change the damage must be set before Take.
    Gun& gun = world.Create("Gun").Add<Gun>();
    soldier.GunCurrent->ListWeapon = {gun};
    soldier.GunCurrent->OnInitGunDefault(0, false, 0);
    return gun;
  }
};

TEST_F(GunsTest, BoostersWeaknessAndLossesChangeTheDamage) {
  const std::string losses = "save.game.campaign.lost.15";
  struct Case {
    GameMode::ModePlay mode;
    int lost;
    float least, most;
    int left;
  };
  soldier._PlayerBooster->DamagedBooster = 0.3f;
  game.RatePower = 0.5f;
  game.Level = 15;
  // The booster and RatePower make 100 * 1.3 * 0.5 = 65. Four losses in the campaign change
  // nothing; the fifth adds between 10 and 30 percent, from 71.5 to 84.5, and sets the count back
  // to 0. In Boss_Mode five losses neither help nor are used up.
  for (const Case& level :
       {Case{GameMode::Campaign, 4, 65, 65, 4}, Case{GameMode::Campaign, 5, 71.5f, 84.5f, 0},
        Case{GameMode::Boss_Mode, 5, 65, 65, 5}}) {
    GameMode::Instance().modePlay = level.mode;
    world.preferences.Set(losses, level.lost);
    const float damage = Take<M4A1GunPlayer>().cacheGunProfile->Damage;
    EXPECT_GE(damage, level.least - 0.01f);
    EXPECT_LE(damage, level.most + 0.01f);
    EXPECT_EQ(world.preferences.GetInt(losses), level.left);
  }
}

TEST_F(GunsTest, ShotsLeaveTheMuzzleOnTheGroundAndTheMiddleInTheAir) {
  M4A1GunPlayer& gun = Take<M4A1GunPlayer>();
  gun.OnShootBullet();
  game.isJetpackMode = true;  // counts as ground
  gun.OnShootBullet();
  const SceneObject& inTheAir = *bullets.object().Child(0);
  const SceneObject& onTheGround = *bullets.object().Child(1);
  EXPECT_EQ(inTheAir.position(), soldier.GunCurrent->GetOriginJump());
  // The joystick points straight up, and in the air the shot follows it. On the ground the same
  // joystick leaves it below 45 degrees.
  EXPECT_NEAR(inTheAir.rotation(), 90, 0.1f);
  EXPECT_EQ(onTheGround.position(),
            soldier.skeletonAnimation->FindBone("GunTip_M4A1-1").position());
  EXPECT_LT(std::abs(onTheGround.rotation()), 45);
}

TEST_F(GunsTest, InTheAirTheMachineGunFiresItsSecondBarrelALittleLater) {
  MachineGunPlayer& gun = Take<MachineGunPlayer>();
  gun.cacheGunProfile->Time_Reload = 0.2f;
  gun.OnShootBullet();
  // The soldier moves 5 away between the two shots, yet the second must start within 0.2 of the
  // first. It has to come between 0.05 and 0.15 s after the trigger.
  soldier.object().SetPosition({5, 0});
  world.RunFor(0.05f);
  EXPECT_EQ(bullets.object().childCount(), 1);
  world.RunFor(0.1f);
  ASSERT_EQ(bullets.object().childCount(), 2);
  EXPECT_LT(Distance(bullets.object().Child(0)->position(), bullets.object().Child(1)->position()),
            0.2f);
}

TEST_F(GunsTest, RocketsShareWhoStandsAheadAndFlyEvenAtNobody) {
  RocketGunPlayer& gun = Take<RocketGunPlayer>();
  const int full = gun.cacheGunProfile->TotalBullet;
  gun.OnShootBullet();
  // Three rockets leave though nobody is there to aim at, and together they cost one unit.
  EXPECT_EQ(bullets.object().childCount(), 3);
  EXPECT_EQ(gun.cacheGunProfile->TotalBullet, full - 1);
  gun.OnResetBullet();
  EXPECT_EQ(gun.cacheGunProfile->TotalBullet, full);
}

}  // namespace
}  // namespace game
