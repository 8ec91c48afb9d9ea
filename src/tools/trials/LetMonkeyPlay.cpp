/*
 * Lets a Monkey play twice with each seed, once on a new and once on a rich save, and prints the
 * first fault of each run that has one. It succeeds only if no run does.
 */
#include "tools/trials/LetMonkeyPlay.h"

#include <cstdio>

#include "tools/Monkey.h"
#include "tools/trials/Arguments.h"

namespace game {

bool LetMonkeyPlay(Arguments& arguments) {
  const int first = arguments.Number("--seed", 1);
  const int seeds = arguments.Number("--seeds", 50);
  const int minutes = arguments.Number("--minutes", 10);
  arguments.Finish();

  int failed = 0;
  std::map<std::string, int> clicks;
  for (int seed = first; seed < first + seeds; ++seed) {
    for (const bool isRich : {false, true}) {
      Monkey monkey(seed, isRich);
      monkey.Play(static_cast<float>(minutes) * 60);
      // Added before the faults are looked at, so failed runs count here too.
      for (const auto& [scene, count] : monkey.clicksByScene()) clicks[scene] += count;
      if (monkey.faults().empty()) continue;
      ++failed;
      std::printf("seed %d, %s save: %s\n", seed, isRich ? "rich" : "new",
                  monkey.faults().front().c_str());
      // Shows a fault while the later runs are still going on.
      std::fflush(stdout);
    }
  }
  for (const auto& [scene, count] : clicks) std::printf("%7d clicks in %s\n", count, scene.c_str());
  // Two runs to a seed: 50 seeds make 100.
  std::printf("%d of %d runs found a fault\n", failed, 2 * seeds);
  return failed == 0;
}

}  // namespace game
