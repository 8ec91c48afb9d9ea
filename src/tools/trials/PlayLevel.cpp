/*
 * Reads the options of a trial into fight conditions and a choice of player, then plays either one
 * fight with a detailed report or a whole table of them through PlayLevels. Both ways start their
 * games with the same local function, so a seed gets the same player and conditions in either. The
 * options are all read before Finish is called, and only then is --stars checked against the
 * person it needs.
 */
#include "tools/trials/PlayLevel.h"

#include <algorithm>
#include <chrono>
#include <cstdio>
#include <optional>
#include <stdexcept>
#include <string_view>

#include "engine/LoggedErrors.h"
#include "tools/Person.h"
#include "tools/Playthrough.h"
#include "tools/StarHunter.h"
#include "tools/levels/LevelTrial.h"
#include "tools/trials/Arguments.h"
#include "tools/trials/PlayLevels.h"
#include "tools/trials/Shots.h"

namespace game {
namespace {

constexpr int kGrenadesForStars = 15;

std::optional<EControl> ReadThumbs(Arguments& arguments) {
  // The letter is checked even without --thumbs, so a wrong one is refused either way. Its place
  // in kLayouts becomes the enum's value: the default C gives 2.
  const std::string layout = arguments.Value("--controls", "C");
  constexpr std::string_view kLayouts = "ABC";
  if (layout.size() != 1 || kLayouts.find(layout[0]) == std::string_view::npos)
    throw std::invalid_argument(Text("there are no controls ", layout));
  if (!arguments.Flag("--thumbs")) return {};
  return static_cast<EControl>(kLayouts.find(layout[0]));
}

void TellOfFoes(const FoesInView& foes) {
  constexpr float kLongGap = 2;  // s
  const auto [empty, mean, lifetime] = foes.Sum();
  std::printf(
      "no living enemy in view for %.0f%% of the time, %.1f on average, each for %.1f s (median)\n",
      100 * empty, mean, lifetime);
  for (const FoesInView::Gap& gap : foes.gaps())
    if (gap.seconds >= kLongGap)
      std::printf("  none for %.1f s from %.0f, %.0f on\n", gap.seconds, gap.from.x, gap.from.y);
}

}  // namespace

bool PlayLevel(Arguments& arguments) {
  Conditions conditions = arguments.OfFight();
  conditions.ahead = arguments.Number("--ahead", 0);
  conditions.thumbsOn = ReadThumbs(arguments);
  const Limits* person = arguments.Person();
  const bool wantsStars = arguments.Flag("--stars");
  const bool isStill = arguments.Flag("--still");
  const int firstSeed = arguments.Number("--seed", 1);
  const int seeds = arguments.Number("--seeds", 1);
  const Shots shots = Shots::Read(arguments);
  const std::vector<std::string> scenes = ChosenScenes(arguments.Word(""));
  arguments.Finish();
  if (wantsStars && !person) throw std::invalid_argument("--stars needs somebody: --as");
  if (wantsStars) conditions.grenades = kGrenadesForStars;

  const auto start = [&](const std::string& scene, int seed) {
    std::shared_ptr<InputSource> player;
    if (wantsStars) {
      player = std::make_shared<StarHunter>(*person, seed);
    } else if (!isStill) {
      player = MakePlayer(person, seed);
    }
    return StartLevel(scene, seed, std::move(player), conditions);
  };
  // Just one scene with one seed gets the detailed report; 1 scene with 3 seeds, or 3 scenes with
  // 1, goes to the table.
  if (std::ssize(scenes) * seeds != 1) return PlayLevels(scenes, firstSeed, seeds, start);
  const std::unique_ptr<Playthrough> game = start(scenes.front(), firstSeed);
  const bool isOver = PlayAndTell(*game, scenes.front(), shots);
  TellOfFoes(game->foes());
  // Somebody who stands still passes if the level ends at all, won or lost; a player has to win.
  return isStill ? isOver : game->score().state == EGamePlay::WIN;
}

bool PlayAndTell(Playthrough& game, const std::string& title, const Shots& shots) {
  const auto start = std::chrono::steady_clock::now();
  // Frame comes first in the condition, so the game steps on after its end while pictures are
  // still due. With shots.to at 5 the loop lasts at least to frame 300.
  for (long frame = 1; game.Frame() || frame < shots.to * 60L; ++frame)
    shots.Take(game.world(), frame);
  const std::chrono::duration<float> taken = std::chrono::steady_clock::now() - start;

  const Playthrough::Score& score = game.score();
  std::printf(
      "%s: %s in %.0f s, %d kills, %.0f damage taken, %d coins, %d stars"
      " (%.0f times real time, %d errors)\n",
      title.c_str(), NameOf(score.state), score.seconds, score.kills, score.damage, score.coins,
      static_cast<int>(std::ranges::count(score.stars, true)),
      game.world().levelTime() / taken.count(), loggedErrors);
  if (score.state != EGamePlay::WIN)
    std::printf("he ended at %.1f, %.1f\n", score.place.x, score.place.y);
  return score.state == EGamePlay::WIN || score.state == EGamePlay::LOST;
}

}  // namespace game
