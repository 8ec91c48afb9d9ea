#include "rtl_text/UltimatePersianRTL.h"

#include <gtest/gtest.h>

#include "core/Game.h"
#include "engine/World.h"

namespace game {
namespace {

std::string Drawn(const std::string& typed) { return UltimatePersianRTL::ToVisual(typed).letters; }

TEST(UltimatePersianRTLTest, TextsReadFromTheirTopWithPersianDigits) {
  World world;
  const std::pair<std::string, std::string> cases[] = {
      {"", ""},
      {"Level 25", "Level 25"},
      {"720 / 1000", "720 / 1000"},
      {"۷۲۰ / ۱۰۰۰", "۷۲۰ / ۱۰۰۰"},
      {"ورود", "دورو"},
      {"ورود\nدو", "دورو\nود"},
      {"دو\n\nLevel 5!\n", "ود\n\nLevel 5!\n"},
      {"دو 1,000", "۱,۰۰۰ ود"},
      {"دو Ace (5) John Doe", "John\u00A0Doe (۵) Ace ود"},
      {"د\u200Dو", "ود"},
      {"لا بلا", "\uFEFC\uFE91 \uFEFB"},
  };
  for (const auto& [typed, drawn] : cases) EXPECT_EQ(Drawn(typed), drawn) << typed;
  EXPECT_TRUE(UltimatePersianRTL::ToVisual("Level 5\nدو").isRightToLeft);
  EXPECT_FALSE(UltimatePersianRTL::ToVisual("Level 5").isRightToLeft);
}

TEST(UltimatePersianRTLTest, AnotherLanguageKeepsItsDigits) {
  World world;
  const std::pair<const char*, const char*> cases[] = {
      {"English", "5 ود"}, {"Farsi", "5 ود"}, {"Persian (Iran)", "۵ ود"}, {"فارسی", "۵ ود"}};
  for (const auto& [language, drawn] : cases) {
    world.preferences.Set("Language", language);
    EXPECT_EQ(Drawn("دو 5"), drawn) << language;
  }
}

}  // namespace
}  // namespace game
