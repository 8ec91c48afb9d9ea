/*
 * Fires, throws and strikes by keys, mouse and touch, and checks when the shots leave and where
 * they go. SetUp swaps the first gun of the soldier's current set for one that records its shots
 * instead of firing bullets, so the tests read its list after running the world for a while. Input
 * is either a set of held keys or a source of its own that the world polls. Grenades are judged by
 * the count left in the shared profile.
 */
#include "core/persistence/SettingProfile.h"
#include "engine/physics/CharacterController.h"
#include "engine/ui/Fingers.h"
#include "engine/ui/TouchButton.h"
#include "level/camera/CameraController.h"
#include "player/controls/ControlManager.h"
#include "player/controls/OptionControl.h"
#include "tests/player/SoldierTest.h"
#include "weapons/guns/GunPlayer.h"
#include "weapons/guns/M4A1GunPlayer.h"
#include "weapons/profiles/GrenadeProfile.h"
#include "weapons/profiles/WeaponProfile.h"

namespace game {
namespace {

// Notes when it fires and where to.
struct NotingGun : KorrinWeapon {
  void OnShootBullet() override {
    // DirectionJoystick is where he means to aim; the line between the two bones is where the
    // drawn gun points. Both are kept, because the skeleton may lag behind the aim.
    const PlayerSpine& spine = *player->_PlayerSpine;
    const Vec2 barrel =
        spine.FindBone("GunTip_M4A1-1").position() - spine.FindBone("GunTip_M4A1-2").position();
    shots.push_back({LevelTime(), player->DirectionJoystick, barrel});
  }
  struct Shot {
    float time;
    Vec2 direction, barrel;
  };
  std::vector<Shot> shots;
};

class PlayerFireTest : public SoldierTest {
 protected:
  void SetUp() override {
    SoldierTest::SetUp();
    gun = world.Create("Gun").Add<NotingGun>();
    gun->SkinGun = {"M4A1-0"};
    gun->amim_shoot = {"Shoot_M4A1-0"};  // 0.15 s, its shot after 0.05 s
    soldier().GunCurrent->ListWeapon[0] = gun;
    gun->OnInit(*ProfileManager::weaponsRifle[0], soldier());
    // Shorter than the 0.15 s clip, so the pace on the ground and the one in the air can be told
    // apart.
    gun->cacheGunProfile->Time_Reload = 0.1f;
  }
  float Pause() const {
    // The mean gap: shots at 0.05, 0.20 and 0.35 s give 0.30 / 2 = 0.15. It needs two shots or
    // more, since one divides by zero and an empty list has no back().
    return (gun->shots.back().time - gun->shots[0].time) / (gun->shots.size() - 1);
  }

  Ref<NotingGun> gun;
};

TEST_F(PlayerFireTest, OnTheGroundTheClipSetsThePaceAndInTheAirTheGun) {
  Hold({Key::H}, 0.04f);
  EXPECT_TRUE(gun->shots.empty());
  Hold({Key::H}, 1.6f);
  EXPECT_NEAR(Pause(), 0.15f, 0.001f);

  Hold({Key::J, Key::H}, 0.1f);
  gun->shots.clear();
  Hold({Key::H}, 0.6f);
  ASSERT_FALSE(soldier()._controller->isGrounded());
  EXPECT_NEAR(Pause(), 0.1f, 0.001f);
}

TEST_F(PlayerFireTest, ATapWaitsForTheGun) {
  // The second tap starts four frames after the first. Its shot has to wait, yet neither be lost
  // nor doubled.
  for (int tap = 0; tap < 2; ++tap) {
    Hold({Key::H}, kFrameTime);
    Hold({}, 3 * kFrameTime);
  }
  Hold({}, 1);
  EXPECT_EQ(gun->shots.size(), 2u);
}

TEST_F(PlayerFireTest, TheFirstShotGoesWhereTheEnemyIs) {
  PutEnemy({-4, 3});
  Hold({Key::H}, 0.1f);
  ASSERT_EQ(gun->shots.size(), 1u);
  EXPECT_TRUE(spine().FlipX());
  EXPECT_NEAR(AngleOf(gun->shots[0].direction), 148, 3);
  EXPECT_NEAR(AngleOf(gun->shots[0].barrel), 148, 8);
}

TEST_F(PlayerFireTest, EachClickFiresWhereTheMouseIs) {
  struct Mouse : InputSource {
    // Down for four frames and up for four: counts 8 to 11 are down, 12 to 15 up. The first press
    // is a frame shorter, as counting starts at 1.
    void Poll(Input& input) override { input.SetTouch(Fingers::kMouse, place, ++frames % 8 < 4); }
    Vec2 place;
    int frames = 0;
  };
  PutEnemy({3, 0});
  Hold({Key::S}, 0.1f);  // a mouse fires for who plays with keys
  Hold({}, 0.5f);
  const auto mouse = std::make_shared<Mouse>();
  // Measured from the gun's origin, so that {-3, 3} is 135 degrees; the enemy on the right would
  // give about 0.
  const Vec2 eye = soldier().GunCurrent->WeaponCurrent().GetOriginGun();
  mouse->place = LevelCamera().mCamera->WorldToScreen(eye + Vec2{-3, 3});
  world.services.input = mouse;
  world.RunFor(1);
  EXPECT_GE(gun->shots.size(), 5u);
  for (const NotingGun::Shot& shot : gun->shots) EXPECT_NEAR(AngleOf(shot.barrel), 135, 8);
}

TEST_F(PlayerFireTest, SoDoesTheFirstOneByTheButtonInTheAir) {
  struct Thumb : InputSource {
    void Poll(Input& input) override {
      input.SetTouch(1, Fingers::PixelsOf(control->object()), isDown);
    }
    Ref<TouchControl> control;
    bool isDown = true;
  };
  ProfileManager::settingProfile->TypeControl.setValue(0);
  ControlManager::Instance()->OnShowControl(0, false);
  world.RunFor(0.1f);
  PutEnemy({-4, 3});
  const auto thumb = std::make_shared<Thumb>();
  const OptionControl& controls = ControlManager::Instance()->Current();
  const auto touch = [&](const Ref<TouchControl>& control, bool isDown) {
    // Set before the world runs, because Poll follows the control's place on screen and would find
    // none.
    thumb->control = control;
    thumb->isDown = isDown;
    world.RunFor(0.1f);
  };
  world.services.input = thumb;
  touch(controls.UButtons[OptionControl::JUMP], true);
  touch(controls.UButtons[OptionControl::JUMP], false);
  touch(controls.Fire(), true);
  ASSERT_FALSE(gun->shots.empty());
  EXPECT_GT(AngleOf(gun->shots[0].direction), 120);
}

TEST_F(PlayerFireTest, BetweenTwoWhoAreAboutAsNearHeDoesNotTurnToAndFro) {
  const Ref<SceneObject> left = PutEnemy({-3, 0}).object(), right = PutEnemy({3, 0}).object();
  int turns = 0;
  for (int frame = 0; frame < 60; ++frame) {
    const bool lookedLeft = spine().FlipX();
    // Even frames put the pair at -3.1 and 2.9, odd ones at -2.9 and 3.1, so the nearer one
    // changes with each frame. Turning to whoever is nearest would exceed the single turn allowed.
    const float sway = frame % 2 ? 0.1f : -0.1f;
    left->SetPosition(place() + Vec2{-3 + sway, 0});
    right->SetPosition(place() + Vec2{3 + sway, 0});
    Hold({Key::H}, kFrameTime);
    turns += spine().FlipX() != lookedLeft;
  }
  EXPECT_LE(turns, 1);
}

TEST_F(PlayerFireTest, WhoeverStandsTooNearGetsTheBlade) {
  PutEnemy({0.6f, 0.7f});
  Hold({Key::H}, 0.1f);
  EXPECT_TRUE(gun->shots.empty());
  EXPECT_TRUE(spine().IsPlaying(PlayerSpine::TRACK_ACTION, soldier().GunCurrent->GetAnimKnife()));
}

TEST_F(PlayerFireTest, ATapFiresBackAtOneHeRunsFrom) {
  PutEnemy({-4, 0.5f});
  Hold({Key::D}, 0.1f);
  Hold({Key::D, Key::H}, kFrameTime);
  // Stops at the first shot, so that the side he faces is read as he fires and not after he has
  // turned back to run.
  for (int frame = 0; gun->shots.empty() && frame < 20; ++frame) Hold({Key::D}, kFrameTime);
  EXPECT_TRUE(spine().FlipX());
  Hold({Key::D}, 0.1f);
  EXPECT_FALSE(spine().FlipX());
}

TEST_F(PlayerFireTest, WhoLetsGoOfTheTriggerFleesAtFullSpeed) {
  PutEnemy({-4, 0.5f});
  Hold({Key::D, Key::H}, 0.1f);
  Hold({Key::D}, kFrameTime);
  Hold({Key::D, Key::H}, kFrameTime);  // kept until the gun is ready
  const float before = place().x;
  Hold({Key::D}, 0.1f);
  // At full speed 0.1 s covers 0.1 of the speed, so he may lose a fifth of that way and no more.
  EXPECT_GT(place().x - before, 0.08f * soldier()._PlayerData->runSpeedNormal);
}

TEST_F(PlayerFireTest, AGrenadeFollowsTheBlowThatHeIsAt) {
  IntProfileData& owned = ProfileManager::grenadesProfile[0]->TotalBomb;
  owned.setValue(1);
  Hold({}, 2);  // until it is ready
  PutEnemy({0.6f, 0.7f});
  Hold({Key::H}, 0.1f);
  Hold({Key::H, Key::K}, 0.05f);
  Hold({Key::H}, 1);
  EXPECT_EQ(owned, 0);
}

TEST_F(PlayerFireTest, WhoSitsDownAndFiresWhileHeThrowsStillThrows) {
  IntProfileData& owned = ProfileManager::grenadesProfile[0]->TotalBomb;
  owned.setValue(1);
  Hold({}, 2);  // until it is ready
  Hold({Key::K}, 0.05f);
  Hold({Key::S, Key::H}, 0.5f);
  EXPECT_EQ(owned, 0);
}

TEST_F(PlayerFireTest, WhoJumpsWhileHeThrowsStillThrowsOnce) {
  IntProfileData& owned = ProfileManager::grenadesProfile[0]->TotalBomb;
  owned.setValue(2);
  Hold({}, 2);  // until it is ready
  Hold({Key::K}, 0.05f);
  Hold({Key::J}, 1);
  EXPECT_EQ(owned, 1);
}

TEST_F(PlayerFireTest, AJumpThrowsNoGrenadeThatACutSceneOrTheEndHeldBack) {
  IntProfileData& owned = ProfileManager::grenadesProfile[0]->TotalBomb;
  owned.setValue(2);
  Hold({}, 2);  // until it is ready
  Hold({Key::K}, 0.05f);
  // 0.05 s is too short for the grenade to have left his hand, so the throw is still pending when
  // the state changes. The jump afterwards must not let it go.
  State().EState = EGamePlay::PREVIEW;
  Hold({}, 1);
  State().EState = EGamePlay::RUNNING;
  Hold({Key::J}, 0.5f);
  EXPECT_EQ(owned, 2);
  Hold({}, 2);
  Hold({Key::K}, 0.05f);
  State().EState = EGamePlay::WIN;
  Hold({Key::J}, 0.5f);
  EXPECT_EQ(owned, 2);
}

TEST_F(PlayerFireTest, NothingIsFiredOnceTheLevelIsOver) {
  Hold({Key::H}, 0.04f);
  State().EState = EGamePlay::WIN;
  Hold({Key::H}, 0.5f);
  EXPECT_TRUE(gun->shots.empty());
}

TEST_F(PlayerFireTest, ASpecialGunIsWornOnLandingAndPutAwayWhenItIsEmpty) {
  soldier()._PlayerInput->SwitchGun(false);
  EXPECT_TRUE(soldier().isGunDefault);  // he has none
  constexpr int kSniper = 1;
  soldier()._PlayerData->IDGUN2 = kSniper;
  int& left = soldier().Guns[1]->ListWeapon[kSniper]->cacheGunProfile->TotalBullet;
  Hold({Key::J}, 0.2f);
  soldier()._PlayerInput->SwitchGun(false);
  Hold({Key::H}, 0.1f);
  EXPECT_FALSE(soldier().isGunDefault);
  EXPECT_EQ(soldier().skeletonAnimation->skin, "M4A1-0");  // until he lands
  Hold({}, 1.2f);
  EXPECT_EQ(soldier().skeletonAnimation->skin, "Sniper-0");
  left = 0;
  Hold({Key::H}, 0.1f);
  EXPECT_TRUE(soldier().isGunDefault);
  Hold({Key::J}, 0.2f);
  // The trigger is held as he takes it up: a gun still empty would be put away again, as just
  // above.
  Hold({Key::E, Key::H}, 0.1f);
  EXPECT_FALSE(soldier().isGunDefault) << "an empty one is full as soon as he takes it up";
}

}  // namespace
}  // namespace game
