#include "tools/trials/FightBoss.h"

#include <cstdio>
#include <stdexcept>

#include "bosses/frame/BossFrame.h"
#include "tools/BossFight.h"
#include "tools/Playthrough.h"
#include "tools/ScriptedPlayer.h"
#include "tools/Sentry.h"
#include "tools/trials/Arguments.h"
#include "tools/trials/PlayLevel.h"

namespace game {
namespace {

bool ReachesSentries(const BossKind& kind, GameMode::Mode mode, int seed) {
  std::printf("%s\n", std::string(kind.Title()).c_str());
  int reached = 0;
  for (int post = 0; post < kPosts; ++post) reached += ReachesSentry(kind, mode, seed, post);
  return reached == kPosts;
}

const BossKind& Find(std::string_view title) {
  if (const BossKind* kind = FindBossKind(title)) return *kind;
  throw std::invalid_argument(Text("there is no boss ", title));
}

}  // namespace

bool ReachesSentry(const BossKind& kind, GameMode::Mode mode, int seed, int post) {
  constexpr float kLongestPeace = 10;  // s of his fire before he is hurt
  Playthrough game(seed, std::make_shared<Sentry>(static_cast<float>(post) / (kPosts - 1)));
  PrepareBossFight(kind, mode);
  game.Start(std::string(kind.scene));
  const Playthrough::Score& score = game.score();
  float peace = 0;
  while (game.Frame()) {
    const Ref<BossFrame> boss = BossOfScene();
    if (score.damage == 0 && boss && boss->HP < boss->MaxHP()) peace += kFrameTime;
  }
  const bool hasLost = score.state == EGamePlay::LOST;
  std::printf("  post %d: %s in %.0f s, %.0f damage taken, the first after %.0f s of his fire\n",
              post, hasLost ? "lost" : "NOT LOST", score.seconds, score.damage, peace);
  return hasLost || peace <= kLongestPeace;
}

bool FightBoss(Arguments& arguments) {
  const bool isAtPosts = arguments.Flag("--posts");
  const auto [mode, seed, isStill, shots, name] = FightOptions::Read(arguments);
  const BossKind& kind = Find(name);
  if (isAtPosts) return ReachesSentries(kind, mode, seed);

  Playthrough game(seed, isStill ? nullptr : std::make_shared<ScriptedPlayer>());
  PrepareBossFight(kind, mode);
  game.Start(std::string(kind.scene));
  const bool isOver = PlayAndTell(game, name, shots);
  if (const Ref<BossFrame> boss = BossOfScene(); boss && !boss->IsDead())
    std::printf("the boss has %.0f%% of its health left\n", 100 * boss->HP / boss->MaxHP());
  return isOver;
}

}  // namespace game
