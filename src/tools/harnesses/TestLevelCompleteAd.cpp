#include "tools/harnesses/TestLevelCompleteAd.h"

#include "engine/Random.h"

namespace game {

TestLevelCompleteAd::TestLevelCompleteAd()
    : LevelCompleteAdTrial({.begins = " مرحله - نمایش تبلیغ...",
                            .closed = " بسته شد - ادامه بازی",
                            .finished = "Level complete ad test finished",
                            .status = "وضعیت تبلیغ: "}) {}

void TestLevelCompleteAd::AtStart() {
  const Ref self(this);
  if (btnWinLevel) btnWinLevel->clicked.Add([self] { self->TestLevelComplete(true); });
  if (btnLoseLevel) btnLoseLevel->clicked.Add([self] { self->TestLevelComplete(false); });
  if (btnCheckAdReady) btnCheckAdReady->clicked.Add([self] { self->CheckAdStatus(); });
  UpdateStatusText("تست تبلیغ بینابینی آماده است");
}

void TestLevelCompleteAd::StartAutoTest() {
  StopRoutines();
  StartRoutine(KeepTesting());
  UpdateStatusText("تست خودکار شروع شد (هر 10 ثانیه)");
}

void TestLevelCompleteAd::StopAutoTest() {
  StopRoutines();
  UpdateStatusText("تست خودکار متوقف شد");
}

void TestLevelCompleteAd::AutoTestLevelComplete() { TestLevelComplete(RandomReal(0, 1) > 0.5f); }

Routine TestLevelCompleteAd::KeepTesting() {
  constexpr float kFirstDelay = 2;  // s
  constexpr float kInterval = 10;   // s
  co_await Seconds(kFirstDelay);
  while (true) {
    AutoTestLevelComplete();
    co_await Seconds(kInterval);
  }
}

}  // namespace game
