#include "tools/trials/PostSentries.h"

#include <cstdio>
#include <optional>
#include <vector>

#include "bosses/BossManager.h"
#include "gameplay/GameManager.h"
#include "tools/BossFight.h"
#include "tools/Playthrough.h"
#include "tools/ScriptedPlayer.h"
#include "tools/Sentry.h"
#include "tools/levels/LevelTrial.h"
#include "tools/trials/PlayLevel.h"
#include "tools/trials/ShareOut.h"

namespace game {
namespace {

constexpr int kPosts = 9;
constexpr float kLongestPeace = 10;  // s of his fire before he is hurt

struct Watch {
  bool hasBegun = false;
  EGamePlay end = EGamePlay::NONE;
  float seconds = 0, damage = 0;
  float peace = 0;  // s of his fire until the first wound

  bool IsReached() const { return end == EGamePlay::LOST || peace <= kLongestPeace; }
};

float PlaceOf(int post) { return static_cast<float>(post) / (kPosts - 1); }

Watch Stand(Playthrough& game) {
  const Playthrough::Score& score = game.score();
  std::optional<Playthrough::Score> before;
  Watch watch;
  while (game.Frame()) {
    const Ref<BaseEnemy> boss = FightingBoss();
    if (!boss) continue;
    if (!before) before = score;
    if (score.damage == before->damage && boss->HP < boss->cacheEnemy->HP)
      watch.peace += kFrameTime;
  }
  if (!before) return watch;
  watch.hasBegun = true;
  watch.end = score.state;
  watch.seconds = score.seconds - before->seconds;
  watch.damage = score.damage - before->damage;
  return watch;
}

Watch StandBefore(const BossKind& kind, GameMode::Mode mode, int seed, int post) {
  Playthrough game(seed, std::make_shared<Sentry>(PlaceOf(post)));
  PrepareBossFight(kind, mode);
  game.Start(std::string(kind.scene));
  return Stand(game);
}

Watch StandInLevel(const std::string& scene, GameMode::Mode mode, int seed, int post) {
  const auto sentry = std::make_shared<Sentry>(PlaceOf(post), std::make_shared<ScriptedPlayer>());
  const std::unique_ptr<Playthrough> game = StartLevel(scene, seed, sentry, {.mode = mode});
  game->Frame();  // the level places its boss
  const BossManager& bosses = *GameManager::Instance()->bossManager;
  return bosses.Boss || bosses.Boss32 ? Stand(*game) : Watch{};
}

}  // namespace

bool PostSentries(const std::string& bossOrLevels, GameMode::Mode mode, int seed) {
  const BossKind* kind = FindBossKind(bossOrLevels);
  const std::vector<std::string> places =
      kind ? std::vector{bossOrLevels} : ChosenScenes(bossOrLevels);
  bool isSound = true;
  int wins = 0;
  ShareOut<Watch>(
      static_cast<int>(places.size()) * kPosts,
      [&](int job) {
        return kind ? StandBefore(*kind, mode, seed, job)
                    : StandInLevel(places[job / kPosts], mode, seed, job % kPosts);
      },
      [&](int job, const Watch& watch) {
        const int post = job % kPosts;
        if (post == 0) wins = 0;
        if (!watch.hasBegun) return;
        wins += watch.end == EGamePlay::WIN;
        isSound &= watch.IsReached() && wins <= kPosts / 2;
        std::printf("%s, post %d: %s in %.0f s, %.0f damage taken, the first after %.0f s%s\n",
                    places[job / kPosts].c_str(), post, NameOf(watch.end), watch.seconds,
                    watch.damage, watch.peace, watch.IsReached() ? "" : ": LEFT IN PEACE");
        if (post == kPosts - 1 && wins > kPosts / 2) std::printf("  STANDING WINS\n");
        std::fflush(stdout);
      });
  return isSound;
}

bool ReachesSentry(const BossKind& kind, GameMode::Mode mode, int seed, int post) {
  return StandBefore(kind, mode, seed, post).IsReached();
}

}  // namespace game
