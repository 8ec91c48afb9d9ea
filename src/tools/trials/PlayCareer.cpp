#include "tools/trials/PlayCareer.h"

#include <cstdio>

#include "core/data/GameConfig.h"
#include "progression/rewards/PowerManager.h"
#include "tools/Career.h"
#include "tools/trials/Arguments.h"

namespace game {

bool PlayCareer(Arguments& arguments) {
  constexpr int kMostReplays = 30;
  const int seed = arguments.Number("--seed", 1);
  const int levels = arguments.Number("--levels", GameConfig::CAMPAIGN_LEVEL_MAX);
  const bool upgrades = !arguments.Flag("--no-upgrades");
  arguments.Finish();

  Career career(seed, upgrades);
  int won = 0;
  int replays = 0;
  while (won < levels && replays <= kMostReplays) {
    const bool isWon = career.Attempt(won);
    std::printf("Level %d: %s with power %d of %d\n", won, isWon ? "won" : "lost",
                PowerManager::TotalPower(), PowerManager::TotalPowerRequireCampaign(0, won));
    std::fflush(stdout);
    ++(isWon ? won : replays);
  }
  std::printf("career: %d levels won, %d replays, %.1f hours\n", won, replays, career.Hours());
  return won == levels;
}

}  // namespace game
