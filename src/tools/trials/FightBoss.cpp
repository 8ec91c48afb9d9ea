#include "tools/trials/FightBoss.h"

#include <cstdio>
#include <stdexcept>

#include "bosses/frame/BossFrame.h"
#include "tools/BossFight.h"
#include "tools/Playthrough.h"
#include "tools/ScriptedPlayer.h"
#include "tools/trials/Arguments.h"
#include "tools/trials/PlayLevel.h"
#include "tools/trials/PostSentries.h"
#include "tools/trials/WeighBosses.h"

namespace game {
namespace {

const BossKind& Find(std::string_view title) {
  if (const BossKind* kind = FindBossKind(title)) return *kind;
  throw std::invalid_argument(Text("there is no boss ", title));
}

}  // namespace

bool FightBoss(Arguments& arguments) {
  const bool isAtPosts = arguments.Flag("--posts");
  const int seeds = arguments.Number("--seeds", 0);
  const std::string person = arguments.Value("--as");
  const auto [mode, seed, isStill, shots, name] = FightOptions::Read(arguments);
  if (isAtPosts) return PostSentries(name, mode, seed);
  if (seeds > 0) return WeighBosses(name, mode, seed, seeds, person);
  const BossKind& kind = Find(name);

  Playthrough game(seed, isStill ? nullptr : std::make_shared<ScriptedPlayer>());
  PrepareBossFight(kind, mode);
  game.Start(std::string(kind.scene));
  const bool isOver = PlayAndTell(game, name, shots);
  if (const Ref<BossFrame> boss = BossOfScene(); boss && !boss->IsDead())
    std::printf("the boss has %.0f%% of its health left\n", 100 * boss->HP / boss->MaxHP());
  return isOver;
}

}  // namespace game
