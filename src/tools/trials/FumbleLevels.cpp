/*
 * Plays levels with random input, followed by the scripted player, and counts how they end. The
 * options become one Fumbling that all runs share; ShareOut hands out the runs, Fumble() plays
 * one, and the results are tallied by state. A single run without a result makes the trial fail.
 */
#include "tools/trials/FumbleLevels.h"

#include <cstdio>
#include <map>
#include <memory>
#include <string>
#include <vector>

#include "engine/Text.h"
#include "engine/World.h"
#include "gameplay/EGamePlay.h"
#include "tools/Playthrough.h"
#include "tools/levels/Fumbler.h"
#include "tools/levels/LevelTrial.h"
#include "tools/pictures/Pictures.h"
#include "tools/trials/Arguments.h"
#include "tools/trials/ShareOut.h"

namespace game {
namespace {

constexpr float kFumbling = 120;           // s
// 54,000 frames, or 15 minutes at 60 a second. Counting frames ends the loop even if time in the
// game stands still.
constexpr int kMostFrames = 15 * 60 * 60;  // a held game has no clock of its own

struct Fumbling {
  Conditions conditions;
  float after = 0;  // s of the scripted player before it
  bool isUnhurt = false;
  std::string shots;  // the folder for a picture of where he got stuck
};

EGamePlay Fumble(const std::string& scene, int seed, const Fumbling& how) {
  // Hand and level get the same seed, so the scene and the seed in the message are enough to name
  // the run.
  const auto hand = std::make_shared<Fumbler>(seed, how.after, kFumbling);
  const std::unique_ptr<Playthrough> game = StartLevel(scene, seed, hand, how.conditions);
  for (int frame = 0; frame < kMostFrames && game->Frame(); ++frame) {
    // Goes on after the fumbling too, so that dying is no way out of a place where he is stuck.
    if (how.isUnhurt) HealSoldier();
    // Ends with the fumbling: from then on a death may lose the level, which counts as a result.
    if (!hand->IsDone()) KeepSoldierGoing();
  }

  const Playthrough::Score& score = game->score();
  // Any other state in which the game is left, such as a fight still going on at the last frame,
  // is reported as no result.
  if (score.state == EGamePlay::WIN || score.state == EGamePlay::LOST) return score.state;
  std::printf("%s, seed %d: no result; he ended at %.1f, %.1f\n", scene.c_str(), seed,
              score.place.x, score.place.y);
  std::fflush(stdout);
  if (!how.shots.empty()) Shoot(game->world(), Text(how.shots, "/", scene, "-", seed, ".png"));
  return EGamePlay::NONE;
}

}  // namespace

bool FumbleLevels(Arguments& arguments) {
  const int first = arguments.Number("--seed", 1);
  const int seeds = arguments.Number("--seeds", 1);
  const Fumbling how{.conditions = arguments.OfFight(),
                     .after = static_cast<float>(arguments.Number("--after", 0)),
                     .isUnhurt = arguments.Flag("--unhurt"),
                     .shots = arguments.Value("--shots")};
  const std::string only = arguments.Word("");
  arguments.Finish();

  std::map<EGamePlay, int> runs;
  const std::vector<std::string> scenes = ChosenScenes(only);
  // Jobs are numbered scene by scene. With 3 seeds from 1 on, job 4 plays scenes[1] (4 / 3) with
  // seed 2 (1 + 4 % 3).
  ShareOut<EGamePlay>(
      static_cast<int>(scenes.size()) * seeds,
      [&](int job) { return Fumble(scenes[job / seeds], first + job % seeds, how); },
      [&runs](int, EGamePlay result) { ++runs[result]; });
  std::printf("%d won, %d lost, %d without a result\n", runs[EGamePlay::WIN], runs[EGamePlay::LOST],
              runs[EGamePlay::NONE]);
  return runs[EGamePlay::NONE] == 0;
}

}  // namespace game
