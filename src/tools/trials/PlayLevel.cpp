#include "tools/trials/PlayLevel.h"

#include <algorithm>
#include <chrono>
#include <cstdio>
#include <filesystem>
#include <optional>
#include <string_view>

#include "tools/ArmedGround.h"
#include "tools/Person.h"
#include "tools/Playthrough.h"
#include "tools/ScriptedPlayer.h"
#include "tools/StarHunter.h"
#include "tools/levels/LevelTrial.h"
#include "tools/pictures/Pictures.h"
#include "tools/trials/Arguments.h"
#include "tools/trials/PlayLevels.h"

namespace game {
namespace {

std::optional<EControl> ReadThumbs(Arguments& arguments) {
  const std::string layout = arguments.Value("--controls", "C");
  constexpr std::string_view kLayouts = "ABC";
  if (layout.size() != 1 || kLayouts.find(layout[0]) == std::string_view::npos)
    throw std::invalid_argument(Text("there are no controls ", layout));
  if (!arguments.Flag("--thumbs")) return {};
  return static_cast<EControl>(kLayouts.find(layout[0]));
}

}  // namespace

GameMode::Mode ModeOf(const std::string& word) {
  if (word == "normal") return GameMode::NORMAL;
  if (word == "hard") return GameMode::HARD;
  if (word == "super") return GameMode::SUPER_HARD;
  throw std::invalid_argument(Text("there is no mode ", word));
}

Shots Shots::Read(Arguments& arguments) {
  Shots shots{.folder = arguments.Value("--shots"),
              .every = arguments.Number("--every", 60),
              .from = arguments.Number("--from", 0),
              .to = arguments.Number("--to", 0)};
  if (shots.every < 1) throw std::invalid_argument("--every needs a frame at least");
  return shots;
}

void Shots::Take(World& world, long frame) const {
  if (folder.empty() || frame % every != 0 || frame < from * 60L || (to > 0 && frame > to * 60L))
    return;
  char name[24];
  std::snprintf(name, sizeof name, "%03ld-%02ld.png", frame / 60, frame % 60);
  Shoot(world, folder / name);
}

FightOptions FightOptions::Read(Arguments& arguments) {
  FightOptions options{.mode = ModeOf(arguments.Value("--mode", "normal")),
                       .seed = arguments.Number("--seed", 1),
                       .isStill = arguments.Flag("--still"),
                       .shots = Shots::Read(arguments),
                       .name = arguments.Word("")};
  arguments.Finish();
  return options;
}

const char* NameOf(EGamePlay result) {
  return result == EGamePlay::WIN ? "won" : result == EGamePlay::LOST ? "lost" : "stuck";
}

Conditions ReadConditions(Arguments& arguments) {
  Conditions conditions{.screen = arguments.Screen(), .hasMishaps = arguments.Flag("--deaths")};
  const std::string gun = arguments.Value("--gun");
  if (gun.empty()) return conditions;
  const auto kind = std::ranges::find(GunKinds(), gun, &GunKind::name);
  if (kind == GunKinds().end()) throw std::invalid_argument(Text("there is no gun ", gun));
  conditions.gun = &*kind;
  return conditions;
}

bool PlayLevel(Arguments& arguments) {
  const int seeds = arguments.Number("--seeds", 1);
  Conditions conditions = ReadConditions(arguments);
  conditions.ahead = arguments.Number("--ahead", 0);
  const std::string person = arguments.Value("--as");
  const bool wantsStars = arguments.Flag("--stars");
  conditions.thumbsOn = ReadThumbs(arguments);
  const FightOptions options = FightOptions::Read(arguments);
  conditions.mode = options.mode;
  constexpr int kGrenadesForStars = 15;
  if (wantsStars) conditions.grenades = kGrenadesForStars;
  const auto start = [&](const std::string& scene, int seed) {
    std::shared_ptr<InputSource> player;
    if (wantsStars) {
      player = std::make_shared<StarHunter>(LimitsOf(person), seed);
    } else if (!person.empty()) {
      player = std::make_shared<Person>(LimitsOf(person), seed);
    } else if (!options.isStill) {
      player = std::make_shared<ScriptedPlayer>();
    }
    return StartLevel(scene, seed, std::move(player), conditions);
  };
  const std::vector<std::string> scenes = ChosenScenes(options.name);
  if (std::ssize(scenes) * seeds != 1) return PlayLevels(scenes, options.seed, seeds, start);
  const std::unique_ptr<Playthrough> game = start(scenes.front(), options.seed);
  const bool isOver = PlayAndTell(*game, scenes.front(), options.shots);
  const auto [empty, mean, lifetime] = game->foes().Sum();
  std::printf(
      "no living enemy in view for %.0f%% of the time, %.1f on average, each for %.1f s (median)\n",
      100 * empty, mean, lifetime);
  constexpr float kLongGap = 2;  // s
  for (const FoesInView::Gap& gap : game->foes().gaps())
    if (gap.seconds >= kLongGap)
      std::printf("  none for %.1f s from %.0f, %.0f on\n", gap.seconds, gap.from.x, gap.from.y);
  return options.isStill ? isOver : game->score().state == EGamePlay::WIN;
}

bool PlayAndTell(Playthrough& game, const std::string& title, const Shots& shots) {
  const auto start = std::chrono::steady_clock::now();
  for (long frame = 1; game.Frame() || frame < shots.to * 60L; ++frame)
    shots.Take(game.world(), frame);
  const std::chrono::duration<float> taken = std::chrono::steady_clock::now() - start;

  const Playthrough::Score& score = game.score();
  std::printf(
      "%s: %s in %.0f s, %d kills, %.0f damage taken, %d coins, %d stars"
      " (%.0f times real time, %d errors)\n",
      title.c_str(), NameOf(score.state), score.seconds, score.kills, score.damage, score.coins,
      static_cast<int>(std::ranges::count(score.stars, true)),
      game.world().levelTime() / taken.count(), Log::guardsCaught);
  if (score.state != EGamePlay::WIN)
    std::printf("he ended at %.1f, %.1f\n", score.place.x, score.place.y);
  return score.state == EGamePlay::WIN || score.state == EGamePlay::LOST;
}

}  // namespace game
