// Pages of atlases that go to the screen in the middle of a fight or a form, where the wait for
// them is felt.
#include <benchmark/benchmark.h>

#include "AllComponents.h"
#include "bosses/BossKinds.h"
#include "multiplayer/lobby/PvP_LocalPlayer.h"
#include "multiplayer/lobby/PvP_RoomProperty.h"
#include "tools/BossFight.h"
#include "tools/Monkey.h"
#include "tools/Playthrough.h"
#include "tools/ScriptedPlayer.h"
#include "tools/UnseenWindow.h"
#include "tools/levels/LevelTrial.h"
#include "tools/match/Contestant.h"
#include "tools/match/Rival.h"

namespace game {
namespace {

// Plays levels, boss fights, matches and random walks through the forms while an UnseenWindow
// follows the world before each frame, then reports the late pages that the window has gathered.
// Each benchmark keeps one window for all its games, so its figure is for the whole series. The
// hook is set before play begins, so that the window misses no frame.
constexpr float kResult = 12;  // s for which one looks at it
constexpr float kMatch = 120;  // s
constexpr float kWalk = 600;   // s through the forms
constexpr int kWalks = 4;

// A late page does not fail the benchmark, but it shows in the label: pages a and b give "TOO
// MUCH; a; b".
void Report(benchmark::State& state, const UnseenWindow& window) {
  state.counters["late_pages"] = static_cast<double>(window.latePages().size());
  if (window.latePages().empty()) return;
  std::string label = "TOO MUCH";
  for (const std::string& page : window.latePages()) label += "; " + page;
  state.SetLabel(label);
}

void PlayToTheEnd(const std::string& scene, const std::function<void()>& prepare,
                  UnseenWindow& window) {
  Playthrough game(/*seed=*/1, std::make_shared<ScriptedPlayer>());
  // Runs when the Playthrough already exists but its scene has not started, so that the scene
  // starts with what was prepared.
  prepare();
  game.beforeFrame = [&] { window.Follow(game.world()); };
  game.Start(scene);
  while (game.Frame()) {
    KeepSoldierGoing();
    HealSoldier();
  }
  // Goes on after the last frame of play so that pages of the result count too, but stops early
  // once another scene is open.
  for (float left = kResult; left > 0 && game.world().sceneName() == scene; left -= kFrameTime)
    game.Frame();
}

void PagesInLevels(benchmark::State& state) {
  AddAllComponents();
  for (auto _ : state) {
    UnseenWindow window;
    for (const std::string& level : CampaignScenes())
      PlayToTheEnd(
          level, [&] { PrepareLevel(level); }, window);
    Report(state, window);
  }
}
BENCHMARK(PagesInLevels)->Unit(benchmark::kMillisecond)->Iterations(1);

void PagesWithBosses(benchmark::State& state) {
  AddAllComponents();
  for (auto _ : state) {
    UnseenWindow window;
    for (const BossKind& kind : BossKinds())
      PlayToTheEnd(
          std::string(kind.scene), [&] { PrepareBossFight(kind); }, window);
    Report(state, window);
  }
}
BENCHMARK(PagesWithBosses)->Unit(benchmark::kMillisecond)->Iterations(1);

void Meet(bool isCoOp, int coOpMap, UnseenWindow& window) {
  // Declared before the session and so destroyed after it, since the session's hook may still
  // refer to the rival.
  Rival rival;
  Session session;
  rival.Accompany(session);
  // Assigning replaces the hook, so the one in place after Accompany is copied into step first and
  // still runs, ahead of the window.
  session.beforeFrame = [&, step = session.beforeFrame] {
    step();
    window.Follow(session.world());
  };
  Contestant::Prepare();
  session.Start("Menu");
  Contestant::AskForMatch(session, isCoOp);
  session.Wait(2);
  rival.Seek(isCoOp, coOpMap);
  // The rival reports only after the local player's scene has loaded, and the scripted player
  // takes over after that.
  session.WaitUntil([] { return *PvP_LocalPlayer::Instance().LoadedScene; });
  rival.ReportLoaded();
  if (isCoOp) rival.BringSoldier();
  session.HandOver(std::make_shared<ScriptedPlayer>());
  for (float left = kMatch; left > 0; left -= kFrameTime) {
    session.Frame();
    HealSoldier();
  }
}

void PagesInMatches(benchmark::State& state) {
  for (auto _ : state) {
    UnseenWindow window;
    Meet(/*isCoOp=*/false, 0, window);
    for (int map = 0; map < PvP_RoomProperty::COOP_MAP_NUM; ++map)
      Meet(/*isCoOp=*/true, map, window);
    Report(state, window);
  }
}
BENCHMARK(PagesInMatches)->Unit(benchmark::kMillisecond)->Iterations(1);

// Through all forms and their popups, at random.
void PagesInForms(benchmark::State& state) {
  for (auto _ : state) {
    UnseenWindow window;
    for (int seed = 0; seed < kWalks; ++seed) {
      // The seed picks the walk, and its parity the purse: walks 0 and 2 are rich, 1 and 3 are
      // not.
      Monkey monkey(static_cast<std::uint64_t>(seed), /*isRich=*/seed % 2 == 0);
      Session& session = monkey.session();
      // The window lives outside the loop and so outlasts each monkey whose session refers to it.
      session.beforeFrame = [&] { window.Follow(session.world()); };
      monkey.Play(kWalk);
    }
    Report(state, window);
  }
}
BENCHMARK(PagesInForms)->Unit(benchmark::kMillisecond)->Iterations(1);

}  // namespace
}  // namespace game
