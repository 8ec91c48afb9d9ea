#pragma once

#include <benchmark/benchmark.h>

#include <algorithm>
#include <ctime>
#include <string>
#include <vector>

#include "Allocations.h"

// ms that a thread has worked: what others do on a busy machine does not count.
inline double TimeOf(clockid_t thread = CLOCK_THREAD_CPUTIME_ID) {
  timespec time{};
  clock_gettime(thread, &time);
  return static_cast<double>(time.tv_sec) * 1e3 + static_cast<double>(time.tv_nsec) * 1e-6;
}

template <class Work>
double MillisecondsOf(const Work& work) {
  const double start = TimeOf();
  work();
  return TimeOf() - start;
}

// Shows a figure, and says so if it is too large.
inline void Report(benchmark::State& state, const char* name, double figure, double most) {
  state.counters[std::string(figure > most ? "TOO MUCH: " : "") + name] = figure;
}

// What the frames of a fight cost.
class FrameTimes {
 public:
  static constexpr double kBudget = 1;  // ms for 99 of 100 frames

  template <class Frame>
  void Take(const Frame& frame) {
    const long before = allocations;
    const double taken = MillisecondsOf(frame);
    allocating_ += allocations > before;
    times_.insert(std::ranges::upper_bound(times_, taken), taken);
  }

  // Pools grow to the most that was ever in use. So minutes are fought until one allocates nothing,
  // which never happens where frames or kills allocate by themselves.
  template <class Minute>
  static FrameTimes OnceWarm(const Minute& fight) {
    constexpr int kMostMinutes = 15;
    FrameTimes times = fight();
    for (int minute = 1; minute < kMostMinutes && times.allocating_ > 0; ++minute) {
      times = fight();
      times.minutesBefore_ = minute;
    }
    return times;
  }

  double Percentile(size_t percent) const { return times_.at(times_.size() * percent / 100); }

  void ReportTo(benchmark::State& state) const {
    state.counters["median_ms"] = Percentile(50);
    Report(state, "p99_ms", Percentile(99), kBudget);
    Report(state, "allocating_frames", allocating_, 0);
    state.counters["minutes_to_warm"] = minutesBefore_;
  }

 private:
  std::vector<double> times_;  // ms, sorted
  int allocating_ = 0;
  int minutesBefore_ = 0;
};
