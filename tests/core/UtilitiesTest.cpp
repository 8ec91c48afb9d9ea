/*
 * Checks small helpers that share little but the saved-game fixture: stored values of several
 * parts, the bounds of a day, loosely shaped trees, pooled lists, store links, grenade values and
 * layer masks. Stored values are written through one object and read through another under the
 * same tag, so they have to pass through the saved game.
 */
#include <gmock/gmock.h>

#include "core/data/GameConfig.h"
#include "core/unused/CustomProfileData.h"
#include "core/unused/ExtensionMethods.h"
#include "core/unused/Extensions.h"
#include "core/unused/IntBitMaskProfileData.h"
#include "core/unused/ListPool.h"
#include "core/unused/TimeUtils.h"
#include "tests/core/persistence/SavedGameTest.h"
#include "weapons/profiles/GrenadeProfile.h"

namespace game {
namespace {

using UtilitiesTest = SavedGameTest;

TEST_F(UtilitiesTest, ValuesOfSeveralPartsComeBack) {
  Vector4ProfileData("place", {}).setValue({1.5f, -2, 0, 4});
  EXPECT_THAT(Vector4ProfileData("place", {}).Data(), testing::ElementsAre(1.5f, -2, 0, 4));
  // The tag still holds four parts, which do not make a vector of three, so the default comes
  // back.
  EXPECT_THAT(Vector3ProfileData("place", {7, 8, 9}).Data(), testing::ElementsAre(7, 8, 9));
  CustomProfileData("tree", {}).setValue({{"a", {1, 2}}});
  EXPECT_EQ(CustomProfileData("tree", {}).Data()["a"][1], 2);
  IntBitMaskProfileData flags("flags", 0);
  for (const int bit : {0, 31, 32}) flags.turnOn(bit);
  flags.turnOff(0);
  // Bits 0, 31 and 32 were turned on and bit 0 off again. Bit 31 alone must be left, which as a
  // signed 32-bit number is INT32_MIN, so bit 32 may leave no trace.
  EXPECT_EQ(IntProfileData("flags", 0), INT32_MIN);
}

TEST_F(UtilitiesTest, TodayBeginsJustAfterMidnight) {
  const std::int32_t midnight = TimeUtils::GetTodayMidnightTimeInSecond();
  EXPECT_EQ(TimeUtils::ToUtcDateTime(midnight),
            std::chrono::floor<std::chrono::days>(world.services.clock->Utc()));
  // Midnight itself does not count as today, but the next midnight, 86400 seconds later, does: the
  // day excludes its start and includes its end.
  EXPECT_FALSE(TimeUtils::IsToday(midnight));
  EXPECT_TRUE(TimeUtils::IsToday(midnight + 86400));
}

TEST_F(UtilitiesTest, TreesAreReadWhateverTheirShape) {
  using Tree = ExtensionMethods;
  Json rows = Json::parse(R"([3, "4", {"id": 7, "name": "x"}, 5, 6, 7])");
  EXPECT_EQ(Tree::ToInt(rows[1]), 4);
  EXPECT_FALSE(Tree::ToArrayInt(rows[2]));
  EXPECT_FALSE(Tree::ContainsKey(rows, "id"));
  // Keys count from 0 in the order id, name, so "name" is 1 and index 2 has no key.
  EXPECT_EQ(Tree::GetIndexByKey(rows[2], "name"), 1);
  EXPECT_FALSE(Tree::GetKeyByIndex(rows[2], 2));
  // The text "7" has to match the number 7 under "id". The row at index 2 is found, not the bare 7
  // at the end, which has no keys.
  EXPECT_EQ(Tree::GetObjectIndexWithKeyValue(rows, "7", "id"), 2);
  const Json before = rows;
  // With apply off, rows must stay as it was and the new order appears in the result alone, with
  // no entry lost or repeated.
  const Json shuffled = Tree::Shuffle(rows, /*apply=*/false);
  EXPECT_EQ(rows, before);
  EXPECT_NE(shuffled, before);
  EXPECT_TRUE(std::is_permutation(rows.begin(), rows.end(), shuffled.begin()));
}

TEST_F(UtilitiesTest, AListComesBackEmptyWithItsMemory) {
  auto list = ListPool<int>::Get();
  list->assign(50, 1);
  ListPool<int>::Release(std::move(list));
  list = ListPool<int>::Get();
  EXPECT_TRUE(list->empty());
  // A capacity of at least 50 shows that the emptied list kept the memory it had before its
  // release.
  EXPECT_GE(list->capacity(), 50);
}

TEST_F(UtilitiesTest, TheStoreIsAskedForARatingAtAnotherPageThanForAnUpdate) {
  world.services.content = OpenContent();
  EXPECT_THAT(GameConfig::GetRateURL(), testing::EndsWith("://comment?id=com.mirodane.kelvastor2"));
  EXPECT_THAT(GameConfig::GetUpdateURL(),
              testing::EndsWith("://details?id=com.mirodane.kelvastor2"));
  EXPECT_FALSE(GameConfig::IsInstalledFromStore2());
}

TEST_F(UtilitiesTest, GrenadesHurtEvenWithoutTheirTables) {
  EXPECT_EQ(ProfileManager::grenadesProfile[0]->Power(), 266);
  EXPECT_EQ(ProfileManager::grenadesProfile[3]->GetOption(EGrenadeOption::Effect_Time), 3.5f);
}

TEST_F(UtilitiesTest, LayersAreCountedInACircle) {
  // Layer numbers wrap at 32: 33 falls on layer 1, which is in the mask, and 32 falls on layer 0,
  // which is not.
  EXPECT_TRUE(LayerExtensions::Contains(LayerMask::Of(1), 33));
  EXPECT_FALSE(LayerExtensions::Contains(LayerMask::Of(1), 32));
}

}  // namespace
}  // namespace game
