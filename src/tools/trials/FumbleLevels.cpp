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

namespace game {
namespace {

constexpr float kFumbling = 120;           // s
constexpr int kMostFrames = 15 * 60 * 60;  // a held game has no clock of its own

struct Fumbling {
  float after = 0;  // s of the scripted player before it
  bool isUnhurt = false;
  std::string shots;  // the folder for a picture of where he got stuck
};

EGamePlay Fumble(const std::string& scene, int seed, const Fumbling& how) {
  const auto hand = std::make_shared<Fumbler>(seed, how.after, kFumbling);
  Playthrough game(seed, hand);
  PrepareLevel(scene);
  game.Start(scene);
  for (int frame = 0; frame < kMostFrames && game.Frame(); ++frame)
    if (how.isUnhurt || !hand->IsDone()) HealSoldier();

  const Playthrough::Score& score = game.score();
  if (score.state == EGamePlay::WIN || score.state == EGamePlay::LOST) return score.state;
  std::printf("%s, seed %d: no result; he ended at %.1f, %.1f\n", scene.c_str(), seed,
              score.place.x, score.place.y);
  std::fflush(stdout);
  if (!how.shots.empty()) Shoot(game.world(), Text(how.shots, "/", scene, "-", seed, ".png"));
  return EGamePlay::NONE;
}

}  // namespace

bool FumbleLevels(Arguments& arguments) {
  const int first = arguments.Number("--seed", 1);
  const int seeds = arguments.Number("--seeds", 1);
  const Fumbling how{.after = static_cast<float>(arguments.Number("--after", 0)),
                     .isUnhurt = arguments.Flag("--unhurt"),
                     .shots = arguments.Value("--shots")};
  const std::string only = arguments.Word("");
  arguments.Finish();

  std::map<EGamePlay, int> runs;
  for (const std::string& scene : ChosenScenes(only))
    for (int seed = first; seed < first + seeds; ++seed) ++runs[Fumble(scene, seed, how)];
  std::printf("%d won, %d lost, %d without a result\n", runs[EGamePlay::WIN], runs[EGamePlay::LOST],
              runs[EGamePlay::NONE]);
  return runs[EGamePlay::NONE] == 0;
}

}  // namespace game
