// The thunder gun against a crowd of mixed kinds, not drawn. Whoever falls is replaced.
#include <benchmark/benchmark.h>

#include <algorithm>
#include <chrono>

#include "Allocations.h"
#include "BareFrame.h"
#include "gameplay/GameManager.h"
#include "tools/ArmedGround.h"
#include "weapons/guns/CacheGunProfile.h"

namespace game {
namespace {

constexpr size_t kCrowd = 25;
// Pools grow to the most that was ever in use: a larger crowd comes first, so that they are full.
constexpr size_t kWarmingCrowd = 50;
constexpr int kWarmFrames = 60 * 60;  // with each of the two crowds
constexpr int kFrames = 60 * 60;
constexpr double kBudget = 1;          // ms for 99 of 100 frames
constexpr double kMostBareFrames = 4;  // and against the bare world

class Battle {
 public:
  Battle() {
    ground_.Arm(*std::ranges::find(GunKinds(), EWeapon::THUNDER, &GunKind::weapon), /*rank=*/2);
    ground_.Hold(Key::H, true);
  }

  // The ms that it took; sending for new enemies is no part of it.
  double Frame(size_t crowd = kCrowd) {
    Reinforce(crowd);
    const long before = allocations;
    const auto start = std::chrono::steady_clock::now();
    ground_.Frame();
    const auto end = std::chrono::steady_clock::now();
    allocatingFrames += allocations > before;
    return std::chrono::duration<double, std::milli>(end - start).count();
  }

  int allocatingFrames = 0;

 private:
  void Reinforce(size_t crowd) {
    ground_.Fight(0);
    ground_.gun().OnResetBullet();
    while (GameManager::Instance()->ListEnemy.size() < crowd) {
      const EnemyKind& kind = EnemyKinds()[sent_++ % EnemyKinds().size()];
      if (!kind.path.empty() && kind.account == EnemyKind::Listed)
        ground_.Spawn(kind, static_cast<float>(sent_ % 6));
    }
  }

  ArmedGround ground_;
  size_t sent_ = 0;
};

void ThunderAgainstACrowd(benchmark::State& state) {
  for (auto _ : state) {
    Battle battle;
    for (int i = 0; i < kWarmFrames; ++i) battle.Frame(kWarmingCrowd);
    for (int i = 0; i < kWarmFrames; ++i) battle.Frame();
    battle.allocatingFrames = 0;
    const int killed = GameManager::Instance()->TotalEnemyKilled;
    std::vector<double> frames(kFrames);
    for (double& frame : frames) frame = battle.Frame();
    std::ranges::sort(frames);

    const double slowest = frames[kFrames * 99 / 100];
    state.counters["kills"] = GameManager::Instance()->TotalEnemyKilled - killed;
    state.counters["median_ms"] = frames[kFrames / 2];
    state.counters["p99_ms"] = slowest;
    state.counters["allocating_frames"] = battle.allocatingFrames;
    if (bareFrame > 0) state.counters["p99_bare"] = slowest / bareFrame;
    if (slowest > kBudget || (bareFrame > 0 && slowest > kMostBareFrames * bareFrame))
      state.SetLabel("TOO SLOW");
    if (state.counters["kills"] == 0) state.SkipWithError("this was no battle");
  }
}
BENCHMARK(ThunderAgainstACrowd)->Unit(benchmark::kMillisecond)->Iterations(1);

}  // namespace
}  // namespace game
