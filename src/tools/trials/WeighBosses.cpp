/*
 * Turns every pairing of place, screen and seed into a job of its own and shares the jobs out. A
 * job starts a known boss directly or plays a level up to its boss, and sends back a small Fight.
 * The results are added up place by place, which works only because they are taken in job order:
 * the sums hold one place at a time.
 */
#include "tools/trials/WeighBosses.h"

#include <algorithm>
#include <array>
#include <cstdio>
#include <memory>
#include <vector>

#include "enemies/BaseEnemy.h"
#include "gameplay/GameState.h"
#include "tools/BossFight.h"
#include "tools/Escort.h"
#include "tools/Person.h"
#include "tools/Playthrough.h"
#include "tools/ScriptedPlayer.h"
#include "tools/levels/LevelTrial.h"
#include "tools/trials/ShareOut.h"

namespace game {
namespace {

constexpr int kScreenCount = std::size(kScreens);

struct Fight {
  bool hasBegun = false;
  bool isWon = false;
  float seconds = 0;
};

// Plays to the end. Only frames in which the boss is being fought add to the time, so the way to
// him costs nothing, and `hasBegun` stays true once it was set.
Fight Finish(Playthrough& game) {
  Fight fight;
  do {
    const bool isOn = IsGameRunning() && FightingBoss();
    fight.hasBegun |= isOn;
    if (isOn) fight.seconds += kFrameTime;
  } while (game.Frame());
  fight.isWon = game.score().state == EGamePlay::WIN;
  return fight;
}

Fight FightInLevel(const std::string& scene, int seed, std::shared_ptr<InputSource> fighter,
                   const Conditions& conditions) {
  const auto escort =
      std::make_shared<Escort>(std::make_shared<ScriptedPlayer>(), std::move(fighter));
  const auto game = StartLevel(scene, seed, escort, conditions);
  // This frame has to run before the question below. With no boss placed an empty Fight goes back,
  // whose `hasBegun` is false.
  game->Frame();  // the level places its boss
  return IsBossPlaced() ? Finish(*game) : Fight{};
}

}  // namespace

bool WeighBosses(const std::string& bossOrLevels, GameMode::Mode mode, int firstSeed, int seeds,
                 const Limits* person) {
  const BossKind* kind = FindBossKind(bossOrLevels);
  const std::vector<std::string> places =
      kind ? std::vector{bossOrLevels} : ChosenScenes(bossOrLevels);
  const int fights = kScreenCount * seeds;
  std::array<int, kScreenCount> wins{};
  float seconds = 0;
  bool isFair = true;
  std::printf("of %-16s usual wide narrow   mean s\n", Text(seeds, " fights").c_str());
  ShareOut<Fight>(
      static_cast<int>(places.size()) * fights,
      [&](int job) {
        // The seed changes fastest, then the screen, then the place. With 5 seeds and 3 screens a
        // place has 15 fights: job 22 is place 1, screen 7 / 5 = 1 and seed firstSeed + 2.
        const int seed = firstSeed + job % seeds;
        const Conditions conditions{.mode = mode, .screen = kScreens[job % fights / seeds]};
        const auto fighter = MakePlayer(person, seed);
        return kind ? Finish(*StartBoss(*kind, seed, fighter, conditions))
                    : FightInLevel(places[job / fights], seed, fighter, conditions);
      },
      [&](int job, const Fight& fight) {
        // The first job of a place clears the sums of the one before.
        if (job % fights == 0) {
          wins = {};
          seconds = 0;
        }
        wins[job % fights / seeds] += fight.isWon;
        seconds += fight.seconds;
        // The row waits for the last job of its place. If that fight never began, there is no row
        // and the verdict stays as it was.
        if (job % fights != fights - 1 || !fight.hasBegun) return;
        const auto [least, most] = std::ranges::minmax(wins);
        // With 2 wins on the worst screen 5 on the best still pass and 6 do not; with none, 1
        // passes and 2 do not.
        const bool differs = most > 2 * least + 1;  // one win more is chance
        isFair &= !differs;
        std::printf("%-19s %5d %4d %6d %8.0f%s\n", places[job / fights].c_str(), wins[0], wins[1],
                    wins[2], seconds / static_cast<float>(fights),
                    differs ? "  THE SCREEN DECIDES" : "");
        // Shows the row at once, while later places are still being fought.
        std::fflush(stdout);
      });
  return isFair;
}

}  // namespace game
