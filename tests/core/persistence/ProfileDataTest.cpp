/*
 * Checks how single values are kept in the saved game: when they are written, which text stands
 * for each type, and what is read when that text is damaged or foreign. Tests build a second
 * object with the same tag to read a value back, so the result comes from the store and not from
 * the first object's memory.
 */
#include "core/persistence/BaseProfileDataType.h"
#include "tests/core/persistence/SavedGameTest.h"

namespace game {
namespace {

class ProfileDataTest : public SavedGameTest {
 protected:
  // What a value reads back after it was saved as `value`, and its text.
  template <class T>
  void ExpectKept(T value, const std::string& text) {
    // The value is saved through a temporary and read through new objects whose default is T(), so
    // a value that got lost would show up as T().
    BaseProfileDataType<T>("kept", T()).save(value);
    EXPECT_EQ(Stored("kept"), text);
    EXPECT_EQ((BaseProfileDataType<T>("kept", T()).Data()), value) << text;
    EXPECT_EQ((BaseProfileDataType<T>("kept", T()).ToString()), text);
  }
};

TEST_F(ProfileDataTest, WritesItsDefaultOnceAndItsChangesAtOnce) {
  IntProfileData coins("coins", 5);
  EXPECT_EQ(Stored("coins"), "5");
  coins.setValue(6);
  EXPECT_EQ(Stored("coins"), "6");
  EXPECT_EQ(IntProfileData("coins", 7), 6);

  world.preferences.Delete(Key("coins"));
  // The entry is gone, but the object still holds 6: setValue skips a value that has not changed,
  // whereas save writes it regardless.
  coins.setValue(6);
  EXPECT_FALSE(coins.isHasValue());
  coins.save(6);
  EXPECT_TRUE(coins.isHasValue());
}

TEST_F(ProfileDataTest, TextsAreTheSaveFormat) {
  using namespace std::chrono;
  ExpectKept(std::int32_t{-12}, "-12");
  ExpectKept(std::int64_t{9000000000}, "9000000000");
  ExpectKept(0.5f, "0.5");
  ExpectKept(0.1, "0.1");
  ExpectKept(true, "True");
  ExpectKept(Vec2{0.5f, -2}, "0.5,-2");
  ExpectKept(std::optional<std::string>("زره"), "زره");
  // The month comes first: 03/07 is the seventh of March.
  ExpectKept<LocalTime>(local_days{2024y / 3 / 7} + 18h + 5min + 9s, "03/07/2024 18:05:09");
}

TEST_F(ProfileDataTest, DamagedValuesReadAsTheDefaultAndStayUntilTheNextWrite) {
  // Nothing at all, a trailing letter, and a number beyond the 2147483647 that 32 bits can hold.
  // The default is used but not written over the damaged text.
  for (const char* damaged : {"", "12x", "99999999999"}) {
    Store("level", damaged);
    EXPECT_EQ(IntProfileData("level", 3), 3) << damaged;
    EXPECT_EQ(Stored("level"), damaged);
  }
  // A thirteenth month, a missing time and a trailing PM are all refused.
  for (const char* damaged : {"13/07/2024 18:05:09", "03/07/2024", "03/07/2024 18:05:09 PM"}) {
    Store("day", damaged);
    EXPECT_EQ(DateTimeProfileData("day", LocalTime()).Data(), LocalTime()) << damaged;
  }
  // Blanks around the word and its case do not matter when a truth value is read, though it is
  // written as "True".
  Store("sound", " true ");
  EXPECT_TRUE(BoolProfileData("sound", false));
}

TEST_F(ProfileDataTest, AForeignTextReadsAsAbsentAndAnAbsentOneIsNotWritten) {
  StringProfileData name("name", "Sara");
  name.save(std::nullopt);
  EXPECT_EQ(Stored("name"), "Sara");
  world.preferences.Set(Key("name"), "from another game;0");
  // Text that was stored without the cipher gives nullopt here, not the default "Sara".
  EXPECT_EQ(StringProfileData("name", "Sara").Data(), std::nullopt);
}

}  // namespace
}  // namespace game
