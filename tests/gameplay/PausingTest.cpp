/*
 * Checks that a pause really stops the game and that the back key leads through the pause panel
 * step by step. Two tests use a soldier fixture and watch his protection and his controls; the
 * third sets up moving things on a proving ground and compares two snapshots of the scene.
 */
#include "core/persistence/SettingProfile.h"
#include "engine/draw/MeshRenderer.h"
#include "engine/ui/Image.h"
#include "engine/ui/TouchButton.h"
#include "gameplay/GameState.h"
#include "gameplay/result/InforGamePlay.h"
#include "level/camera/CameraController.h"
#include "level/scenery/ParallaxLayer.h"
#include "player/controls/ControlManager.h"
#include "player/controls/OptionControl.h"
#include "tests/player/SoldierTest.h"
#include "tools/ProvingGround.h"

namespace game {
namespace {

struct PausingTest : SoldierTest {
  static InforGamePlay& Panel() { return *State().inforGamePlayPause; }
  static OptionControl& Controls() { return ControlManager::Instance()->Current(); }
  // Holds the key for one frame, then lets it go for the given time. The release is needed for the
  // next call to count as a new press.
  void PressBack(float thenWait) {
    Hold({Key::Back}, kFrameTime);
    Hold({}, thenWait);
  }
};

TEST_F(PausingTest, APauseEatsNoProtection) {
  soldier().OnRevive(1);
  world.RunFor(2);
  PressBack(10);
  // The wait covers the count down of three seconds. More than 15 s have passed since the revive,
  // but only a little over 2 s of them in play, so he must still be protected.
  PressBack(3.2f);
  ASSERT_EQ(State().EState, EGamePlay::RUNNING);
  EXPECT_TRUE(soldier().IsProteced);
}

TEST_F(PausingTest, TheBackKeyLeavesTheChoiceOfControlsWithTheNewOneReady) {
  PressBack(0.5f);
  Panel().ShowSettingController();
  // Adding 1 modulo 3 yields a type that differs from the stored one and stays within 0 to 2.
  Panel().control->SetControl((ProfileManager::settingProfile->TypeControl + 1) % 3);
  PressBack(0.5f);
  // This press closed the choice of controls and started no count down, so the text is empty.
  EXPECT_EQ(Panel().txtTime->text, "");
  EXPECT_EQ(State().EState, EGamePlay::PAUSE);
  EXPECT_TRUE(Panel().objPause->isActive());
  EXPECT_FALSE(Panel().control->object().isActive());
  EXPECT_EQ(Controls().imgWeapon->sprite, ControlManager::Instance()->spriteWeapon1[0]);
}

// Where everything stands that is no part of the interface, and how far its picture has scrolled.
std::string Tableau(const World& world) {
  std::string text;
  world.ForEachActive(0, [&](const SceneObject& object, int) {
    if (!object.IsHeld()) return 0;
    const Ref<MeshRenderer> mesh = object.Find<MeshRenderer>();
    text += Text(object.name, ' ', object.localPosition().x, ' ', object.localPosition().y, ' ',
                 object.localRotation(), ' ', object.localScale().x, ' ',
                 mesh ? mesh->material.offset.x : 0, '\n');
    return 0;
  });
  return text;
}

TEST(PausedLevelTest, NothingMovesNotEvenTheBackdropOrASaw) {
  ProvingGround game;
  LevelCamera().parallaxLayer1->StartAuto();
  game.Place("Traps/Saw", 2);
  game.Place("Props/Radar", 4);
  game.Fight(0.5f);
  game.Press(Key::Back);
  ASSERT_EQ(GameState(), EGamePlay::PAUSE);
  game.Wait(0.1f);
  // The snapshots are compared as text, so the slightest drift in place, turn, scale or scroll
  // fails the test.
  const std::string before = Tableau(game.world());
  game.Wait(0.3f);
  EXPECT_EQ(Tableau(game.world()), before);
}

}  // namespace
}  // namespace game
