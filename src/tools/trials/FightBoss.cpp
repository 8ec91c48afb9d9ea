#include "tools/trials/FightBoss.h"

#include <cstdio>
#include <stdexcept>

#include "bosses/frame/BossFrame.h"
#include "tools/BossFight.h"
#include "tools/Playthrough.h"
#include "tools/ScriptedPlayer.h"
#include "tools/trials/PlayLevel.h"

namespace game {

bool FightBoss(Arguments& arguments) {
  const auto [mode, seed, isStill, shots, name] = FightOptions::Read(arguments);
  const BossKind* kind = FindBossKind(name);
  if (!kind) throw std::invalid_argument(Text("there is no boss ", name));

  Playthrough game(seed, isStill ? nullptr : std::make_shared<ScriptedPlayer>());
  PrepareBossFight(*kind, mode);
  game.Start(std::string(kind->scene));
  const bool isOver = PlayAndTell(game, name, shots);
  if (const Ref<BossFrame> boss = BossOfScene(); boss && !boss->IsDead())
    std::printf("the boss has %.0f%% of its health left\n", 100 * boss->HP / boss->MaxHP());
  return isOver;
}

}  // namespace game
