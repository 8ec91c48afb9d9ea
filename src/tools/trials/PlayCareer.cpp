/*
 * Plays whole careers, in which one player goes from level to level and keeps what he has earned,
 * and prints what each level cost on average. ShareOut gives every seed a life; Live() takes it
 * through the difficulties, PlayMode() through the levels of one, and Tell() reports each attempt.
 * The player's standing is read from the profile, popup and power managers, not handed around. The
 * trial succeeds if every life wins all planned levels of its last difficulty.
 */
#include "tools/trials/PlayCareer.h"

#include <algorithm>
#include <array>
#include <boost/describe/enum_from_string.hpp>
#include <cstdio>
#include <stdexcept>

#include "core/data/GameConfig.h"
#include "core/persistence/ProfileManager.h"
#include "player/KorrinProfile.h"
#include "progression/popups/PopupManager.h"
#include "progression/rewards/PowerManager.h"
#include "tools/Career.h"
#include "tools/Person.h"
#include "tools/trials/Arguments.h"
#include "tools/trials/ShareOut.h"
#include "weapons/profiles/WeaponProfile.h"

namespace game {
namespace {

constexpr int kMostTries = 12;
// Indexed with the number of the mode, so the order must follow the enum. The space at the end
// parts the name from the word printed after it.
constexpr const char* kNames[] = {"", "hard ", "super "};  // by mode

// What a level cost him, and how he stood before the fight that he won.
struct Stage {
  // The number of the last try. It stays 0 for a level he never came to, by which Print() knows
  // where to stop.
  int tries;
  float healthLost;  // at the first try
  float seconds;
  int coins, gold, gems;
  float hour;  // of his life
  int gun, gunLevel, soldierLevel;
  float power;  // 1 is what the level asks for
};

struct Life {
  GameMode::Mode mode;  // the last that he played
  int won = 0;
  int defeats = 0;
  float hours = 0;
  // By level, counted from 0. The braces set levels he never reached to zero, which the averages
  // rely on.
  std::array<Stage, GameConfig::CAMPAIGN_LEVEL_MAX> stages{};
};

struct Plan {
  Career::Setup setup;
  GameMode::Mode mode;
  int levels;
};

Manner MannerOf(const std::string& name) {
  // The name must match an enumerator of Manner letter for letter.
  Manner manner{};
  if (!boost::describe::enum_from_string(name.c_str(), manner))
    throw std::invalid_argument(Text("nobody spends ", name));
  return manner;
}

float PartOfAskedPower(GameMode::Mode mode, int level) {
  // Divides as floats so that the fraction is kept: 450 of an asked 600 gives 0.75.
  return static_cast<float>(PowerManager::TotalPower()) /
         static_cast<float>(PowerManager::TotalPowerRequireCampaign(mode, level));
}

void Tell(std::uint64_t seed, GameMode::Mode mode, int level, const Career::Outcome& fight) {
  const int gun = *ProfileManager::rifleGunCurrentId;
  // The profile counts upgrades from 0 and they are printed from 1, while the gun is given by its
  // id and the level by its index.
  std::printf(
      "seed %d, %sLevel %d: %s at try %d, %.0f%% of his health lost, at %.0f, %.0f, "
      "with gun %d at %d, the soldier at %d, %.2f of the asked power, %d gold and %d gems\n",
      static_cast<int>(seed), kNames[mode], level, fight.isWon ? "won" : "lost", fight.tries,
      100 * fight.healthLost, fight.place.x, fight.place.y, gun,
      ProfileManager::weaponsRifle.at(gun)->GetLevelUpgrade() + 1,
      ProfileManager::korrins[0]->LevelUpgrade + 1, PartOfAskedPower(mode, level),
      PopupManager::Owned(Item::Gold), PopupManager::Owned(Item::Gem));
  std::fflush(stdout);
}

Life PlayMode(Career& career, const Plan& plan, GameMode::Mode mode) {
  Life life{.mode = mode};
  const float start = career.Hours();
  // The number of levels won is also the index of the next one, so the plan may not ask for more
  // levels than stages has room for.
  while (life.won < plan.levels) {
    Stage& stage = life.stages[life.won];
    const Career::Outcome fight = career.Attempt(life.won, mode);
    Tell(plan.setup.seed, mode, life.won, fight);
    stage.tries = fight.tries;
    // Later tries leave this alone, so it tells how the level treats him when he first meets it.
    if (fight.tries == 1) stage.healthLost = fight.healthLost;
    if (!fight.isWon) {
      ++life.defeats;
      // After twelve lost tries he gives up, and the figures below stay zero for this level.
      // Before that, continue repeats the same level, since won has not moved.
      if (fight.tries == kMostTries) break;
      continue;
    }
    stage.seconds = fight.seconds;
    stage.coins = fight.coins;
    stage.gold = PopupManager::Owned(Item::Gold);
    stage.gems = PopupManager::Owned(Item::Gem);
    stage.hour = career.Hours();
    stage.gun = *ProfileManager::rifleGunCurrentId;
    stage.gunLevel = ProfileManager::weaponsRifle.at(stage.gun)->GetLevelUpgrade() + 1;
    stage.soldierLevel = ProfileManager::korrins[0]->LevelUpgrade + 1;
    stage.power = PartOfAskedPower(mode, life.won);
    ++life.won;
  }
  // The career's clock runs on through all difficulties, so the start is taken off: from hour 12
  // to hour 20 makes 8. The hour in each stage is counted from the start of the career instead.
  life.hours = career.Hours() - start;
  return life;
}

// Whoever gives up at a level never gets to the next difficulty.
Life Live(const Plan& plan) {
  Career career(plan.setup);
  // Everyone begins at normal, whatever mode is asked for. With "--mode hard" he must first win
  // all planned normal levels, then goes on with the same career; only the last difficulty's
  // record is returned.
  Life life = PlayMode(career, plan, GameMode::NORMAL);
  while (life.won == plan.levels && life.mode < plan.mode)
    life = PlayMode(career, plan, GameMode::Mode{life.mode + 1});
  return life;
}

void Print(const std::vector<Life>& lives) {
  std::printf(
      "level  hour  lost   s coins   gold  gems gun soldier power  tries, and the gun where it is "
      "not the first\n");
  for (int level = 0; level < GameConfig::CAMPAIGN_LEVEL_MAX; ++level) {
    std::string row;
    // Takes a pointer to a member so that whole numbers and floats share one lambda. It divides by
    // all lives, so one that never reached the level lowers the mean: 12 tries and 0 tries make 6.
    const auto mean = [&](auto Stage::*value) {
      float sum = 0;
      for (const Life& life : lives) sum += static_cast<float>(life.stages[level].*value);
      return sum / static_cast<float>(lives.size());
    };
    for (const Life& life : lives) {
      const auto& [tries, gun] = std::tie(life.stages[level].tries, life.stages[level].gun);
      // One entry for each life: 3 tries with gun 2 add " 3/2", with gun 0 just " 3".
      row += Text(' ', tries, gun > 0 ? Text('/', gun) : "");
    }
    // Nobody came this far, so nobody came to a later level either, and the table ends.
    if (mean(&Stage::tries) == 0) break;
    std::printf("%5d %5.2f %4.0f%% %3.0f %5.0f %6.0f %5.0f %3.0f %7.0f %5.2f %s\n", level,
                mean(&Stage::hour), 100 * mean(&Stage::healthLost), mean(&Stage::seconds),
                mean(&Stage::coins), mean(&Stage::gold), mean(&Stage::gems), mean(&Stage::gunLevel),
                mean(&Stage::soldierLevel), mean(&Stage::power), row.c_str());
  }
  for (const Life& life : lives)
    std::printf("career: %d %slevels won, %d defeats, %.1f hours\n", life.won, kNames[life.mode],
                life.defeats, life.hours);
}

}  // namespace

bool PlayCareer(Arguments& arguments) {
  const Plan plan{.setup = {.seed = static_cast<std::uint64_t>(arguments.Number("--seed", 1)),
                            .spends = MannerOf(arguments.Value("--spends", "best")),
                            .buysMedkits = arguments.Flag("--medkits"),
                            .watchesVideos = arguments.Flag("--videos"),
                            .person = arguments.Person()},
                  .mode = arguments.Mode(),
                  .levels = arguments.Number("--levels", GameConfig::CAMPAIGN_LEVEL_MAX)};
  const int seeds = arguments.Number("--seeds", 1);
  arguments.Finish();

  // Kept in the order in which ShareOut hands them over, which is also the order of the tries in
  // each row.
  std::vector<Life> lives;
  ShareOut<Life>(
      seeds,
      [&](int job) {
        // Every job changes a copy of its own: with "--seed 5" and three seeds the lives get 5, 6
        // and 7.
        Plan life = plan;
        life.setup.seed += job;
        return Live(life);
      },
      [&](int, const Life& life) { lives.push_back(life); });
  Print(lives);
  // A life that got stuck in an easier mode than the one asked for has won too few levels there
  // and fails here as well.
  return std::ranges::all_of(lives, [&](const Life& life) { return life.won == plan.levels; });
}

}  // namespace game
