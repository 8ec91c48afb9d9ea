#include "tools/trials/PlayCareer.h"

#include <cstdio>

#include "core/data/GameConfig.h"
#include "progression/rewards/PowerManager.h"
#include "tools/Career.h"
#include "tools/Person.h"
#include "tools/trials/Arguments.h"

namespace game {

bool PlayCareer(Arguments& arguments) {
  constexpr int kMostTries = 12;
  const std::string person = arguments.Value("--as");
  const Career::Setup setup{.seed = static_cast<std::uint64_t>(arguments.Number("--seed", 1)),
                            .upgrades = !arguments.Flag("--no-upgrades"),
                            .person = person.empty() ? nullptr : &LimitsOf(person)};
  const int levels = arguments.Number("--levels", GameConfig::CAMPAIGN_LEVEL_MAX);
  arguments.Finish();

  Career career(setup);
  Career::Outcome last;
  int won = 0;
  int defeats = 0;
  while (won < levels && (last.isWon || last.tries < kMostTries)) {
    last = career.Attempt(won);
    std::printf("Level %d: %s at try %d, with power %d of %d, %.0f%% of his health lost\n", won,
                last.isWon ? "won" : "lost", last.tries, PowerManager::TotalPower(),
                PowerManager::TotalPowerRequireCampaign(0, won), 100 * last.healthLost);
    std::fflush(stdout);
    ++(last.isWon ? won : defeats);
  }
  std::printf("career: %d levels won, %d defeats, %.1f hours\n", won, defeats, career.Hours());
  return won == levels;
}

}  // namespace game
