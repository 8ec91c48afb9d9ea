/*
 * Holds the samples and entry points of a component that logs how mixed texts are reordered. At
 * the start it runs the plain order test alone; the longer flow, the special cases and the change
 * of language wait until they are called.
 */
#pragma once

#include <boost/describe/class.hpp>
#include <string>
#include <vector>

#include "core/Game.h"
#include "engine/ui/Label.h"

namespace game {

// Logs where numbers and brackets come to stand in fixed texts.
class TestPersianNumberOrder : public Component {
 public:
  // May stay empty. The conversion flow overwrites its text and does not put the old one back.
  Ref<Label> testText;
  // Used by TestNumberOrder alone. They mix Persian with Latin words, numbers with inner marks,
  // such as 1,000 or 2:45, and paired marks, such as () and «», which are mirrored in text that
  // runs from right to left.
  std::vector<std::string> testStrings{"هر روز 1000 طلا اضافه بگیر!",
                                       "هر روز 1.000 طلا اضافه بگیر!",
                                       "هر روز 1,000 طلا اضافه بگیر!",
                                       "(رتبه فعلی)",
                                       "بازیکن (سطح 5) آماده",
                                       "[جایزه روزانه] دریافت شد",
                                       "امتیاز {1250} کسب کردید",
                                       "Level 5 completed!",
                                       "آسیب 250 واحد",
                                       "سلامت 85% افزایش",
                                       "Weapon M61 unlocked",
                                       "روز 3 جایزه",
                                       "امتیاز: 1250 نقطه",
                                       "Time: 2:45 minutes",
                                       "قیمت: 15.99 دلار",
                                       "نمره: 9,876 امتیاز",
                                       "«متن نقل قول شده»",
                                       "گفت: «سلام دنیا!»"};

  void TestNumberOrder();
  void TestNumberConversionFlow();
  void TestSpecificNumberCases();
  void ForcePersianLanguage();

  void AtStart() override { TestNumberOrder(); }

  BOOST_DESCRIBE_CLASS(TestPersianNumberOrder, (),
                       (testText, testStrings, TestNumberOrder, TestNumberConversionFlow,
                        TestSpecificNumberCases, ForcePersianLanguage),
                       (), ())
};

}  // namespace game
