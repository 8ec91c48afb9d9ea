// The thunder gun against a crowd of mixed kinds, not drawn. Whoever falls is replaced.
#include <benchmark/benchmark.h>

#include <algorithm>

#include "BareFrame.h"
#include "FrameTimes.h"
#include "gameplay/GameManager.h"
#include "tools/ArmedGround.h"
#include "weapons/guns/CacheGunProfile.h"

namespace game {
namespace {

// Fights a crowd for 3600 frames and times the frames alone, since topping up the crowd happens
// between the timings. A first battle against 50 enemies warms things up, then the same ground
// goes on against 25, and that run yields the kills and the frame times.
constexpr size_t kCrowd = 25;
constexpr size_t kWarmingCrowd = 50;
constexpr int kFrames = 60 * 60;
constexpr double kMostBareFrames = 4;  // for 99 of 100 frames

class Battle {
 public:
  Battle() {
    ground_.Arm(*std::ranges::find(GunKinds(), EWeapon::THUNDER, &GunKind::weapon), /*rank=*/2);
    ground_.Hold(Key::H, true);
  }

  // Sending for new enemies is not measured.
  FrameTimes Fight(size_t crowd) {
    FrameTimes times;
    for (int frame = 0; frame < kFrames; ++frame) {
      Reinforce(crowd);
      times.Take([this] { ground_.Frame(); });
    }
    return times;
  }

 private:
  void Reinforce(size_t crowd) {
    ground_.Fight(0);
    ground_.gun().OnResetBullet();
    while (Game().ListEnemy.size() < crowd) {
      // The count moves on even when a kind is passed over, so the next turn tries another. At
      // least one kind must be listed and have a path, or this loop would never end.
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
    battle.Fight(kWarmingCrowd);
    int killed = 0;
    const FrameTimes times = FrameTimes::OnceWarm([&] {
      // Read anew at the start of each run, so the kills reported are those of the last one alone.
      killed = Game().TotalEnemyKilled;
      return battle.Fight(kCrowd);
    });
    state.counters["kills"] = Game().TotalEnemyKilled - killed;
    times.ReportTo(state);
    if (bareFrame > 0) Report(state, "p99_bare", times.Percentile(99) / bareFrame, kMostBareFrames);
    if (state.counters["kills"] == 0) state.SkipWithError("this was no battle");
  }
}
BENCHMARK(ThunderAgainstACrowd)->Unit(benchmark::kMillisecond)->Iterations(1);

}  // namespace
}  // namespace game
