#include "engine/Utf8.h"

#include <gtest/gtest.h>

namespace engine {
namespace {

TEST(Utf8Test, BrokenBytesBecomeReplacementCharacters) {
  const struct {
    const char* bytes;
    std::u32string codePoints;
  } cases[] = {
      {"a\u00e9\u0627\U0001F600", U"a\u00e9\u0627\U0001F600"},
      {"\xd8", U"\ufffd"},                      // cut off
      {"\x80z", U"\ufffdz"},                    // a tail without a lead
      {"\xd8z", U"\ufffdz"},                    // a lead without a tail
      {"\xc0\xaf", U"\ufffd\ufffd"},            // '/' in a longer disguise
      {"\xed\xa0\x80", U"\ufffd\ufffd\ufffd"},  // half a surrogate pair
  };
  for (const auto& [bytes, codePoints] : cases) EXPECT_EQ(CodePoints(bytes), codePoints) << bytes;
  EXPECT_EQ(Utf8(CodePoints("a\u00e9\u0627\U0001F600")), "a\u00e9\u0627\U0001F600");
  EXPECT_EQ(Utf8(Utf16("\u0627\U0001F600")), "\u0627\U0001F600");
  EXPECT_EQ(Utf8(std::u16string(u"\xD83D"
                                u"a")),
            "\ufffd"
            "a");
}

TEST(Utf8Test, CapitalsWorkInEveryAlphabetThatHasThem) {
  EXPECT_EQ(UpperCase("boss é ñ ß ế ơ đ карта بازی ด่าน 5"), "BOSS É Ñ ß Ế Ơ Đ КАРТА بازی ด่าน 5");
}

}  // namespace
}  // namespace engine
