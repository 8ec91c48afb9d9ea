/*
 * Plays the soldier through the on-screen controls, with fingers, a mouse, keys or several of them
 * together, and checks what reaches him: movement state, trigger, aim and the use of grenades and
 * medkits. A test places a touch on a control, installs that source as the world's input and lets
 * the world run; changing the source's fields afterwards moves or lifts the finger. Layouts are
 * chosen by TypeControl in the settings profile, which is set before OnShowControl puts the
 * controls on screen.
 */
#include "player/PlayerInput.h"

#include "core/persistence/SettingProfile.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Fingers.h"
#include "engine/ui/TouchButton.h"
#include "engine/ui/TouchStick.h"
#include "gameplay/result/InforGamePlay.h"
#include "level/camera/CameraController.h"
#include "player/BoosterProfile.h"
#include "player/ButtonSkill.h"
#include "player/SkillManager.h"
#include "player/controls/ControlManager.h"
#include "player/controls/OptionControl.h"
#include "tests/player/SoldierTest.h"
#include "weapons/guns/GunPlayer.h"
#include "weapons/guns/KorrinWeapon.h"
#include "weapons/profiles/GrenadeProfile.h"
#include "weapons/projectiles/BulletManager.h"

namespace game {
namespace {

class PlayerInputTest : public SoldierTest {
 protected:
  // Keys and a touch in the same frame, which neither source gives alone. The touch is number 0,
  // the one the tests also use as the mouse.
  struct Finger : Keys {
    void Poll(Input& input) override {
      Keys::Poll(input);
      input.SetTouch(0, place, isDown);
    }
    Vec2 place;
    bool isDown = true;
  };

  // A finger on the stick, pushed so far from its middle: 1 is the rim.
  std::shared_ptr<Finger> Push(const TouchStick& stick, Vec2 way, std::set<Key> held = {}) {
    const auto finger = std::make_shared<Finger>();
    finger->held = std::move(held);
    // Ten units of size make 720 pixels: a stick of size 2 is 144 pixels wide, its middle 72 from
    // the corner and its rim 0.35 * 144 = 50 from the middle. A push of {-1, 1} is 1.41 long and
    // thus lies beyond the rim.
    const float size = stick.size / 10 * 720;
    finger->place = stick.CornerAt(stick.spacing) + Vec2{size, size} * 0.5f + way * (size * 0.35f);
    world.services.input = finger;
    world.RunFor(0.3f);
    return finger;
  }
  static ControlManager& Controls() { return *ControlManager::Instance(); }
};

TEST_F(PlayerInputTest, WhereTheStickPoints) {
  struct Case {
    float degrees;  // 0 is up, 90 right
    int movement;
  };
  using Soldier = BaseCharactor;
  // Straight up counts as left and straight down as no movement; the sector for sitting starts
  // about 135 degrees to either side of up, hence the cases just inside and outside it.
  const Case cases[] = {{0, Soldier::Left},       {1, Soldier::Right},     {134, Soldier::Right},
                        {136, Soldier::Sit},      {180, Soldier::Release}, {-136, Soldier::Sit},
                        {-135.2f, Soldier::Left}, {-90, Soldier::Left}};
  for (const Case& test : cases) {
    // Up and down are written out, because sine and cosine leave a tiny x that would tip these
    // exact cases to one side. The others turn clockwise from up into counterclockwise from right:
    // 90 becomes 0, which is {1, 0}.
    const Vec2 stick = test.degrees == 0     ? Vec2{0, 1}
                       : test.degrees == 180 ? Vec2{0, -1}
                                             : DirectionOf(90 - test.degrees);
    soldier()._PlayerInput->OnMove(stick.x, stick.y);
    EXPECT_EQ(soldier().GetState(), test.movement) << test.degrees;
  }
}

TEST_F(PlayerInputTest, AStickPushedToItsRimAimsByHand) {
  PutEnemy({4, 0.5f});
  const Ref<TouchStick> stick = Controls().Current().FireStick();
  // 0.71 of the way to the rim: the aim is still automatic and stays with the enemy on the right
  // although the stick points left.
  Push(*stick, {-0.5f, 0.5f});
  EXPECT_FALSE(soldier().isLockDirection);
  EXPECT_FALSE(spine().FlipX());
  Push(*stick, {-1, 1});
  EXPECT_TRUE(spine().FlipX());
  EXPECT_NEAR(AngleOf(soldier().DirectionJoystick), 135, 1);
}

TEST_F(PlayerInputTest, KeysAndMouseShareTheSoldier) {
  const TouchStick& fire = *Controls().Current().FireStick();
  const auto mouse = Push(fire, {1, 0}, {Key::A});
  EXPECT_TRUE(soldier()._PlayerInput->IsShooting());
  EXPECT_EQ(soldier().GetState(), BaseCharactor::Left);
  mouse->isDown = false;
  world.RunFor(0.1f);
  EXPECT_FALSE(soldier()._PlayerInput->IsShooting());
  EXPECT_EQ(soldier().GetState(), BaseCharactor::Left);
}

TEST_F(PlayerInputTest, WhoPlaysWithKeysFiresWhereTheMouseIsHeld) {
  for (int layout = 0; layout < 3; ++layout) {
    SCOPED_TRACE(layout);
    ProfileManager::settingProfile->TypeControl.setValue(layout);
    Controls().OnShowControl(0, false);
    Hold(layout == 0 ? std::set{Key::S} : std::set<Key>{}, 0.5f);  // one use is enough
    const auto mouse = std::make_shared<Finger>();
    world.services.input = mouse;
    // Screen y grows upwards, so {100, 60} is low on the left and {1000, 700} high on the right.
    // With the 25 degrees allowed, the aims may lie from -180 to -130 and from 20 to 70. Neither
    // click may make him walk.
    for (const auto& [place, degrees] : {std::pair{Vec2{100, 60}, -155.0f}, {{1000, 700}, 45.0f}}) {
      mouse->place = place;
      world.RunFor(0.3f);
      EXPECT_TRUE(soldier()._PlayerInput->IsShooting());
      EXPECT_NEAR(AngleOf(soldier().DirectionJoystick), degrees, 25);
      EXPECT_EQ(soldier().GetState(), BaseCharactor::Release);
    }
    mouse->isDown = false;
    world.RunFor(0.1f);
    EXPECT_FALSE(soldier()._PlayerInput->IsShooting());
    EXPECT_FALSE(soldier().isLockDirection);
    world.services.input = keys;
  }
}

TEST_F(PlayerInputTest, AMouseHeldSinceBeforeTheFirstKeyFires) {
  const auto mouse = std::make_shared<Finger>();
  mouse->place = {1000, 700};
  world.services.input = mouse;
  world.RunFor(0.3f);
  EXPECT_FALSE(soldier()._PlayerInput->IsShooting());
  // The button stays down throughout; the first key alone has to turn the held mouse into a
  // trigger.
  mouse->held = {Key::D};
  world.RunFor(0.3f);
  EXPECT_TRUE(soldier()._PlayerInput->IsShooting());
}

TEST_F(PlayerInputTest, AMouseAloneJumpsTheWayThatItRan) {
  const auto jumpAfter = [this](Vec2 way) {
    const auto mouse = Push(*Controls().Current().MoveStick(), way);
    mouse->isDown = false;
    world.RunFor(1);
    const float start = place().x;
    mouse->place = Fingers::PixelsOf(Controls().Current().UButtons[OptionControl::JUMP]->object());
    mouse->isDown = true;
    world.RunFor(0.1f);
    mouse->isDown = false;
    world.RunFor(2);
    return place().x - start;
  };
  EXPECT_GT(jumpAfter({1, 0}), 2);
  const float end = place().x;
  world.RunFor(0.5f);
  EXPECT_EQ(place().x, end) << "he goes on after his leap";
  // {0.3, -1} lies 163 degrees from up, within the sector for sitting, so no way to run is
  // remembered and he jumps on the spot.
  EXPECT_NEAR(jumpAfter({0.3f, -1}), 0, 0.05f) << "he only sat";
}

TEST_F(PlayerInputTest, ChosenControlsAppearAloneAndOnlyOncePlayGoesOn) {
  ProfileManager::settingProfile->TypeControl.setValue(0);
  Controls().OnShowControl(1, false);
  EXPECT_TRUE(Controls().Controls[0]->object().isActive());
  EXPECT_FALSE(Controls().Controls[2]->object().isActive());
  // The first argument of OnShowControl is a delay in seconds: still hidden at 0.9, shown at 1.1.
  world.RunFor(0.9f);
  EXPECT_TRUE(Controls().canvas->isHidden);
  world.RunFor(0.2f);
  EXPECT_FALSE(Controls().canvas->isHidden);
}

TEST_F(PlayerInputTest, AMedkitIsUsedOnlyWhenItHeals) {
  BoosterProfile& owned = *ProfileManager::boosterProfile;
  owned.ItemAdd(EBooster::MEDKIT, 5);
  Hud().Max_Hp_Booster = 2;
  world.RunFor(2);  // until it is ready
  const auto use = [this] { Hold({Key::Q}, 0.1f), Hold({}, 0.1f); };
  use();
  EXPECT_EQ(owned.GetItem(EBooster::MEDKIT), 5);
  soldier().HP = 100;
  State().EState = EGamePlay::PREVIEW;
  // Called directly and not by way of a key, so the method itself has to refuse while the level is
  // not running.
  Controls().Current().TouchHP(true);
  EXPECT_EQ(owned.GetItem(EBooster::MEDKIT), 5);
  State().EState = EGamePlay::RUNNING;
  use();
  EXPECT_EQ(soldier().HP, 1000);
  soldier().HP = 100;
  use();  // too early
  EXPECT_EQ(soldier().HP, 100);
  EXPECT_EQ(owned.GetItem(EBooster::MEDKIT), 4);
  EXPECT_EQ(Hud().Max_Hp_Booster, 1);
}

TEST_F(PlayerInputTest, AGrenadeIsSpentWhenItLeavesTheHand) {
  IntProfileData& owned = ProfileManager::grenadesProfile[0]->TotalBomb;
  owned.setValue(1);
  world.RunFor(2);  // until the next one is ready
  // The throw takes between 0.15 and 0.35 s. The count falls as the grenade leaves the hand, so it
  // is still 1 at the first check.
  Hold({Key::K}, 0.15f);
  EXPECT_EQ(owned, 1);
  Hold({}, 0.2f);
  EXPECT_EQ(owned, 0);
  Hold({}, 2);
  Hold({Key::K}, 0.5f);
  EXPECT_EQ(owned, 0);
}

TEST_F(PlayerInputTest, APauseEndsAimingByHand) {
  Push(*Controls().Current().FireStick(), {-1, 1});
  ASSERT_TRUE(soldier().isLockDirection);
  world.services.input = keys;
  Hold({Key::Back}, kFrameTime);
  ASSERT_EQ(State().EState, EGamePlay::PAUSE);
  EXPECT_FALSE(soldier().isLockDirection);
}

TEST_F(PlayerInputTest, AnUntouchedStickLeavesTheTriggerToAButton) {
  // Called as a button would, with no finger on the stick. An untouched stick that reported itself
  // released each frame would end the fire.
  soldier()._PlayerInput->OnShootDown();
  world.RunFor(0.5f);
  EXPECT_TRUE(soldier()._PlayerInput->IsShooting());
}

TEST_F(PlayerInputTest, AThumbThatWaitsForTheEndOfAPauseSteersAtOnce) {
  Hold({Key::Back}, kFrameTime);
  ASSERT_EQ(State().EState, EGamePlay::PAUSE);
  State().inforGamePlayPause->OnContinue();
  // The countdown takes about 3 s. Push runs the world for 0.3 s more, which makes 2.8 and is
  // still within the pause; 0.4 s later, at 3.2, play has resumed and the finger that came down
  // meanwhile has to count.
  world.RunFor(2.5f);
  Push(*Controls().Current().MoveStick(), {1, 0});
  ASSERT_EQ(State().EState, EGamePlay::PAUSE);
  world.RunFor(0.4f);
  EXPECT_EQ(State().EState, EGamePlay::RUNNING);
  EXPECT_EQ(soldier().GetState(), BaseCharactor::Right);
}

TEST_F(PlayerInputTest, AThumbThatStaysOnItsControlSteersOnAfterAPause) {
  for (int layout = 0; layout < 3; ++layout) {
    SCOPED_TRACE(layout);
    ProfileManager::settingProfile->TypeControl.setValue(layout);
    Controls().OnShowControl(0, false);
    world.RunFor(0.1f);
    const auto thumb = std::make_shared<Finger>();
    const char* control = layout == 1 ? "Right" : "Move";
    // 30 pixels right of the middle pushes the stick to the right. Layout 1 has arrows instead,
    // and there the finger just stays on the right one.
    thumb->place = Fingers::PixelsOf(*Controls().Current().object().Child(control)) + Vec2{30, 0};
    world.services.input = thumb;
    world.RunFor(0.1f);
    ASSERT_EQ(soldier().GetState(), BaseCharactor::Right);
    thumb->held = {Key::Back};
    world.RunFor(0.5f);
    ASSERT_EQ(State().EState, EGamePlay::PAUSE);
    State().inforGamePlayPause->OnContinue();
    world.RunFor(3.5f);
    EXPECT_EQ(soldier().GetState(), BaseCharactor::Right);
    thumb->isDown = false;
    world.RunFor(0.1f);
  }
}

TEST_F(PlayerInputTest, WhoChangesHisControlsInAPauseStandsStillAfterIt) {
  const auto thumb = Push(*Controls().Current().MoveStick(), {1, 0});
  thumb->held = {Key::Back};
  world.RunFor(0.1f);
  ASSERT_EQ(State().EState, EGamePlay::PAUSE);
  thumb->held = {};
  // Lifted while paused, and the stick it was on gives way to arrows: its last push to the right
  // must not outlive it.
  thumb->isDown = false;
  ProfileManager::settingProfile->TypeControl.setValue(1);
  State().inforGamePlayPause->OnContinue();
  world.RunFor(4);
  ASSERT_EQ(State().EState, EGamePlay::RUNNING);
  EXPECT_EQ(soldier().GetState(), BaseCharactor::Release);
}

TEST_F(PlayerInputTest, DeathEndsAimingByHand) {
  Push(*Controls().Current().FireStick(), {-1, 1});
  ASSERT_TRUE(soldier().isLockDirection);
  // Starts one unit to his right and flies left into him, with far more damage than his 1000
  // health. The finger stays on the stick, so death itself has to end the aiming.
  Game().bulletManager->CreateBulletEnemy(0, {-1, 0}, soldier().Origin() + Vec2{1, 0}, 5000, 8, 0);
  world.RunFor(0.5f);
  ASSERT_EQ(soldier().GetState(), BaseCharactor::DIE);
  EXPECT_FALSE(soldier().isLockDirection);
}

TEST_F(PlayerInputTest, AStickRaisesTheGunWithinAThirdOfASecond) {
  PutEnemy({6, 0.5f});
  const TouchStick& stick = *Controls().Current().FireStick();
  Push(stick, {0.5f, 0});
  // About 88 degrees, just right of straight up; the later push is 92, just left of it. Crossing
  // the vertical by so little must not turn him.
  Push(stick, {0.05f, 1.2f});
  const Vec2 aim = soldier().tfBone->position();
  EXPECT_GT(AngleOf(aim - soldier().GunCurrent->WeaponCurrent().GetOriginGun()), 80);
  Push(stick, {-0.05f, 1.2f});
  EXPECT_FALSE(spine().FlipX()) << "a thumb that trembles turns him to and fro";
}

TEST_F(PlayerInputTest, AnArrowCountsForAsLongAsItIsHeld) {
  struct Fingers : InputSource {
    void Poll(Input& input) override {
      for (int finger = 0; finger < 2; ++finger)
        input.SetTouch(finger, engine::Fingers::PixelsOf(arrows[finger]->object()), isDown[finger]);
    }
    Ref<TouchButton> arrows[2];
    bool isDown[2]{};
  };
  ProfileManager::settingProfile->TypeControl.setValue(1);
  Controls().OnShowControl(0, false);
  world.RunFor(0.1f);
  const auto fingers = std::make_shared<Fingers>();
  for (int i = 0; i < 2; ++i)
    fingers->arrows[i] =
        Controls().Current().object().Child(i ? "Right" : "Left")->Find<TouchButton>();
  world.services.input = fingers;
  const auto movementWith = [&](bool left, bool right) {
    fingers->isDown[0] = left;
    fingers->isDown[1] = right;
    world.RunFor(0.1f);
    return soldier().GetState();
  };
  EXPECT_EQ(movementWith(false, true), BaseCharactor::Right);
  // The arrow pressed last wins, and the other one takes over again once it is lifted.
  EXPECT_EQ(movementWith(true, true), BaseCharactor::Left);
  EXPECT_EQ(movementWith(false, true), BaseCharactor::Right);
  soldier().FreezeNoSlow(0.3f);
  // Left comes down while he is frozen; after the thaw he has to move without a new press.
  EXPECT_EQ(movementWith(true, true), BaseCharactor::FREEZE);
  world.RunFor(0.3f);
  EXPECT_NE(soldier().GetState(), BaseCharactor::Release);
  EXPECT_EQ(movementWith(false, false), BaseCharactor::Release);
}

TEST_F(PlayerInputTest, AHeldTriggerCountsAgainAfterABeam) {
  ProfileManager::settingProfile->TypeControl.setValue(0);
  Controls().OnShowControl(0, false);
  world.RunFor(0.1f);
  const auto thumb = std::make_shared<Finger>();
  thumb->place = engine::Fingers::PixelsOf(Controls().Current().Fire()->object());
  world.services.input = thumb;
  world.RunFor(0.1f);
  EXPECT_TRUE(soldier()._PlayerInput->IsShooting());
  soldier().FreezeNoSlow(0.3f);
  world.RunFor(0.2f);
  EXPECT_FALSE(soldier()._PlayerInput->IsShooting());
  world.RunFor(0.3f);
  EXPECT_TRUE(soldier()._PlayerInput->IsShooting());
}

TEST_F(PlayerInputTest, AGunThatIsFoundJoinsTheOthersInTheCorner) {
  soldier()._PlayerData->IDGUN2 = -1;
  Controls().OnShowControl(0, false);
  // Time for the controls to move to their places for a player with keys, so that the button shown
  // later has to find its place in that row.
  Hold({Key::S}, 1.5f);
  soldier()._PlayerData->IDGUN2 = 2;
  Controls().Current().ShowSwitchGun();
  world.RunFor(0.2f);
  const auto height = [](OptionControl::Slot slot) {
    return Controls().Current().UButtons[slot]->object().localPosition().y;
  };
  EXPECT_FLOAT_EQ(height(OptionControl::SWITCH_GUN), height(OptionControl::MEDKIT));
}

TEST_F(PlayerInputTest, WhoPlaysWithKeysMayClickOnWhatHeHas) {
  IntProfileData& grenades = ProfileManager::grenadesProfile[0]->TotalBomb;
  const auto click = [this](OptionControl::Slot slot) {
    const auto mouse = std::make_shared<Finger>();
    mouse->place = Fingers::PixelsOf(Controls().Current().UButtons[slot]->object());
    world.services.input = mouse;
    world.RunFor(0.1f);
    EXPECT_FALSE(soldier()._PlayerInput->isPressJump);
    mouse->isDown = false;
    world.RunFor(0.5f);
    world.services.input = keys;
  };
  for (int layout = 0; layout < 3; ++layout) {
    SCOPED_TRACE(layout);
    ProfileManager::settingProfile->TypeControl.setValue(layout);
    grenades.setValue(1);
    Hud().Max_Hp_Booster = 1;
    soldier().HP = 500;
    Controls().OnShowControl(0, false);
    Hold({Key::S}, 2.5f);
    click(OptionControl::GRENADE);
    EXPECT_EQ(grenades, 0);
    Hold({Key::S}, 0.5f);
    click(OptionControl::MEDKIT);
    EXPECT_EQ(Hud().Max_Hp_Booster, 0);
  }
}

TEST_F(PlayerInputTest, KeysClearTheViewOfControlsAndAFingerBringsThemBack) {
  for (int layout = 0; layout < 3; ++layout) {
    SCOPED_TRACE(layout);
    ProfileManager::settingProfile->TypeControl.setValue(layout);
    Controls().OnShowControl(0, false);
    world.RunFor(0.1f);
    const auto seen = [] {
      // The skill button comes first, then the controls whose base is not transparent. Rounding
      // keeps tiny differences from failing the comparison of whole lists.
      std::vector<Vec2> places{Game().skillManager->buttonSkill[0]->object().localPosition()};
      for (const auto& control : Controls().Current().object().FindAllInChildren<TouchControl>())
        if (control->base->color.a > 0) places.push_back(control->object().localPosition());
      for (Vec2& place : places) place = {std::round(place.x), std::round(place.y)};
      return places;
    };
    const auto touch = [this](bool isDown) {
      struct Finger : InputSource {
        // Touch 1, since the fixture's touch 0 would count as the mouse.
        void Poll(Input& input) override { input.SetTouch(1, {640, 500}, isDown); }
        bool isDown = false;
      };
      const auto finger = std::make_shared<Finger>();
      finger->isDown = isDown;
      world.services.input = finger;
      world.RunFor(0.1f);
      world.services.input = keys;
    };
    const std::vector<Vec2> forFingers = seen();
    Hold({Key::S}, 1.5f);
    Hold({}, 0.1f);
    const std::vector<Vec2> forKeys = seen();
    EXPECT_EQ(forKeys.size(), 4);  // skill, grenades, medkits and the other gun
    EXPECT_GT(forKeys[0].x, forFingers[0].x);
    EXPECT_LT(forKeys[1].y, forFingers[1].y);
    touch(true);
    touch(false);
    EXPECT_EQ(seen(), forFingers);
  }
}

}  // namespace
}  // namespace game
