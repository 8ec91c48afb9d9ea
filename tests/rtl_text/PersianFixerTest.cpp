/*
 * Checks with tables of typed and expected text how Persian gets from typing order to drawing
 * order. ApplyCharacterForms only picks the joined letter shapes, Fix also turns each line round,
 * and PersianNumberConverter swaps digits in both directions.
 */
#include "rtl_text/PersianFixer.h"

#include <gtest/gtest.h>

#include "rtl_text/PersianNumberConverter.h"

namespace game {
namespace {

struct Case {
  std::string typed, drawn;
};

// Words change places while a number keeps its own order, so 1,000 stays whole between turned
// words. A line break keeps its place because each line is turned by itself, and a four-byte emoji
// moves as one character.
TEST(PersianFixerTest, DrawsLinesAsAReaderExpects) {
  const Case cases[] = {
      {"", ""},
      {"ورود", "دورو"},
      {"سلام دنیا", "\uFE8E\uFBFF\uFEE7\u062F \u0645\uFE8E\uFEE0\uFEB3"},
      {"Level 25", "Level 25"},
      {"Time: 2:45", "2:45: Time"},
      {"Level 5 completed!", "!Level 5 completed"},
      {"هر روز 1,000 طلا", "\uFE8E\uFEE0\uFEC3 1,000 \u0632\u0648\u0631 \uFEAE\uFEEB"},
      {"۱۲۳", "۱۲۳"},
      {"Top ۱۰", "۱۰ Top"},
      {"X۱۰", "X۱۰"},
      {"(رتبه فعلی)", "(\uFBFD\uFEE0\uFECC\uFED3 \uFEEA\uFE92\uFE97\u0631)"},
      {"«دل»", "«\u0644\u062F»"},
      {"\x01", ")"},
      {"دو\nیک", "\uFB8F\uFBFE\n\u0648\u062F"},
      {"دل😀", "😀\u0644\u062F"},
  };
  for (const auto& [typed, drawn] : cases) EXPECT_EQ(PersianFixer::Fix(typed), drawn) << typed;
}

TEST(PersianFixerTest, BreakMarksPartLettersAndVanish) {
  // Spelled in typed order: the second letter takes its final form FBFD and the third its initial
  // form FE97, which is the parting between them.
  const std::string parted = "\uFEE3\uFBFD\uFE97\uFEEE\u0627\uFEE7\uFBFF\uFEAA";
  EXPECT_EQ(PersianFixer::ApplyCharacterForms("می\u200Cتوانید"), parted);
  EXPECT_EQ(PersianFixer::ApplyCharacterForms("می|توانید"), parted);
  // Letters that have no joined forms here end the joining on both sides.
  EXPECT_EQ(PersianFixer::ApplyCharacterForms("بأب"), "بأب");
}

TEST(PersianNumberConverterTest, OnlyDigitsChange) {
  // Here typed is the English side and drawn the Persian one. Arabic-Indic and full-width digits
  // count as neither, so they stay in both directions.
  const Case cases[] = {{"1,000", "۱,۰۰۰"}, {"15.99%", "۱۵.۹۹%"}, {"دل", "دل"}, {"٣３", "٣３"}};
  for (const auto& [english, persian] : cases) {
    EXPECT_EQ(PersianNumberConverter::ConvertToPersianNumbers(english), persian);
    EXPECT_EQ(PersianNumberConverter::ConvertToEnglishNumbers(persian), english);
    EXPECT_FALSE(PersianNumberConverter::ContainsEnglishNumbers(persian));
  }
  EXPECT_TRUE(PersianNumberConverter::ContainsEnglishNumbers("سطح 5"));
}

}  // namespace
}  // namespace game
