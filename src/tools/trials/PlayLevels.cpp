/*
 * Plays every pairing of scene and seed as a job of its own and adds the results to two sums, one
 * for the current scene and one for all. The fights run in other processes through ShareOut, while
 * the adding and printing happen here in the order of the job numbers, which is what lets one
 * running sum serve scene after scene.
 */
#include "tools/trials/PlayLevels.h"

#include <cstdio>

#include "tools/Playthrough.h"
#include "tools/levels/FoesInView.h"
#include "tools/trials/ShareOut.h"

namespace game {
namespace {

// Comes back from another process as plain bytes, so it must hold values only, no pointers or
// strings.
struct Run {
  Playthrough::Score score;
  FoesInView::Figures foes;
};

// Holds sums while runs are added; only Print divides them by the number of runs.
struct Means {
  int won = 0, lost = 0, stuck = 0;
  float seconds = 0, deaths = 0, damage = 0, empty = 0, mean = 0, lifetime = 0;
  std::array<int, 3> stars{};  // fights that earned each

  void Add(const Run& run) {
    const EGamePlay state = run.score.state;
    ++(state == EGamePlay::WIN ? won : state == EGamePlay::LOST ? lost : stuck);
    seconds += run.score.seconds;
    deaths += static_cast<float>(run.score.deaths);
    damage += run.score.damage;
    empty += run.foes.empty;
    mean += run.foes.mean;
    lifetime += run.foes.lifetime;
    for (size_t star = 0; star < stars.size(); ++star) stars[star] += run.score.stars[star];
  }

  void Print(const char* title) const {
    const auto runs = static_cast<float>(won + lost + stuck);
    std::printf("%-10s %4d %4d %5d %6.0f %6.1f %7.0f %6.0f%% %5.1f %5.1f %4d %d %d\n", title, won,
                lost, stuck, seconds / runs, deaths / runs, damage / runs, 100 * empty / runs,
                mean / runs, lifetime / runs, stars[0], stars[1], stars[2]);
    std::fflush(stdout);
  }
};

Run Play(const StartOfFight& start, const std::string& scene, int seed) {
  const std::unique_ptr<Playthrough> game = start(scene, seed);
  while (game->Frame()) {
  }
  return {game->score(), game->foes().Sum()};
}

}  // namespace

bool PlayLevels(const std::vector<std::string>& scenes, int firstSeed, int seeds,
                const StartOfFight& start) {
  std::printf("            won lost stuck      s deaths  damage   empty  foes  life  stars\n");
  Means level, all;
  const auto take = [&](int job, const Run& run) {
    // The seeds of a scene lie side by side: with 3 seeds, job 7 is scene 2 with firstSeed + 1.
    const std::string& scene = scenes[job / seeds];
    level.Add(run);
    all.Add(run);
    if (run.score.state != EGamePlay::WIN)
      std::printf("%s, seed %d: %s at %.1f, %.1f\n", scene.c_str(), firstSeed + job % seeds,
                  NameOf(run.score.state), run.score.place.x, run.score.place.y);
    // The scene's last seed prints its line and empties the sum for the next scene.
    if (job % seeds == seeds - 1) std::exchange(level, {}).Print(scene.c_str());
  };
  ShareOut<Run>(
      static_cast<int>(scenes.size()) * seeds,
      [&](int job) { return Play(start, scenes[job / seeds], firstSeed + job % seeds); }, take);
  all.Print("all");
  return all.lost + all.stuck == 0;
}

}  // namespace game
