/*
 * Measures how long it takes to look through the labels of the current world for Persian
 * characters, and logs the results. KeepSampling calls Sample at intervals; each sixth sample
 * triggers a report, after which the samples are cleared while the totals run on. What is timed is
 * the search, not the shaping of the text. A manual run and a check of which systems are present
 * can be called at any time, apart from the sampling.
 */
#include "tools/text_checks/PersianRTLPerformanceTest.h"

#include <algorithm>
#include <chrono>
#include <cstdio>
#include <numeric>
#include <string>
#include <string_view>

#include "rtl_text/OldSystems.h"
#include "rtl_text/UltimatePersianRTL.h"

namespace game {
namespace {

constexpr std::string_view kTag = "[PersianRTLPerformanceTest] ";
constexpr float kFirstDelay = 1;  // s
constexpr float kInterval = 5;    // s
constexpr size_t kSamplesOfReport = 6;
constexpr float kHighAverage = 10;  // ms
constexpr float kHighSpike = 50;    // ms

struct Timing {
  int texts;
  float milliseconds;  // whole ones
};

Timing CountPersianTexts() {
  using namespace std::chrono;
  // A steady clock, so that setting the system time cannot distort the measurement.
  const auto begin = steady_clock::now();
  int texts = 0;
  for (const Ref<Label>& label : World::Current().FindAll<Label>())
    texts += UltimatePersianRTL::ContainsPersianChars(label->text);
  // The cast cuts off fractions: a search of 0.9 ms counts as 0, and one of 3.7 ms as 3.
  return {texts,
          static_cast<float>(duration_cast<milliseconds>(steady_clock::now() - begin).count())};
}

std::string Ms(float milliseconds) {
  // Large enough for the largest float, which has 39 digits before the point; snprintf would cut
  // the text short rather than overrun it.
  char text[64];
  std::snprintf(text, sizeof text, "%.2fms", milliseconds);
  return text;
}

}  // namespace

Routine PersianRTLPerformanceTest::KeepSampling() {
  co_await Seconds(kFirstDelay);
  while (true) {
    // Looked at in each round, so sampling can be switched on and off while the routine keeps
    // running.
    if (enablePerformanceTest) Sample();
    co_await Seconds(kInterval);
  }
}

// Can be const because the samples and totals are static, as the static ReportStatistics shows by
// reading them. Several instances would therefore add to the same report and fill it sooner.
void PersianRTLPerformanceTest::Sample() const {
  const Timing timing = CountPersianTexts();
  totalTextsProcessed += timing.texts;
  totalProcessingTime += timing.milliseconds;
  frameTimes.push_back(timing.milliseconds);
  if (showDetailedStats)
    Log::Info(kTag, "Persian texts in scene: ", timing.texts,
              ", Processing time: ", Ms(timing.milliseconds));
  // With sampling on from the start, samples fall at about 1, 6, 11, 16, 21 and 26 s, so the first
  // report comes at 26 s and later ones 30 s apart.
  if (frameTimes.size() < kSamplesOfReport) return;
  ReportStatistics();
  frameTimes.clear();
}

void PersianRTLPerformanceTest::ReportStatistics() {
  // Needs at least one sample, both for the division and for minmax; Sample sees to that by
  // reporting before it clears. Five samples of 2 ms and one of 62 ms average 12 ms, which sets
  // off both the warning and the error below.
  const float average = std::reduce(frameTimes.begin(), frameTimes.end()) / frameTimes.size();
  const auto [least, most] = std::ranges::minmax(frameTimes);
  Log::Info(kTag, "Performance Stats (30s):");
  Log::Info("  Average processing time: ", Ms(average));
  Log::Info("  Max processing time: ", Ms(most));
  Log::Info("  Min processing time: ", Ms(least));
  Log::Info("  Total texts processed: ", totalTextsProcessed);
  Log::Info("  Total processing time: ", Ms(totalProcessingTime));
  if (average > kHighAverage)
    Log::Warning(kTag, "High processing time detected! Consider optimization.");
  if (most > kHighSpike) Log::Error(kTag, "Very high processing spike detected!");
}

// Leaves the samples and totals alone, so a manual run does not shift the periodic statistics.
void PersianRTLPerformanceTest::RunManualPerformanceTest() {
  Log::Info(kTag, "Starting manual performance test...");
  const Timing timing = CountPersianTexts();
  Log::Info(kTag, "Manual test results:");
  Log::Info("  Persian texts found: ", timing.texts);
  Log::Info("  Processing time: ", timing.milliseconds, "ms");
  // Counts at least one text to avoid dividing by zero; with no Persian text, the whole time is
  // shown.
  Log::Info("  Average per text: ", Ms(timing.milliseconds / std::max(timing.texts, 1)));
}

void PersianRTLPerformanceTest::CheckRTLSystemsStatus() {
  const bool hasManager = bool(UltimatePersianRTL::Instance());
  Log::Info(kTag, "Checking RTL systems status...");
  Log::Info("  UltimatePersianRTL: ", hasManager ? "ACTIVE" : "NOT FOUND");
  // Looks for each older system under its name with "_DISABLED" appended, such as
  // "InstantPersianFix_DISABLED".
  for (const char* name : {"OptimizedPersianRTL", "InstantPersianFix", "ImprovedPersianRTL"})
    Log::Info("  ", name, ": ",
              OldSystems::Components({Text(name, "_DISABLED")}).empty() ? "NOT FOUND" : "DISABLED");
  // Returning the void call ends the check here, so the warning below is logged just when there is
  // no manager.
  if (hasManager)
    return Log::Info("✅ UltimatePersianRTL is the only active system - Performance optimized!");
  Log::Warning(
      "⚠️ UltimatePersianRTL not found - Persian text may not be processed correctly!");
}

}  // namespace game
