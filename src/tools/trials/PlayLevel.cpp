#include "tools/trials/PlayLevel.h"

#include <chrono>
#include <cstdio>
#include <filesystem>

#include "tools/Playthrough.h"
#include "tools/ScriptedPlayer.h"
#include "tools/levels/LevelTrial.h"
#include "tools/pictures/Pictures.h"
#include "tools/trials/Arguments.h"

namespace game {
namespace {

std::string ShotName(long second) {
  char name[24];
  std::snprintf(name, sizeof name, "%03ld.png", second);
  return name;
}

const char* NameOf(EGamePlay state) {
  return state == EGamePlay::WIN ? "won" : state == EGamePlay::LOST ? "lost" : "not finished";
}

GameMode::Mode ModeOf(const std::string& word) {
  if (word == "normal") return GameMode::NORMAL;
  if (word == "hard") return GameMode::HARD;
  if (word == "super") return GameMode::SUPER_HARD;
  throw std::invalid_argument(Text("there is no mode ", word));
}

}  // namespace

FightOptions FightOptions::Read(Arguments& arguments) {
  FightOptions options{.mode = ModeOf(arguments.Value("--mode", "normal")),
                       .seed = arguments.Number("--seed", 1),
                       .isStill = arguments.Flag("--still"),
                       .shots = arguments.Value("--shots"),
                       .name = arguments.Word()};
  arguments.Finish();
  return options;
}

bool PlayLevel(Arguments& arguments) {
  const auto [mode, seed, isStill, shots, level] = FightOptions::Read(arguments);
  Playthrough game(seed, isStill ? nullptr : std::make_shared<ScriptedPlayer>());
  PrepareLevel(level, mode);
  game.Start(level);
  const bool isOver = PlayAndTell(game, level, shots);
  return isStill ? isOver : game.score().state == EGamePlay::WIN;
}

bool PlayAndTell(Playthrough& game, const std::string& title, const std::filesystem::path& shots) {
  const auto start = std::chrono::steady_clock::now();
  for (long frame = 1; game.Frame(); ++frame)
    if (!shots.empty() && frame % 60 == 0) Shoot(game.world(), shots / ShotName(frame / 60));
  const std::chrono::duration<float> taken = std::chrono::steady_clock::now() - start;

  const Playthrough::Score& score = game.score();
  std::printf(
      "%s: %s in %.0f s, %d kills, %.0f damage taken, %d coins, %d stars"
      " (%.0f times real time, %d errors)\n",
      title.c_str(), NameOf(score.state), score.seconds, score.kills, score.damage, score.coins,
      score.stars, game.world().levelTime() / taken.count(), Log::guardsCaught);
  if (score.state != EGamePlay::WIN)
    std::printf("he ended at %.1f, %.1f\n", score.place.x, score.place.y);
  return score.state == EGamePlay::WIN || score.state == EGamePlay::LOST;
}

}  // namespace game
