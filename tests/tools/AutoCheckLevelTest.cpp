/*
 * Lets AutoCheckLevelEditor walk through the first campaign levels without input, once for each
 * way of ending a level. The range to walk lies in static fields of AutoCheckLevel, so the fixture
 * sets them before each run and resets them afterwards.
 */
#include "tools/autocheck/AutoCheckLevel.h"

#include "core/data/GameConfig.h"
#include "tests/menus/MenuTest.h"

namespace game {
namespace {

using TypeCheck = AutoCheckLevel::TypeCheck;

class AutoCheckLevelTest : public MenuTest, public testing::WithParamInterface<TypeCheck> {
 protected:
  AutoCheckLevelTest() {
    AutoCheckLevel::LevelCampaign = 0;
    AutoCheckLevel::CheckToLevelCampaign = 3;
  }
  // These statics outlive the session; left as they are, they would let later tests start with
  // everything unlocked or a campaign cut short at 3.
  ~AutoCheckLevelTest() override {
    AutoCheckLevel::isAutoCheck = ProfileManager::unlockAll = false;
    AutoCheckLevel::CheckToLevelCampaign = GameConfig::CAMPAIGN_LEVEL_MAX;
  }
};

TEST_P(AutoCheckLevelTest, WalksThroughTheCampaignByItself) {
  SetTutorialsDone(session.world(), false);
  // The editor is created and set up before the menu starts, so that it is in place when the first
  // scene runs.
  AutoCheckLevelEditor& editor = session.world().Create("Check").Add<AutoCheckLevelEditor>();
  editor.isAuto = true;
  editor._type = GetParam();
  session.Start("Menu");
  for (const char* level : {"Level 0", "Level 1"})
    EXPECT_TRUE(session.WaitUntil([&] { return Scene() == level; }, 40)) << level;
  EXPECT_TRUE(session.WaitUntil([&] { return Scene() == "Menu"; }, 40));
  EXPECT_EQ(AutoCheckLevel::LevelCampaign, 3);
}

INSTANTIATE_TEST_SUITE_P(EachEnd, AutoCheckLevelTest,
                         testing::Values(TypeCheck::Pause, TypeCheck::Win, TypeCheck::Lost));

}  // namespace
}  // namespace game
