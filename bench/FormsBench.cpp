// How long each form takes from its press to its first frame, not drawn, and what it allocates
// while nobody touches it.
#include <benchmark/benchmark.h>

#include "FrameTimes.h"
#include "tools/Saves.h"
#include "tools/Session.h"

namespace game {
namespace {

constexpr double kBudget = 150;  // ms
constexpr int kStillFrames = 600;

// The last click opens the scene.
void OpenForm(benchmark::State& state, std::string_view from, std::vector<std::string_view> clicks,
              std::string_view scene) {
  for (auto _ : state) {
    Session session;
    SetTutorialsDone(session.world(), true);
    session.Start(from);
    for (size_t i = 0; i + 1 < clicks.size(); ++i) session.Click(clicks[i]);
    session.Wait(1);
    const Vec2 button = session.PixelsOf(*session.Find(clicks.back()));

    const double taken = MillisecondsOf([&] {
      session.Tap(button);
      session.WaitForScene(scene);
    });
    state.SetIterationTime(taken / 1000);

    session.Wait(20);  // what plays in a loop fills its pools
    const long before = allocations;
    for (int frame = 0; frame < kStillFrames; ++frame) session.Frame();
    Report(state, "allocations_in_10_s", static_cast<double>(allocations - before), 0);
    Report(state, "ms", taken, kBudget);
  }
}

#define BENCH_FORM(scene, from, ...)                              \
  BENCHMARK_CAPTURE(OpenForm, scene, from, {__VA_ARGS__}, #scene) \
      ->UseManualTime()                                           \
      ->Iterations(3)                                             \
      ->Unit(benchmark::kMillisecond)

BENCH_FORM(Menu, "UICampaign", "Other/Home");
BENCH_FORM(UICampaign, "Menu", "Modes/Campaign");
BENCH_FORM(UILoadOut, "UICampaign", "Level1-1", "Level/Start");
BENCH_FORM(UIWeapon, "Menu", "Arms/Weapons");
BENCH_FORM(UICharacter, "Menu", "Arms/Soldiers");

}  // namespace
}  // namespace game
