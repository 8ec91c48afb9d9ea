/*
 * Checks the text path in use: PreProcessTexts turns a typed text into the letters to draw and
 * tells which way its lines run, without touching the label. The installed UltimatePersianRTL
 * changes stored texts only where digits are to become Persian. Texts that PersianFixer has
 * already turned are recognised through state outside the text, which the tests clear again.
 */
#include "rtl_text/UltimatePersianRTL.h"

#include <gtest/gtest.h>

#include "core/Game.h"
#include "engine/World.h"
#include "rtl_text/PersianFixer.h"
#include "rtl_text/PersianTextPreloader.h"

namespace game {
namespace {

std::string Drawn(const std::string& typed) {
  return PersianTextPreloader::PreProcessTexts(typed).letters;
}

// Lines are turned one by one and stay in their order. A colour that spans a line break is closed
// and opened again on each line, neighbouring Latin words are bound by a no-break space to keep
// their order, and lam with alef becomes a single ligature.
TEST(UltimatePersianRTLTest, TextsReadFromTheirTopAndKeepTheirDigitsAndColours) {
  World world;
  const std::pair<std::string, std::string> cases[] = {
      {"", ""},
      {"Level 25", "Level 25"},
      {"720 / 1000", "720 / 1000"},
      {"۷۲۰ / ۱۰۰۰", "۷۲۰ / ۱۰۰۰"},
      {"ورود", "دورو"},
      {"ورود\nدو", "دورو\nود"},
      {"دو\n\nLevel 5!\n", "ود\n\nLevel 5!\n"},
      {"دو 1,000", "1,000 ود"},
      {"دو (1/3)", "(1/3) ود"},
      {"دو 1 - 4", "1 - 4 ود"},
      {"دو ۱,۰۰۰", "۱,۰۰۰ ود"},
      {"دو M4A1", "M4A1 ود"},
      {"دو <color=red>رز\nدو</color> رز", "<color=red>زر</color> ود\nزر <color=red>ود</color>"},
      {"دو Ace (5) John Doe", "John\u00A0Doe (5) Ace ود"},
      {"د\u200Dو", "ود"},
      {"لا بلا", "\uFEFC\uFE91 \uFEFB"},
  };
  for (const auto& [typed, drawn] : cases) EXPECT_EQ(Drawn(typed), drawn) << typed;
  // One Persian line makes the whole text right-to-left; otherWay then lists, counted from zero,
  // the lines that run the other way.
  EXPECT_TRUE(PersianTextPreloader::PreProcessTexts("Level 5\nدو").isRightToLeft);
  EXPECT_EQ(PersianTextPreloader::PreProcessTexts("دو\nLevel 5").otherWay, std::vector<size_t>{1});
  EXPECT_FALSE(PersianTextPreloader::PreProcessTexts("Level 5").isRightToLeft);
}

TEST(UltimatePersianRTLTest, AFixedTextIsNotTurnedAgain) {
  // The second word has no joined forms, so its fixed text looks like any typed word and must be
  // remembered to be left alone.
  for (const char* typed : {"بازی کن", "ورود"}) {
    const std::string fixed = PersianFixer::Fix(typed);
    EXPECT_EQ(Drawn(fixed), fixed);
  }
  UltimatePersianRTL::ClearCache();
}

TEST(UltimatePersianRTLTest, NumbersThatASceneComesWithBecomePersianIfTheSettingSaysSo) {
  World world;
  UltimatePersianRTL::Install();
  Label& label = world.Create("Label").Add<Label>();
  const std::pair<const char*, const char*> cases[] = {
      {"English", "5"}, {"Farsi", "5"}, {"Persian (Iran)", "۵"}, {"فارسی", "۵"}};
  for (const auto& [language, digit] : cases) {
    world.preferences.Set("Language", language);
    // Set anew in each round, because the conversion alters the stored text. Digits inside the tag
    // and inside M4A1 must stay English, or the colour and the name would break.
    label.text = "دو 5 <color=#204060>M4A1</color>";
    world.sceneLoaded("Any");
    EXPECT_EQ(label.text, Text("دو ", digit, " <color=#204060>M4A1</color>")) << language;
  }
}

}  // namespace
}  // namespace game
