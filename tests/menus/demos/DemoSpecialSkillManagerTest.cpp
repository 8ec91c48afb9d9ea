/*
 * Plays the skill demonstrations of the character screen, started from its button or directly with
 * Show, and checks that they run their course and that breaking one off leaves no trace in the
 * next.
 */
#include "menus/demos/DemoSpecialSkillManager.h"

#include <gtest/gtest.h>

#include "menus/demos/DemoBaseObject.h"
#include "menus/demos/DemoEfBomb.h"
#include "menus/demos/DemoSpecialMan.h"
#include "tools/Saves.h"
#include "tools/Session.h"

namespace game {
namespace {

class DemoSpecialSkillManagerTest : public testing::Test {
 protected:
  DemoSpecialSkillManagerTest() {
    SetTutorialsDone(session.world(), true);
    session.Start("UICharacter");
  }
  DemoSpecialSkillManager& Demos() { return *DemoSpecialSkillManager::Instance(); }

  Session session;
};

TEST_F(DemoSpecialSkillManagerTest, TheBackKeyClearsTheStageAndASecondShowingLastsItsFullTime) {
  const SceneObject& bomber = Demos().demoSpecialObjs[1]->object();
  // Taken before the first showing, to compare with once it has been broken off.
  const Vec2 start = bomber.localPosition();
  session.Click("Cards/Boy2");
  session.Click("Sheet/Skill");
  // Waiting for a bomb makes sure that the key interrupts a showing in full swing.
  ASSERT_TRUE(session.WaitUntil([&] { return bool(session.world().FindFirst<DemoEfBomb>()); }));
  session.Press(Key::Back);
  EXPECT_FALSE(Demos().IsOpen());
  EXPECT_EQ(bomber.localPosition(), start);

  session.Click("Sheet/Skill");
  EXPECT_FALSE(session.world().FindFirst<DemoEfBomb>());
  // A timer left from the first showing would close this one early. The full time lies between
  // 10.8 and 11.2 seconds.
  session.Wait(10.8f);
  EXPECT_TRUE(Demos().IsOpen());
  session.Wait(0.4f);
  EXPECT_FALSE(Demos().IsOpen());
}

TEST_F(DemoSpecialSkillManagerTest, TheGunshipHitsAndTheParatrooperLandsAndFires) {
  Demos().Show(0);
  EXPECT_TRUE(session.WaitUntil([&] { return bool(session.world().FindFirst<DemoEfBomb>()); }, 5));
  Demos().Show(2);
  EXPECT_TRUE(session.WaitUntil(
      [&] {
        const Ref<DemoSpecialMan> man = session.world().FindFirst<DemoSpecialMan>();
        // There is no man in the first frames, so the reference is tested before it is used.
        return man && man->skeletonAnimation->IsPlaying(0, man->fire);
      },
      10));
}

}  // namespace

}  // namespace game
