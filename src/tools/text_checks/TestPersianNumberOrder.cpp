/*
 * Sends sample sentences through PersianFixer and then PersianNumberConverter and logs the stages
 * side by side, to show where numbers and brackets end up. The tests differ in their samples and
 * in how many stages they show. The conversion flow also puts a text into a real label and logs
 * what that would draw after a short wait.
 */
#include "tools/text_checks/TestPersianNumberOrder.h"

#include <string_view>

#include "engine/World.h"
#include "rtl_text/PersianFixer.h"
#include "rtl_text/PersianNumberConverter.h"

namespace game {
namespace {

// The text as typed, fixed, and with Persian digits: as many stages as there are captions.
void TellStages(const std::string& text, const std::vector<std::string_view>& captions) {
  const std::string fixed = PersianFixer::Fix(text);
  const std::string stages[] = {text, fixed,
                                PersianNumberConverter::ConvertToPersianNumbers(fixed)};
  // The captions choose the stages by position, so there may be at most three; with two, the
  // Persian digits are left out of the log.
  for (size_t i = 0; i < captions.size(); ++i) Log::Info(captions[i], ": '", stages[i], "'");
  Log::Info("---");
}

}  // namespace

void TestPersianNumberOrder::TestNumberOrder() {
  Log::Info("=== تست ترتیب اعداد در PersianFixer ===");
  for (const std::string& text : testStrings) TellStages(text, {"اصلی", "نتیجه"});
}

void TestPersianNumberOrder::TestNumberConversionFlow() {
  constexpr float kSettleTime = 0.1f;  // s
  Log::Info("=== تست فرآیند کامل تبدیل اعداد ===");
  for (const char* text : {"هر روز 1000 طلا اضافه بگیر!", "هر روز 1.000 طلا اضافه بگیر!",
                           "هر روز 1,000 طلا اضافه بگیر!", "(رتبه فعلی)", "بازیکن (سطح 5) آماده"})
    TellStages(text, {"1. متن اصلی", "2. بعد از RTL", "3. بعد از تبدیل اعداد"});
  // The label is optional: without it the flow ends with the logged samples.
  if (!testText) return;
  testText->text = "(رتبه فعلی)";
  Log::Info("4. متن در UI قبل از پردازش: '", testText->text, "'");
  testText->object().Switch(false);
  testText->object().Switch(true);
  // The label is read when the wait is over, so the log shows whatever text it holds by then.
  After(kSettleTime, [this] {
    Log::Info("5. متن نهایی در UI: '", TextLayout::toVisual(testText->text).letters, "'");
  });
}

void TestPersianNumberOrder::TestSpecificNumberCases() {
  Log::Info("=== تست موارد خاص اعداد ===");
  for (const char* text : {"1000", "هر روز 1000 طلا", "طلا 1000 هر روز", "1000 طلای روزانه",
                           "Level 25", "25 Level", "آسیب 150-300", "Time: 2:45"})
    TellStages(text, {"اصلی", "RTL", "نهایی"});
}

void TestPersianNumberOrder::ForcePersianLanguage() {
  world().preferences.Set("Language", "فارسی");
  Log::Info("زبان به فارسی تنظیم شد");
}

}  // namespace game
