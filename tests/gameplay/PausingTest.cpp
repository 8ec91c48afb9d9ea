#include "core/persistence/SettingProfile.h"
#include "engine/ui/Image.h"
#include "engine/ui/TouchButton.h"
#include "gameplay/result/InforGamePlay.h"
#include "player/controls/ControlManager.h"
#include "player/controls/OptionControl.h"
#include "tests/player/SoldierTest.h"

namespace game {
namespace {

struct PausingTest : SoldierTest {
  static InforGamePlay& Panel() { return *State().inforGamePlayPause; }
  static OptionControl& Controls() { return ControlManager::Instance()->Current(); }
  void PressBack(float thenWait) {
    Hold({Key::Back}, kFrameTime);
    Hold({}, thenWait);
  }
};

TEST_F(PausingTest, APauseEatsNoProtection) {
  soldier().OnRevive(1);
  world.RunFor(2);
  PressBack(10);
  PressBack(3.2f);
  ASSERT_EQ(State().EState, EGamePlay::RUNNING);
  EXPECT_TRUE(soldier().IsProteced);
}

TEST_F(PausingTest, TheBackKeyLeavesTheChoiceOfControlsWithTheNewOneReady) {
  PressBack(0.5f);
  Panel().ShowSettingController();
  Panel().control->SetControl((ProfileManager::settingProfile->TypeControl + 1) % 3);
  PressBack(4);
  EXPECT_EQ(State().EState, EGamePlay::PAUSE);
  EXPECT_TRUE(Panel().objPause->isActive());
  EXPECT_FALSE(Panel().control->object().isActive());
  EXPECT_EQ(Controls().imgWeapon->sprite, ControlManager::Instance()->spriteWeapon1[0]);
}

}  // namespace
}  // namespace game
