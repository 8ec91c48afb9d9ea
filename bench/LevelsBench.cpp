// The campaign as the scripted player goes through it: setting up, its fullest fight, its memory.
#include <benchmark/benchmark.h>
#include <malloc.h>

#include <algorithm>

#include "AllComponents.h"
#include "FrameTimes.h"
#include "core/data/GameConfig.h"
#include "enemies/EnemyKinds.h"
#include "enemies/EnemyManager.h"
#include "engine/draw/Drawing.h"
#include "engine/draw/Screen.h"
#include "gameplay/GameState.h"
#include "level/InLevel.h"
#include "player/PlayerData.h"
#include "player/PlayerMain.h"
#include "tools/Playthrough.h"
#include "tools/ScriptedPlayer.h"
#include "tools/levels/LevelTrial.h"

namespace game {
namespace {

constexpr int kLevels = GameConfig::CAMPAIGN_LEVEL_MAX;
constexpr double kLongestSetUp = 300;  // ms
constexpr int kMostBatches = 60;
constexpr double kMostMemory = 1.1;  // times that of the largest level alone
constexpr int kMinute = 60 * 60;     // frames
constexpr int kBetweenPictures = 30;

// Goes through a level, until he is told to stand and fire.
struct Fighter : InputSource {
  void Poll(Input& input) override {
    if (!stands) return script.Poll(input);
    for (const Key key : {Key::Left, Key::Right, Key::Down, Key::Space, Key::C})
      input.SetKey(key, false);
    input.SetKey(Key::X, true);
  }
  ScriptedPlayer script;
  bool stands = false;
};

// He is healed after every frame, so that he gets everywhere.
class Campaign {
 public:
  Campaign() { AddAllComponents(); }

  void Start(int level) {
    *fighter = {};
    PrepareLevel(Text("Level ", level));
    game_.Start(Text("Level ", level));
  }
  bool Frame() {
    const bool goesOn = game_.Frame();
    if (IsGameRunning()) LocalSoldier().HP = LocalSoldier()._PlayerData->HPMax();
    return goesOn;
  }
  // The batches that it took. The screen is tiny, but holds all textures as a window would.
  int Draw() {
    const int before = screen_.batches();
    game_.world().Get<Drawing>().DrawOn(screen_);
    return screen_.batches() - before;
  }

  std::shared_ptr<Fighter> fighter = std::make_shared<Fighter>();

 private:
  Playthrough game_{/*seed=*/1, fighter};
  Screen screen_{32, 18};
};

void SlowestSetUp(benchmark::State& state) {
  for (auto _ : state) {
    std::pair<double, int> slowest;
    for (int level = 0; level < kLevels; ++level) {
      Campaign campaign;
      const double taken = MillisecondsOf([&] {
        campaign.Start(level);
        while (!GameManager::Instance()->isInit) campaign.Frame();
      });
      slowest = std::max(slowest, {taken, level});
    }
    state.counters["level"] = slowest.second;
    Report(state, "ms", slowest.first, kLongestSetUp);
  }
}
BENCHMARK(SlowestSetUp)->Unit(benchmark::kMillisecond)->Iterations(1);

using Crowd = std::vector<EnemyDataInfo>;

Crowd CrowdInView() {
  Crowd crowd;
  for (const Ref<BaseEnemy>& enemy : GameManager::Instance()->ListEnemy)
    if (enemy && enemy->isInCamera && enemy->HP > 0 && enemy->cacheEnemyData &&
        FindEnemyKind(enemy->cacheEnemyData->type) >= 0) {
      EnemyDataInfo& record = crowd.emplace_back(*enemy->cacheEnemyData);
      record.pos_x = enemy->GetPosition().x;
      record.pos_y = enemy->GetPosition().y;
    }
  return crowd;
}

struct Moment {
  size_t enemies = 0;
  int level = 0;
  int frame = 0;
};

Moment FindFullestMoment() {
  Moment fullest;
  for (int level = 0; level < kLevels; ++level) {
    Campaign campaign;
    campaign.Start(level);
    for (int frame = 1; campaign.Frame(); ++frame)
      if (const size_t enemies = CrowdInView().size(); enemies > fullest.enemies)
        fullest = {enemies, level, frame};
  }
  return fullest;
}

// The fight is kept as full as it was at its fullest: whoever falls is replaced. Pools grow to the
// most that was ever in use, so three times the crowd warms them.
void FullestFight(benchmark::State& state) {
  for (auto _ : state) {
    const Moment fullest = FindFullestMoment();
    Campaign campaign;
    campaign.Start(fullest.level);
    for (int frame = 0; frame < fullest.frame; ++frame) campaign.Frame();
    campaign.fighter->stands = true;
    const Crowd crowd = CrowdInView();
    size_t sent = 0;
    const auto reinforce = [&](size_t count) {
      while (GameManager::Instance()->ListEnemy.size() < count)
        EnemyManager::Instance()->CreateNewEnemy(
            std::make_shared<EnemyDataInfo>(crowd[sent++ % crowd.size()]), false);
    };
    for (const size_t times : {3, 1})
      for (int frame = 0; frame < 2 * kMinute; ++frame) {
        reinforce(times * crowd.size());
        campaign.Frame();
      }

    FrameTimes times;
    int batches = 0;
    const size_t sentBefore = sent;
    for (int frame = 0; frame < kMinute; ++frame) {
      reinforce(crowd.size());
      times.Take([&] { campaign.Frame(); });
      if (frame % kBetweenPictures == 0) batches = std::max(batches, campaign.Draw());
    }
    state.counters["level"] = fullest.level;
    state.counters["enemies"] = static_cast<double>(crowd.size());
    state.counters["kills"] = static_cast<double>(sent - sentBefore);
    times.ReportTo(state);
    Report(state, "batches", batches, kMostBatches);
    if (sent == sentBefore || !IsGameRunning()) state.SkipWithError("this was no battle");
  }
}
BENCHMARK(FullestFight)->Unit(benchmark::kMillisecond)->Iterations(1);

double MegabytesInUse() {
  const struct mallinfo2 heap = mallinfo2();
  return static_cast<double>(heap.uordblks + heap.hblkhd) / 1e6;
}

// The most that was in use while it was played.
double MemoryOf(Campaign& campaign, int level) {
  double most = 0;
  campaign.Start(level);
  for (int frame = 0; campaign.Frame(); ++frame) {
    if (frame % kBetweenPictures != 0) continue;
    campaign.Draw();
    most = std::max(most, MegabytesInUse());
  }
  return most;
}

void MemoryOfTheCampaign(benchmark::State& state) {
  for (auto _ : state) {
    double largest = 0;
    for (int level = 0; level < kLevels; ++level) {
      Campaign alone;
      largest = std::max(largest, MemoryOf(alone, level));
    }
    Campaign campaign;
    double inARow = 0;
    for (int level = 0; level < kLevels; ++level)
      inARow = std::max(inARow, MemoryOf(campaign, level));
    state.counters["largest_level_mb"] = largest;
    state.counters["in_a_row_mb"] = inARow;
    Report(state, "times_largest", inARow / largest, kMostMemory);
  }
}
BENCHMARK(MemoryOfTheCampaign)->Unit(benchmark::kMillisecond)->Iterations(1);

}  // namespace
}  // namespace game
