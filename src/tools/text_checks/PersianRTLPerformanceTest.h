/*
 * Declares a component that starts a sampling routine with the scene if it is enabled, and
 * describes its two settings and two actions for use by name. Its totals are static, so all
 * instances share them.
 */
#pragma once

#include <boost/describe/class.hpp>
#include <vector>

#include "core/Game.h"
#include "engine/Component.h"

namespace game {

// Times a search for the Persian texts of the scene.
class PersianRTLPerformanceTest : public Component {
 public:
  bool enablePerformanceTest = false;
  bool showDetailedStats = false;

  void RunManualPerformanceTest();
  void CheckRTLSystemsStatus();

  void AtStart() override {
    // Without the flag no routine is started here.
    if (enablePerformanceTest) StartRoutine(KeepSampling());
  }

  BOOST_DESCRIBE_CLASS(PersianRTLPerformanceTest, (),
                       (enablePerformanceTest, showDetailedStats, RunManualPerformanceTest,
                        CheckRTLSystemsStatus),
                       (), ())

 private:
  Routine KeepSampling();
  void Sample() const;
  static void ReportStatistics();

  // Being static, these can be changed even by Sample(), which is const.
  static inline int totalTextsProcessed = 0;
  static inline float totalProcessingTime = 0;  // ms
  static inline std::vector<float> frameTimes;  // ms
};

}  // namespace game
