/*
 * Puts numbers through CultureFix, to text and back, and shows in the log and in a window whether
 * they came out right. RunTests is a routine that calls the checks one after another with pauses
 * between; they report through Note, and Conclude sums up. The window is built at the first frame
 * and, while it is open, filled anew each frame from the same lists and status that the checks
 * write, so a run can be watched.
 */
#include "tools/harnesses/CultureRuntimeTest.h"

#include <algorithm>
#include <cmath>
#include <locale>
#include <map>
#include <string_view>

#include "core/CultureFix.h"
#include "engine/data/SceneFiles.h"
#include "engine/ui/Button.h"
#include "engine/ui/Label.h"

namespace game {
namespace {

constexpr std::string_view kTag = "[CultureRuntimeTest] ";

// Few machines have the regions' own locales, so their decimal marks stand here.
const std::map<std::string, char> kDecimalMarks = {{"ar-SA", '.'}, {"de-DE", ','}, {"en-US", '.'},
                                                   {"fa-IR", '/'}, {"fr-FR", ','}, {"ru-RU", ','},
                                                   {"tr-TR", ','}};

struct DecimalMark : std::numpunct<char> {
  explicit DecimalMark(char mark) : mark(mark) {}
  char do_decimal_point() const override { return mark; }
  char mark;
};

std::string Invariant(float number) { return CultureFix::ToInvariantString(number); }

std::string Listed(std::string_view color, std::string_view title, std::string_view mark,
                   const std::vector<std::string>& entries) {
  // Without entries there is no heading either.
  if (entries.empty()) return "";
  std::string text = Text("<color=", color, ">", title, "</color>\n");
  for (const std::string& entry : entries) text += Text("  ", mark, " ", entry, "\n");
  return text;
}

}  // namespace

void CultureRuntimeTest::AtStart() {
  if (runTestOnStart) StartRoutine(RunTests());
  const std::string name = std::locale().name();
  // std::locale() is a copy of the global locale, which equals classic() until something sets
  // another. Both log lines use it, as C++ has no separate one for the UI.
  const bool isInvariant = std::locale() == std::locale::classic();
  Log::Info(kTag, "Current Culture: ", name, " (", isInvariant ? "Invariant" : "Regional", ")");
  Log::Info(kTag, "Current UI Culture: ", name);
  if (isInvariant) return Log::Info(kTag, "✅ Culture is correctly set to InvariantCulture");
  Log::Warning(kTag, "Culture is not set to InvariantCulture! This might cause issues.");
}

void CultureRuntimeTest::EachFrame() {
  if (world().input.WentDown(testHotkey)) {
    showTestWindow = !showTestWindow;
    // With runTestOnStart a run was started already, so opening the window just shows its results;
    // without it each opening starts a new run.
    if (showTestWindow && !runTestOnStart) StartRoutine(RunTests());
  }
  if (!window_) MakeWindow();
  window_->Switch(showDebugUI && showTestWindow);
  if (window_->isActive()) FillWindow();
}

// With the five default cultures the pauses before Conclude add up to 0.5 + 3 * 0.1 + 5 * 0.2 +
// 0.1 = 1.9 s, and the window opens by itself 2 s later. The pauses let frames pass, so that each
// testStatus can be seen.
Routine CultureRuntimeTest::RunTests() {
  constexpr float kFirstPause = 0.5f, kPause = 0.1f, kLastPause = 2;  // s
  passedTests.clear();
  failedTests.clear();
  allTestsPassed = true;
  testStatus = "Starting tests...";
  co_await Seconds(kFirstPause);
  CheckProfileValues();
  co_await Seconds(kPause);
  CheckNumbers();
  co_await Seconds(kPause);
  CheckVectors();
  co_await Seconds(kPause);
  for (const std::string& culture : criticalCultures) {
    Simulate(culture);
    co_await Seconds(2 * kPause);
  }
  co_await Seconds(kPause);
  Conclude();
  co_await Seconds(kLastPause);
  showTestWindow = true;
}

void CultureRuntimeTest::Note(bool hasPassed, const std::string& pass, const std::string& failure) {
  if (hasPassed) {
    passedTests.push_back(pass);
  } else {
    failedTests.push_back(failure);
  }
  // One failure keeps this false until the next run resets it.
  allTestsPassed &= hasPassed;
}

void CultureRuntimeTest::CheckProfileValues() {
  constexpr float kValue = 123.456f, kTolerance = 0.001f;
  testStatus = "Testing ProfileData...";
  // Starts far outside the tolerance, so a parse that writes nothing is noted as a failure.
  float read = 0;
  CultureFix::TryParseInvariant(Invariant(kValue), read);
  Note(std::abs(read - kValue) < kTolerance, "FloatProfileData serialization",
       "FloatProfileData serialization mismatch");
  const std::string pair = Text(Invariant(12.34f), ",", Invariant(56.78f));
  // "12.34,56.78" passes: the comma parts the two numbers, and no blank may follow it.
  Note(pair.find('.') != pair.npos && pair.find(' ') == pair.npos, "Vector2ProfileData format",
       "Vector2ProfileData format incorrect");
}

void CultureRuntimeTest::CheckNumbers() {
  testStatus = "Testing Number Formatting...";
  const std::string text = Invariant(1234.56f);
  // The float is really about 1234.56006, so this also fails if more digits than needed are
  // written, or a mark between the thousands.
  Note(text == "1234.56", "Number formatting with InvariantCulture",
       text == "1234,56" ? "Number formatting uses comma instead of dot"
                         : "Unexpected number format: " + text);
}

void CultureRuntimeTest::CheckVectors() {
  testStatus = "Testing Vector Serialization...";
  const std::string text = Text(Invariant(1.1f), ",", Invariant(2.2f), ",", Invariant(3.3f));
  // A right text is "1.1,2.2,3.3" with two commas; decimal commas would make it five.
  Note(text.find('.') != text.npos && std::ranges::count(text, ',') == 2,
       "Vector3 serialization format", "Vector3 serialization incorrect: " + text);
}

void CultureRuntimeTest::Simulate(const std::string& culture) {
  testStatus = Text("Simulating ", culture, "...");
  // The list of cultures can be changed from outside, and at() below would throw for a name that
  // is not in the map.
  if (!kDecimalMarks.contains(culture))
    return Note(false, "", Text("Culture simulation exception (", culture, "): unknown culture"));
  // The locale owns the new facet and deletes it with its last copy. The former locale is put back
  // below, before the routine pauses again, so that later frames do not meet the foreign mark.
  const std::locale usual =
      std::locale::global({std::locale::classic(), new DecimalMark(kDecimalMarks.at(culture))});
  float read = 0;
  CultureFix::TryParseInvariant("99.99", read);
  std::locale::global(usual);
  Note(read == 99.99f, "Culture simulation: " + culture, "Culture simulation failed: " + culture);
}

void CultureRuntimeTest::Conclude() {
  if (allTestsPassed) {
    testStatus = "✅ All tests passed! Safe to build.";
    return Log::Info(kTag, "✅ All tests passed! The game is ready for build.");
  }
  testStatus = Text("❌ ", failedTests.size(), " tests failed!");
  Log::Error(kTag, testStatus, " Please fix the issues before building.");
  for (const std::string& entry : failedTests) Log::Error("  - ", entry);
}

void CultureRuntimeTest::MakeWindow() {
  // window_ is the child, so switching it off leaves the root of the template in place.
  window_ = CreateFromTemplate("Test/CultureWindow", object())->Child("Window");
  const Ref self(this);
  window_->Child("Again")->Find<Button>()->clicked.Add(
      [self] { self->StartRoutine(self->RunTests()); });
  window_->Child("Close")->Find<Button>()->clicked.Add([self] { self->showTestWindow = false; });
}

void CultureRuntimeTest::FillWindow() {
  std::string head =
      Text("Press ", NameOfKey(testHotkey), " to toggle this window\nStatus: ", testStatus, "\n");
  if (!passedTests.empty() || !failedTests.empty())
    head += Text("<color=#60e060>✅ Passed: ", passedTests.size(),
                 "</color>  <color=red>❌ Failed: ", failedTests.size(), "</color>");
  // Just this copy is changed; testStatus keeps the marks that go to the log.
  ReplaceAll(head, "✅", "✓");  // the fonts have only the plain marks
  ReplaceAll(head, "❌", "✗");
  window_->Child("Head")->Find<Label>()->text = head;
  window_->Child("Results/Text")->Find<Label>()->text =
      Listed("#60e060", "Passed Tests:", "✓", passedTests) +
      Listed("red", "Failed Tests:", "✗", failedTests);
}

}  // namespace game
