// The fullest fight of a level as the scripted player goes through it, not drawn.
#include <benchmark/benchmark.h>

#include <algorithm>
#include <chrono>
#include <map>

#include "AllComponents.h"
#include "enemies/BaseEnemy.h"
#include "gameplay/GameManager.h"
#include "tools/Playthrough.h"
#include "tools/ScriptedPlayer.h"

namespace game {
namespace {

// Plays "Level 2" to its end and sorts the wall-clock time of each frame by the checkpoint it
// belongs to. FindFullestFight picks the checkpoint with the most enemies at once, and
// FullestFight sorts its times for the median and the 99th percentile. Components must be added
// before the Playthrough is built.
constexpr double kBudget = 2;  // ms for 99 of 100 frames

struct Fight {
  size_t enemies = 0;          // at once
  std::vector<double> frames;  // ms
};

Fight FindFullestFight(Playthrough& game) {
  std::map<int, Fight> fights;  // by checkpoint
  game.Start("Level 2");
  for (bool goesOn = true; goesOn;) {
    const auto start = std::chrono::steady_clock::now();
    goesOn = game.Frame();
    const std::chrono::duration<double, std::milli> taken =
        std::chrono::steady_clock::now() - start;
    const GameManager& manager = *GameManager::Instance();
    // The checkpoint is read after the frame, so a frame that moves it on counts for the new one.
    // The first access creates an empty Fight.
    Fight& fight = fights[manager.CheckPoint];
    fight.enemies = std::max(fight.enemies, manager.ListEnemy.size());
    fight.frames.push_back(taken.count());
  }
  // On a tie the lowest checkpoint wins. At least one frame is always played, so the map is not
  // empty here.
  return std::max_element(fights.begin(), fights.end(),
                          [](const auto& one, const auto& other) {
                            return one.second.enemies < other.second.enemies;
                          })
      ->second;
}

void FullestFight(benchmark::State& state) {
  AddAllComponents();
  for (auto _ : state) {
    Playthrough game(/*seed=*/1, std::make_shared<ScriptedPlayer>());
    Fight fight = FindFullestFight(game);
    std::sort(fight.frames.begin(), fight.frames.end());
    // Of 200 sorted times this takes index 198, which leaves one slower.
    const double slowest = fight.frames[fight.frames.size() * 99 / 100];
    state.counters["enemies"] = static_cast<double>(fight.enemies);
    state.counters["median_ms"] = fight.frames[fight.frames.size() / 2];
    state.counters["p99_ms"] = slowest;
    if (slowest > kBudget) state.SkipWithError("the fight is too slow");
  }
}
BENCHMARK(FullestFight)->Unit(benchmark::kMillisecond);

}  // namespace
}  // namespace game
