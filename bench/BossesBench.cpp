// A minute with each boss, at its weakest, when it rages. Neither of the two falls.
#include <benchmark/benchmark.h>

#include <algorithm>

#include "AllComponents.h"
#include "FrameTimes.h"
#include "bosses/BossKinds.h"
#include "bosses/frame/BossFrame.h"
#include "tools/BossFight.h"
#include "tools/Playthrough.h"
#include "tools/ScriptedPlayer.h"
#include "tools/UnseenWindow.h"
#include "tools/levels/LevelTrial.h"

namespace game {
namespace {

// Pits the scripted player against each boss in turn and reports the slowest 99th-percentile frame
// among them, together with the largest area a picture painted. FightWith plays the scene until a
// boss exists, then calls FightFor twice on the same running game and keeps only the second
// result. SlowestBoss adds the components before the first fight and names the slowest boss in the
// label.
constexpr int kMinute = 60 * 60;  // frames
constexpr int kLongestWay = 3 * kMinute;
constexpr int kBetweenPictures = 60;
constexpr float kLeastHealth = 0.2f;
constexpr double kMostPainted = 12;  // times that one picture covers the screen

struct Fight {
  std::string_view boss;
  FrameTimes times;
  double painted = 0;
};

Fight FightFor(int frames, Playthrough& game) {
  Fight fight;
  UnseenWindow window;
  for (int frame = 0; frame < frames; ++frame) {
    // Only the game's own frame is timed; healing, the boss's health and the drawing below stay
    // outside the figure.
    fight.times.Take([&] { game.Frame(); });
    HealSoldier();
    KeepSoldierGoing();
    BossFrame& boss = *BossOfScene();
    // The floor is restored after each frame: with a MaxHP of 1000, a boss hit down to 150 goes
    // back to 200, while 450 stays 450.
    boss.HP = std::max(boss.HP, kLeastHealth * boss.MaxHP());
    if (frame % kBetweenPictures == 0)
      fight.painted = std::max(fight.painted, window.Draw(game.world()).screens);
  }
  return fight;
}

Fight FightWith(const BossKind& kind) {
  Playthrough game(/*seed=*/1, std::make_shared<ScriptedPlayer>());
  PrepareBossFight(kind);
  game.Start(std::string(kind.scene));
  for (int frame = 0; !BossOfScene(); ++frame) {
    if (frame > kLongestWay) throw std::runtime_error(Text("no way to ", kind.name));
    game.Frame();
    HealSoldier();
  }
  FightFor(kMinute, game);  // pools grow
  Fight fight = FightFor(kMinute, game);
  fight.boss = kind.name;
  return fight;
}

void SlowestBoss(benchmark::State& state) {
  AddAllComponents();
  for (auto _ : state) {
    std::vector<Fight> fights;
    for (const BossKind& kind : BossKinds()) fights.push_back(FightWith(kind));
    const Fight& slowest = *std::ranges::max_element(
        fights, {}, [](const Fight& fight) { return fight.times.Percentile(99); });
    state.SetLabel(std::string(slowest.boss));
    Report(state, "p99_ms", slowest.times.Percentile(99), FrameTimes::kBudget);
    // This maximum is taken over all fights, so it may come from another boss than the one in the
    // label.
    Report(state, "painted_screens", std::ranges::max(fights, {}, &Fight::painted).painted,
           kMostPainted);
  }
}
BENCHMARK(SlowestBoss)->Unit(benchmark::kMillisecond)->Iterations(1);

}  // namespace
}  // namespace game
