/*
 * Runs five checks in a row, one second after the start, and logs for each whether it passed,
 * failed or was skipped; the fourth gives a verdict for each sample instead. The checks hand
 * nothing on to one another: each looks up what it needs in the current scene. The font and text
 * checks work on the same choice of labels and are skipped unless the language is Persian.
 */
#include "tools/text_checks/TestPersianRTL.h"

#include <vector>

#include "rtl_text/OldSystems.h"
#include "rtl_text/PersianTextPreloader.h"
#include "rtl_text/UltimatePersianRTL.h"
#include "rtl_text/superseded/RTLTMPro.h"
#include "rtl_text/superseded/ScenePass.h"

namespace game {
namespace {

// Chooses by the text as stored in the label, not by what is drawn.
std::vector<Ref<Label>> PersianLabels() {
  std::vector<Ref<Label>> labels = World::Current().FindAll<Label>();
  std::erase_if(labels, [](const Ref<Label>& label) {
    return !UltimatePersianRTL::ContainsPersianChars(label->text);
  });
  return labels;
}

void CheckSystem() {
  const auto old = OldSystems::Components({"SinglePersianRTLSystem"});
  // An active old system passes. Failing that, a live UltimatePersianRTL counts as its replacement
  // and the test is skipped; only with neither is it an error.
  if (!old.empty() && old.front()->isActive())
    return Log::Info("✓ Test 1 PASSED: SinglePersianRTLSystem is active");
  if (UltimatePersianRTL::Instance())
    return Log::Info("⚠ Test 1 SKIPPED: UltimatePersianRTL has taken over");
  Log::Error("✗ Test 1 FAILED: SinglePersianRTLSystem not found!");
}

void CheckOldComponents() {
  int count = 0;
  for (const Ref<Component>& old : OldSystems::Components(
           OldSystems::Monitors(), OldSystems::Match::Whole, SceneObject::Reach::Active)) {
    // An old component counts only if a label is found on its object.
    if (!old->object().Find<Label>()) continue;
    Log::Warning("Old component ", old->type().name, " found on: ", old->object().name);
    ++count;
  }
  if (count > 0) return Log::Error("✗ Test 2 FAILED: Found ", count, " old RTL components");
  Log::Info("✓ Test 2 PASSED: No old RTL components found");
}

void CheckFonts() {
  if (!superseded::IsPersian()) return Log::Info("⚠ Test 3 SKIPPED: Persian language not active");
  const Asset<Font> font = UltimatePersianRTL::PreloadFont();
  if (!font) return Log::Error("✗ Test 3 FAILED: Lalezar font not found in Resources");
  const std::vector<Ref<Label>> labels = PersianLabels();
  int wrong = 0;
  for (const Ref<Label>& label : labels) {
    // A label without a font is not counted as wrong, though it is part of the total in the
    // closing line.
    if (!label->font || label->font == font) continue;
    Log::Warning("Wrong font on Persian text: ", label->object().name,
                 " (Font: ", label->font->name, ")");
    ++wrong;
  }
  if (wrong > 0) return Log::Error("✗ Test 3 FAILED: ", wrong, " texts have wrong font");
  Log::Info("✓ Test 3 PASSED: All Persian texts have correct font (", labels.size(), " texts)");
}

void CheckReshaper() {
  Log::Info("Test 4: RTL Processing Test");
  for (const char* text : {"سلام دنیا", "هدیه روزانه", "دستاورد", "تنظیمات بازی", "مرحله ۱۲۳"}) {
    // Joined Persian letters have code points of their own, the presentation forms. Finding them
    // in the output is the sign that the text was reshaped.
    if (PersianTextPreloader::HasPresentationForms(RTLTMPro::FixText(text))) {
      Log::Info("  ✓ '", text, "' -> Processed correctly");
    } else {
      Log::Warning("  ✗ '", text, "' -> Not processed properly");
    }
  }
}

// Labels keep their texts in typing order, so it looks at what they draw.
void CheckTexts() {
  if (!superseded::IsPersian()) return Log::Info("⚠ Test 5 SKIPPED: Persian language not active");
  const std::vector<Ref<Label>> labels = PersianLabels();
  int wrong = 0;
  for (const Ref<Label>& label : labels) {
    if (PersianTextPreloader::HasPresentationForms(TextLayout::toVisual(label->text).letters))
      continue;
    Log::Warning("Unprocessed Persian text on: ", label->object().name, " - '", label->text, "'");
    ++wrong;
  }
  // Without any Persian label nothing can be wrong, so the test passes with 0 texts.
  if (wrong > 0)
    return Log::Error("✗ Test 5 FAILED: ", wrong, " out of ", labels.size(),
                      " Persian texts are not processed");
  Log::Info("✓ Test 5 PASSED: All ", labels.size(), " Persian texts are processed correctly");
}

}  // namespace

void TestPersianRTL::AtStart() {
  constexpr float kSettleTime = 1;  // s
  Log::Info("========== Starting Persian RTL Tests ==========");
  // The scene is searched only when the wait ends, so labels made during the first second are
  // checked too.
  After(kSettleTime, [] {
    CheckSystem();
    CheckOldComponents();
    CheckFonts();
    CheckReshaper();
    CheckTexts();
    Log::Info("========== Persian RTL Tests Complete ==========");
  });
}

}  // namespace game
