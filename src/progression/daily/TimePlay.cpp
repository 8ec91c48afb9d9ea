/*
 * Keeps three second counters in static ints and mirrors them to the preferences. Creation loads
 * them, or zeroes them on a new day, and then starts a routine that adds one to each every second
 * and saves once a minute. A restart, a pause and quitting save as well.
 */
#include "progression/daily/TimePlay.h"

#include "core/Calendar.h"
#include "core/SaturatedSum.h"
#include "engine/World.h"
#include "progression/daily/SavedDay.h"

namespace game {
namespace {

constexpr std::string_view kDayOfCounters = "zandor.quillet.day.of.year";
constexpr int kSecondsBetweenSaves = 60;

constexpr struct {
  std::string_view key;
  int* seconds;
} kCounters[] = {{"zandor.quillet.time.play.of.day", &TimePlay::timeRunGame},
                 {"zandor.quillet.time.play.of.day.gacha", &TimePlay::timeGachaFree},
                 {"zandor.quillet.time.play.of.day.timeVideoReward", &TimePlay::timeVideoReward}};

}  // namespace

void TimePlay::AtCreation() {
  Preferences& saved = world().preferences;
  SavedDay day(kDayOfCounters, SavedDay::Plain);
  // Kept before `Set` stores the day, as both the counters and the decision to store it depend on
  // this one answer.
  const bool isNewDay = day.IsNewDay();
  for (const auto& [key, seconds] : kCounters) *seconds = isNewDay ? 0 : saved.GetInt(key);
  if (isNewDay) day.Set();
  Save();
  StartRoutine(CountSeconds());
}

Routine TimePlay::CountSeconds() {
  for (int passed = 1;; ++passed) {
    for (const auto& counter : kCounters) *counter.seconds = SaturatedSum(*counter.seconds, 1);
    // `passed` starts at 1, so the first of these saves comes at the 60th count, after 59 waits.
    if (passed % kSecondsBetweenSaves == 0) Save();
    co_await Seconds(1);
  }
}

void TimePlay::Restart(int& counter) {
  counter = 0;
  Save();
}

void TimePlay::Save() {
  for (const auto& [key, seconds] : kCounters) World::Current().preferences.Set(key, *seconds);
}

void TimePlay::ApplicationPaused(bool paused) {
  if (paused) Save();
}

}  // namespace game
