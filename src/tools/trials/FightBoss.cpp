/*
 * Reads all options of the boss trials before anything runs, then takes one of three ways:
 * sentries at posts, a weighing over many seeds, or a single fight that is played and told. The
 * posts come first, so with "--posts" the number of seeds has no effect.
 */
#include "tools/trials/FightBoss.h"

#include <cstdio>
#include <stdexcept>

#include "bosses/frame/BossFrame.h"
#include "tools/BossFight.h"
#include "tools/Playthrough.h"
#include "tools/ScriptedPlayer.h"
#include "tools/levels/LevelTrial.h"
#include "tools/trials/Arguments.h"
#include "tools/trials/PlayLevel.h"
#include "tools/trials/PostSentries.h"
#include "tools/trials/Shots.h"
#include "tools/trials/WeighBosses.h"

namespace game {
namespace {

const BossKind& Find(std::string_view title) {
  if (const BossKind* kind = FindBossKind(title)) return *kind;
  std::string names;
  for (const BossKind& kind : BossKinds()) names += Text(' ', kind.Title());
  // The message lists every known title, so a typing mistake can be put right at once.
  throw std::invalid_argument(Text("there is no boss ", title, ", but there are", names));
}

}  // namespace

bool FightBoss(Arguments& arguments) {
  const bool isAtPosts = arguments.Flag("--posts");
  const int seeds = arguments.Number("--seeds", 0);
  const Limits* person = arguments.Person();
  const GameMode::Mode mode = arguments.Mode();
  const int seed = arguments.Number("--seed", 1);
  const bool isStill = arguments.Flag("--still");
  const Shots shots = Shots::Read(arguments);
  const std::string name = arguments.Word("");
  arguments.Finish();
  // The comma makes the result true, whatever the call gives back.
  if (isAtPosts) return PostSentries(name, mode, seed), true;
  // The default of 0 seeds leads on to the single fight; even "--seeds 1" is a weighing.
  if (seeds > 0) return WeighBosses(name, mode, seed, seeds, person);

  const auto player = isStill ? nullptr : std::make_shared<ScriptedPlayer>();
  const std::unique_ptr<Playthrough> game = StartBoss(Find(name), seed, player, {.mode = mode});
  const bool isOver = PlayAndTell(*game, name, shots);
  // The boss may be gone or dead by now, and then there is nothing to tell. With 250 of 1000
  // health left it prints 25%.
  if (const Ref<BossFrame> boss = BossOfScene(); boss && !boss->IsDead())
    std::printf("the boss has %.0f%% of its health left\n", 100 * boss->HP / boss->MaxHP());
  return isOver;
}

}  // namespace game
