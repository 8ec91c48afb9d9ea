#include "player/BoosterProfile.h"
#include "player/ControlProfile.h"
#include "player/KorrinProfile.h"
#include "tests/core/persistence/SavedGameTest.h"

namespace game {
namespace {

using PlayerProfilesTest = SavedGameTest;

TEST_F(PlayerProfilesTest, ANewSoldierStandsAtTheFirstLevel) {
  KorrinProfile& soldier = *ProfileManager::korrins[0];
  soldier.optionProfile = {{{1000, 1}, {500, 1}, {600, 1}}};
  EXPECT_EQ(soldier.LevelUpgrade, 0);
  EXPECT_EQ(soldier.Power(), 712);
  EXPECT_EQ(soldier.Power(30), 0);
  soldier.LevelUpgrade.setValue(20);
  EXPECT_EQ(soldier.RankUpped, 2);
  EXPECT_EQ(Stored("korrin.profile.data.rankupped.John D"), "2");
}

TEST_F(PlayerProfilesTest, AUsedBoosterIsNoLongerChosen) {
  BoosterProfile& boosters = *ProfileManager::boosterProfile;
  boosters.ItemAdd(EBooster::ARMOR, 2);
  boosters.SetUseItem(EBooster::ARMOR, true);
  boosters.ItemAdd(EBooster::ARMOR, 1);
  EXPECT_TRUE(boosters.IsUseItem(EBooster::ARMOR));
  boosters.ItemAdd(EBooster::ARMOR, -1);
  EXPECT_FALSE(boosters.IsUseItem(EBooster::ARMOR));
  EXPECT_EQ(boosters.GetItem(EBooster::ARMOR), 2);
  EXPECT_EQ(boosters.GetItemPrice(EBooster::ARMOR), 650);
}

TEST_F(PlayerProfilesTest, ControlsGoBackToWhereTheScreenHasRoom) {
  struct LongScreen : Device {
    Vec2 ScreenSize() const override { return {2340, 1080}; }
  };
  const auto fire = [] {
    return ProfileManager::controlProfile->GetPosOption(EControl::Control3, EOptionControl::Fire);
  };
  EXPECT_EQ(fire(), Vec2(7.2f, 6.9f));
  ProfileManager::controlProfile->SetOption(EControl::Control3, EOptionControl::Fire, {50, 60});
  StartAgain();
  EXPECT_EQ(fire(), Vec2(50, 60));
  world.services.device = std::make_shared<LongScreen>();
  ProfileManager::controlProfile->Reset(EControl::Control3);
  EXPECT_EQ(fire(), Vec2(8.3f, 13.6f));
}

}  // namespace
}  // namespace game
