/*
 * Checks how a text is found by its id and filled with arguments, then checks the table in the
 * assets folder. The first fixture serves three short rows from memory and collects the log, so a
 * test can tell a quiet result from a reported error. The second reads the full table and holds
 * its rows to what the code needs: the order of the ids, equal placeholders, and letters that can
 * be shaped.
 */
#include "rtl_text/Localization.h"

#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include <regex>
#include <set>

#include "engine/LogCapture.h"
#include "engine/Utf8.h"
#include "engine/World.h"
#include "engine/data/Json.h"
#include "rtl_text/TextLocalization.h"

namespace game {
namespace {

class GetTextTest : public testing::Test {
 protected:
  // The language is static, so each test sets it and TearDown puts Persian back for the tests that
  // follow.
  void SetUp() override { Localization::language = Language::English; }
  void TearDown() override { Localization::language = Language::Persian; }
  static Services Content() {
    const auto files = std::make_shared<MemoryFiles>();
    // The position of a row is its id and the position in the row is the language: id 2 gives
    // "five" in English and "năm" in Vietnamese.
    files->files["tables/GUI/Localization.json"] =
        R"([["none", "không"], ["{1} and {2}, {1}", "{1}"], ["five", "năm"]])";
    return {.content = files};
  }
  static std::string Get(int id, const std::vector<std::string>& nameSpec = {}) {
    return GetText(Localization0{id}, nameSpec);
  }

  World world{Content()};
  std::vector<std::string> log;

 private:
  // Declared after log because members are destroyed in reverse order, so the capture ends while
  // the vector still exists.
  const LogCapture capture_{log};
};

TEST_F(GetTextTest, FillsWhatItIsGiven) {
  EXPECT_EQ(Get(1), "{1} and {2}, {1}");
  EXPECT_EQ(Get(1, {"a"}), "a and {2}, a");
  EXPECT_EQ(Get(1, {"a", "b"}), "a and b, a");
  // Placeholders are filled one after the other, also in text that was just put in: {1} becomes
  // {2}, which then becomes b.
  EXPECT_EQ(Get(1, {"{2}", "b"}), "b and b, b");
  // An argument of this form stands for the text with that id, and a space or a plus sign before
  // the number is accepted.
  EXPECT_EQ(Get(1, {"id:2", "id: +2"}), "five and five, five");
  EXPECT_EQ(Get(2, {"id:x"}), "five");
  EXPECT_THAT(log, testing::IsEmpty());
}

TEST_F(GetTextTest, LeavesPlaceholdersThatCannotBeFilled) {
  for (const char* argument : {"id:-1", "id:99", "the id:2", "id:"})
    EXPECT_EQ(Get(1, {argument, "b"}), "{1} and b, {1}") << argument;
  // All four arguments leave {1} in place and still let {2} be filled, but only two of them are
  // logged.
  EXPECT_THAT(log, testing::Each("Lỗi int Parse PopupManager/GetText"));
  EXPECT_EQ(log.size(), 2u);
}

TEST_F(GetTextTest, FollowsTheLanguageAlsoInsideATextAndNamesMissingIds) {
  Localization::language = Language::TiengViet;
  EXPECT_EQ(Get(1, {"id:2"}), "năm");
  // Id 3 lies past the three rows but has a name, so the log shows PVP. Id 9999 has none and
  // appears as a number.
  EXPECT_EQ(Get(3), "");
  EXPECT_EQ(Get(9999), "");
  EXPECT_THAT(log, testing::ElementsAre("Lỗi Localization: GetIndex PVP",
                                        "Lỗi Localization: GetIndex 9999"));
}

TEST_F(GetTextTest, FillsLabelsInCapitalsWhereAsked) {
  Localization::language = Language::TiengViet;
  TextLocalization title{Localization0{2}, "[", "]", world.Create("title").Add<Label>()};
  title.Show();
  EXPECT_EQ(title.txt_Text->text, "[năm]");
  title.isUpcaseText = true;
  title.Show();
  // The capitals must include letters outside ASCII, such as ă.
  EXPECT_EQ(title.txt_Text->text, "[NĂM]");
  TextLocalization{Localization0{2}}.Show();  // no label, no harm
}

class LocalizationTableTest : public testing::Test {
 protected:
  const Json table = Json::parse(*DiskFiles("assets").Read("tables/GUI/Localization.json"));
};

std::multiset<std::string> PlaceholdersOf(const std::string& text) {
  static const std::regex kPlaceholder(R"(\{\d+\})");
  // A multiset also notices when a translation uses {1} once instead of twice, while the order of
  // the placeholders is free to differ.
  return {std::sregex_token_iterator(text.begin(), text.end(), kPlaceholder), {}};
}

TEST_F(LocalizationTableTest, HasEveryTextInEveryLanguageWithTheSamePlaceholders) {
  ASSERT_EQ(table.size(), kTextCount);
  int id = 0;
  for (const auto& [name, row] : table.items()) {
    // Names are compared by position, so a row that is moved or inserted in the wrong place fails
    // here even if its texts are right.
    EXPECT_EQ(name, NameOf(Localization0{id}));
    ASSERT_EQ(row.size(), kLanguageCount) << name;
    for (const std::string text : row) {
      // Id 0 stands for no text, so its row is empty in every language and no other row may have a
      // gap.
      EXPECT_EQ(text.empty(), id == 0) << name;
      EXPECT_EQ(PlaceholdersOf(text), PlaceholdersOf(row[0])) << name << ": " << text;
    }
    ++id;
  }
}

// Other letters, such as the Arabic forms of kaf and yeh, would not join their neighbours, and
// other digits would stand beside those that code writes.
TEST_F(LocalizationTableTest, PersianTextsHoldOnlyLettersThatCanBeShaped) {
  const std::u32string known = U"اآبپتثجچحخدذرزژسشصضطظعغفقکگلمنوهیئ0123456789G \u200C.،؟!:%-\n";
  for (const auto& [name, row] : table.items()) {
    // Placeholders are cut out first because braces are not among the known characters.
    const std::string text =
        std::regex_replace(row[7].get<std::string>(), std::regex(R"(\{\d\})"), "");
    for (const char32_t c : CodePoints(text))
      EXPECT_NE(known.find(c), known.npos) << name << ": " << text;
  }
}

// The weapon form tells its stat rows apart by their titles.
TEST_F(LocalizationTableTest, StatTitlesDiffer) {
  for (int language = 0; language < kLanguageCount; ++language) {
    std::set<std::string> titles;
    for (const char* name : {"Damage", "Firerate", "Critical", "Range", "Ammo", "Time", "Speed"})
      titles.insert(table[name][language]);
    // Equal titles fall together in the set, so fewer than 7 means that two stats share a title in
    // that language.
    EXPECT_EQ(titles.size(), 7u) << language;
  }
}

}  // namespace
}  // namespace game
