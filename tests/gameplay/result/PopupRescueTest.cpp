/*
 * Checks the offer to go on after death: its price, its time limit and how often it is made. Each
 * test sets the purse, lets the soldier die through real damage, answers the offer and lets the
 * clock run until play resumes or the game is lost.
 */
#include "gameplay/result/PopupRescue.h"

#include "core/persistence/UserProfile.h"
#include "level/InLevel.h"
#include "progression/popups/PopupManager.h"
#include "progression/quests/Mission.h"
#include "progression/rewards/VipData.h"
#include "progression/shop/InAppProfile.h"
#include "tests/gameplay/PlaySceneTest.h"

namespace game {
namespace {

struct PopupRescueTest : PlaySceneTest {
  void SetUp() override { StartLevel(); }
  static PopupRescue& Offer() { return *State().popupRescue; }
  static bool IsOpen() { return Offer().object().isActive(); }
  static UserProfile& User() { return *ProfileManager::userProfile; }
  void Die() {
    world.RunFor(5.5f);  // he is protected after a revive
    LocalSoldier().AddHealthPoint(-1e6f, EWeapon::NONE);
    // Long enough for the delay of about a second between death and offer.
    world.RunFor(1.2f);
  }
};

TEST_F(PopupRescueTest, GoldBringsHimBackWithMostOfHisHealth) {
  User().SetCoin(1200);
  Die();
  ASSERT_TRUE(IsOpen());
  Offer().ReviveWithGold();
  Offer().ReviveWithGold();  // a second tap
  Offer().Cancel();          // too late
  // The revive costs 1000 and is paid once: 1200 leaves 200 despite the second tap.
  EXPECT_EQ(User().Coin(), 200);
  world.RunFor(2.9f);
  EXPECT_EQ(State().EState, EGamePlay::PAUSE);
  world.RunFor(0.2f);
  EXPECT_EQ(State().EState, EGamePlay::RUNNING);
  EXPECT_FLOAT_EQ(LocalSoldier().PercentHP(), 0.8f);
  EXPECT_TRUE(Game().mMission->isRevive);  // which costs him a star in some levels
  EXPECT_FALSE(IsOpen());

  // His one revive for gold is used, so no second offer keeps him from losing.
  Die();
  EXPECT_EQ(State().EState, EGamePlay::LOST);
  EXPECT_THAT(errors, testing::IsEmpty());
}

TEST_F(PopupRescueTest, WhoCannotPayOrDecideLoses) {
  // One coin short, so the tap takes no money and opens the shop instead.
  User().SetCoin(999);
  Die();
  Offer().ReviveWithGold();
  EXPECT_EQ(User().Coin(), 999);
  world.RunFor(10);  // the countdown waits while he is in the shop
  ASSERT_TRUE(PopupManager::Instance()->CloseAll());
  // With the shop closed the countdown goes on. It has not run out after 4.5 s but has after 5 s.
  world.RunFor(4.5f);
  EXPECT_EQ(State().EState, EGamePlay::PAUSE);
  world.RunFor(0.5f);
  EXPECT_EQ(State().EState, EGamePlay::LOST);
  EXPECT_FALSE(IsOpen());
}

TEST_F(PopupRescueTest, VipsMayGoOnForGems) {
  VipProfile& vip = ProfileManager::inAppProfile->vipProfile;
  vip.SetPoint(DataLoader::vipData.Levels.back().point);
  const int offers = vip.Current()->dailyReward.AddReviveWithGem;
  // With no offers the loop below would check nothing.
  ASSERT_GT(offers, 0);
  User().SetCoin(1000);
  // Each revive costs 5 gems, so this pays for exactly as many as the level grants.
  User().Ms.setValue(offers * 5);
  Die();
  // The revive for gold comes first; the later deaths are answered with gems.
  Offer().ReviveWithGold();
  world.RunFor(3.2f);
  for (int i = 1; i <= offers; ++i) {
    Die();
    ASSERT_TRUE(IsOpen()) << i;
    Offer().ReviveWithGem();
    world.RunFor(3.2f);
    EXPECT_EQ(User().Ms, (offers - i) * 5);
    EXPECT_FLOAT_EQ(LocalSoldier().PercentHP(), 1);
  }
  Die();
  EXPECT_EQ(State().EState, EGamePlay::LOST);
}

}  // namespace
}  // namespace game
