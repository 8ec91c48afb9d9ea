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
#include "tools/Playthrough.h"
#include "tools/ScriptedPlayer.h"
#include "tools/UnseenWindow.h"
#include "tools/levels/LevelTrial.h"

namespace game {
namespace {

constexpr int kLevels = GameConfig::CAMPAIGN_LEVEL_MAX;
constexpr double kLongestSetUp = 300;  // ms
// A calm crowd takes 60. A soldier who is hit lights up part by part, in some 35 more.
constexpr int kMostBatches = 160;
// Times that one picture covers the screen. The backdrop does so three times, blasts and smoke up
// to six; bosses may take as much.
constexpr double kMostPainted = 12;
constexpr double kMostMemory = 1.1;  // times that of the largest level alone
// MB. Most is shared by all; the last level has the final boss, his two helpers and two backdrops.
constexpr double kMostTextures = 260;
constexpr int kMinute = 60 * 60;  // frames
constexpr int kBetweenPictures = 60;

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
    HealSoldier();
    return goesOn;
  }
  // The screen is tiny, but holds all textures as a window would.
  void Draw() { game_.world().Get<Drawing>().DrawOn(screen_); }
  World& world() { return game_.world(); }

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
        while (!Game().isInit) campaign.Frame();
      });
      slowest = std::max(slowest, {taken, level});
    }
    state.counters["level"] = slowest.second;
    Report(state, "ms", slowest.first, kLongestSetUp);
  }
}
BENCHMARK(SlowestSetUp)->Unit(benchmark::kMillisecond)->Iterations(1);

// A place in a fight, which is filled again whenever its enemy falls.
struct Post {
  Ref<BaseEnemy> enemy;
  EnemyDataInfo record;

  bool Refill() {
    if (enemy && enemy->isActive() && enemy->HP > 0) return false;
    enemy = EnemyManager::Instance()->CreateNewEnemy(std::make_shared<EnemyDataInfo>(record),
                                                     /*isCreateWithJson=*/false);
    return true;
  }
};

// Of the others `CreateNewEnemy` gives none to wait for.
bool CanRefill(int type) {
  const int number = FindEnemyKind(type);
  return number >= 0 && EnemyKinds()[number].account == EnemyKind::Listed;
}

std::vector<Post> CrowdInView() {
  std::vector<Post> crowd;
  for (const Ref<BaseEnemy>& enemy : Game().ListEnemy)
    if (enemy && enemy->isInCamera && enemy->HP > 0 && enemy->cacheEnemyData &&
        CanRefill(enemy->cacheEnemyData->type)) {
      EnemyDataInfo& record = crowd.emplace_back(Post{enemy, *enemy->cacheEnemyData}).record;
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

// The fight is kept as full as it was at its fullest.
void FullestFight(benchmark::State& state) {
  for (auto _ : state) {
    const Moment fullest = FindFullestMoment();
    Campaign campaign;
    campaign.Start(fullest.level);
    for (int frame = 0; frame < fullest.frame; ++frame) campaign.Frame();
    campaign.fighter->stands = true;
    std::vector<Post> crowd = CrowdInView();
    UnseenWindow window;
    int batches = 0;
    double painted = 0;
    int kills = 0;
    const FrameTimes times = FrameTimes::OnceWarm([&] {
      kills = 0;
      FrameTimes minute;
      for (int frame = 0; frame < kMinute; ++frame) {
        for (Post& post : crowd) kills += post.Refill();
        minute.Take([&] { campaign.Frame(); });
        if (frame % kBetweenPictures != 0) continue;
        const UnseenWindow::Cost cost = window.Draw(campaign.world());
        batches = std::max(batches, cost.batches);
        painted = std::max(painted, cost.screens);
      }
      return minute;
    });
    state.counters["level"] = fullest.level;
    state.counters["enemies"] = static_cast<double>(crowd.size());
    state.counters["kills"] = kills;
    times.ReportTo(state);
    Report(state, "batches", batches, kMostBatches);
    Report(state, "painted_screens", painted, kMostPainted);
    if (kills == 0 || !IsGameRunning()) state.SkipWithError("this was no battle");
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
    double last = 0, most = 0;
    for (int level = 0; level < kLevels; ++level) {
      last = MemoryOf(campaign, level);
      most = std::max(most, last);
    }
    state.counters["largest_level_mb"] = largest;
    state.counters["most_in_a_row_mb"] = most;
    Report(state, "last_to_largest", last / largest, kMostMemory);
  }
}
BENCHMARK(MemoryOfTheCampaign)->Unit(benchmark::kMillisecond)->Iterations(1);

double MegabytesOfTextures(Resources& resources) {
  double pixels = 0;
  resources.ForEach<engine::Texture>([&pixels](const engine::Texture& texture) {
    const engine::Picture picture = texture.Read();
    pixels += picture.width * picture.height;
  });
  return pixels * sizeof(std::uint32_t) / 1e6;
}

// What a graphics chip holds once a level is set up.
void TexturesOfLevels(benchmark::State& state) {
  for (auto _ : state) {
    std::vector<double> megabytes;
    for (int level = 0; level < kLevels; ++level) {
      Campaign campaign;
      campaign.Start(level);
      while (!Game().isInit) campaign.Frame();
      megabytes.push_back(MegabytesOfTextures(campaign.world().resources));
    }
    std::ranges::sort(megabytes);
    state.counters["median_mb"] = megabytes[megabytes.size() / 2];
    Report(state, "largest_mb", megabytes.back(), kMostTextures);
  }
}
BENCHMARK(TexturesOfLevels)->Unit(benchmark::kMillisecond)->Iterations(1);

}  // namespace
}  // namespace game
