/*
 * Checks how the spin profile fills its wheel from the gift page in the content and from gifts
 * that vary with the day, and when a spin restarts the waiting time.
 */
#include "progression/daily/SpinProfile.h"

#include "tests/core/persistence/SavedGameTest.h"

namespace game {
namespace {

using SpinProfileTest = SavedGameTest;

TEST_F(SpinProfileTest, TheWheelMixesItsPageWithTheItemsOfTheDay) {
  const auto files = std::make_shared<MemoryFiles>();
  files->files["tables/Spin/SpinData.json"] = R"({"giftPages": [{"datas": [
      {"gift": 4, "amount": 10, "rate": 0.5}, {"gift": 1, "amount": 3, "rate": 0.25}]}]})";
  world.services.content = files;
  // The table is swapped first, then the resources are forgotten and the game restarted, so that
  // the profile fetched below is built from these two gifts.
  world.resources.Forget();
  StartAgain();
  SpinProfile& spin = *ProfileManager::spinProfile;
  EXPECT_EQ(spin.GetSpinGift(0), Item::Gem);
  EXPECT_EQ(spin.GetSpinGift(1), Item::John_D_Fragment);
  EXPECT_EQ(spin.GetSpinAmount(1), 3);
  EXPECT_EQ(spin.GetSpinAmount(9), 10);  // missing: the first one's

  std::set<Item> drawn;
  for (int day = 0; day < 100; ++day, spin.OnRandomID()) drawn.insert(spin.GetSpinGift(8));
  EXPECT_EQ(drawn, (std::set{Item::M4A1_Fragment, Item::Sniper_Fragment, Item::Laser_Gun_Fragment,
                             Item::Ct9_Gun_Fragment, Item::Flame_Gun_Fragment}));
}

TEST_F(SpinProfileTest, AFreeSpinStartsTheNextWait) {
  SpinProfile& spin = *ProfileManager::spinProfile;
  // 7 differs from 60, so an untouched wait can be told from a restarted one.
  spin.WaitTime.setValue(7);
  spin.SetFree(false);
  EXPECT_EQ(spin.WaitTime, 7);
  spin.SetFree(true);
  EXPECT_EQ(spin.WaitTime, 60);
}

}  // namespace
}  // namespace game
