/*
 * Logs what PersianFixer does with two marks inside words, the zero-width non-joiner and the
 * vertical bar. Both components go through fixed samples at the start: the quick one lists where
 * the marks stand in the input, the other lists each code point of the output. The second then
 * replaces the texts of the scene's labels that hold a mark, and can do so again on request.
 */
#include "tools/text_checks/TestPersianZWNJ.h"

#include <cstdio>
#include <string>
#include <string_view>
#include <vector>

#include "engine/Utf8.h"
#include "engine/World.h"
#include "engine/ui/Label.h"
#include "rtl_text/PersianFixer.h"

namespace game {
namespace {

// A string, not a single char, because the mark takes three bytes in UTF-8: E2 80 8C.
constexpr std::string_view kNonJoiner = "\u200C";

const char* Holds(std::string_view text, std::string_view mark) {
  return text.find(mark) != text.npos ? "True" : "False";
}

std::vector<Ref<Label>> LabelsWithMarks() {
  std::vector<Ref<Label>> labels = World::Current().FindAll<Label>();
  // Drops labels that have neither mark. The text is decoded first because a search for any of
  // several bytes would also hit other letters that share a byte with the non-joiner.
  std::erase_if(labels, [](const Ref<Label>& label) {
    return CodePoints(label->text).find_first_of(U"\u200C|") == std::u32string::npos;
  });
  return labels;
}

void TellOfMarks(const std::string& text) {
  const std::string fixed = PersianFixer::Fix(text);
  Log::Info("متن اصلی: ", text);
  Log::Info("  - دارای نیم\u200Cفاصله (\\u200C): ", Holds(text, kNonJoiner));
  Log::Info("  - دارای خط عمودی (|): ", Holds(text, "|"));
  Log::Info("  - متن پردازش شده: ", fixed);
  Log::Info("  - نیم\u200Cفاصله در خروجی: ", Holds(fixed, kNonJoiner));
  Log::Info("  - خط عمودی در خروجی: ", Holds(fixed, "|"));
  Log::Info("  - کاراکترهای خروجی:");
  const std::u32string letters = CodePoints(fixed);
  for (size_t i = 0; i < letters.size(); ++i) {
    char code[16];
    // Pads to four digits, so the bar shows as U+007C; a longer code point keeps all its digits
    // and still fits the buffer.
    std::snprintf(code, sizeof code, "%04X", static_cast<unsigned>(letters[i]));
    Log::Info("    [", i, "]: '", Utf8(letters.substr(i, 1)), "' (U+", code, ")");
  }
  Log::Info("---");
}

}  // namespace

void QuickTestZWNJ::AtStart() {
  Log::Info("=== تست رفع نیم\u200Cفاصله ===");
  for (const char* text : {"جایزه\u200Cها", "متخصص نشان\u200Cبگیرا", "متخصص آتش\u200Cافروزی"}) {
    Log::Info("اصلی: ", text);
    const std::u32string letters = CodePoints(text);
    // Positions count code points from 0, not bytes: in the first sample five letters come before
    // the non-joiner, so it is reported at 5.
    for (size_t i = 0; i < letters.size(); ++i) {
      if (letters[i] == U'|') Log::Info("  کاراکتر ", i, ": خط عمودی");
      if (letters[i] == U'\u200C') Log::Info("  کاراکتر ", i, ": نیم\u200Cفاصله (U+200C)");
    }
    const std::string fixed = PersianFixer::Fix(text);
    Log::Info("پردازش شده: ", fixed);
    Log::Info("نیم\u200Cفاصله در خروجی: ", Holds(fixed, kNonJoiner),
              ", خط عمودی در خروجی: ", Holds(fixed, "|"));
    Log::Info("---");
  }
}

void TestPersianZWNJ::AtStart() {
  Log::Info("=== تست نیم\u200Cفاصله (ZWNJ) در متن فارسی ===");
  for (const char* text :
       {"جایزه\u200Cها", "جایزه|ها", "متخصص نشان\u200Cبگیرا", "متخصص آتش\u200Cافروزی",
        "استاد شاتگان\u200Cها", "می\u200Cتوانید", "نیم\u200Cفاصله"})
    TellOfMarks(text);
  Log::Info("=== بررسی Text Components موجود ===");
  // Chosen before the loop changes any text, so the closing number tells how many labels held a
  // mark, not how many still do.
  const std::vector<Ref<Label>> labels = LabelsWithMarks();
  for (const Ref<Label>& label : labels) {
    Log::Info("Text با نیم\u200Cفاصله پیدا شد: ", label->object().name);
    Log::Info("  - متن: ", label->text);
    // The fixed text stays in the label; this is a change to the scene, not just to the log.
    label->text = PersianFixer::Fix(label->text);
    Log::Info("  - متن اصلاح شده: ", label->text);
  }
  Log::Info("تعداد Text های دارای نیم\u200Cفاصله: ", labels.size());
}

void TestPersianZWNJ::FixAllZWNJIssues() {
  // Searches anew, so a label that has lost its marks since is left alone.
  const std::vector<Ref<Label>> labels = LabelsWithMarks();
  for (const Ref<Label>& label : labels) label->text = PersianFixer::Fix(label->text);
  Log::Info("تعداد متن\u200Cهای اصلاح شده: ", labels.size());
}

}  // namespace game
