/*
 * Puts a sentry at each of nine places, standing and then sitting, and measures how long he fires
 * at a boss before he is hurt. A named boss is fought directly, while in a level an escort first
 * gets him there; Stand then watches both kinds of fight alike. PostSentries shares the watches
 * out over processes and prints them in order, and ReachesSentry asks about a single one.
 */
#include "tools/trials/PostSentries.h"

#include <cstdio>
#include <optional>
#include <vector>

#include "enemies/BaseEnemy.h"
#include "tools/BossFight.h"
#include "tools/Escort.h"
#include "tools/Playthrough.h"
#include "tools/ScriptedPlayer.h"
#include "tools/Sentry.h"
#include "tools/levels/LevelTrial.h"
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

// All places standing, and then all of them sitting.
std::shared_ptr<Sentry> SentryAt(int post, std::shared_ptr<InputSource> guide = nullptr) {
  // Spreads the nine places evenly from 0 to 1: post 4 stands at 0.5, and post 13 sits at the same
  // place.
  const float place = static_cast<float>(post % kPosts) / (kPosts - 1);
  return std::make_shared<Sentry>(place, /*sits=*/post >= kPosts, std::move(guide));
}

Watch Stand(Playthrough& game) {
  const Playthrough::Score& score = game.score();
  std::optional<Playthrough::Score> before;
  Watch watch;
  while (game.Frame()) {
    const Ref<BaseEnemy> boss = FightingBoss();
    if (!boss) continue;
    // The score runs on from the level's start, so its state at the first frame with a fighting
    // boss is kept and subtracted later.
    if (!before) before = score;
    // Time counts once the boss has lost health and stops with the sentry's first wound, so
    // walking up and waiting for the fight are left out.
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
  return Stand(*StartBoss(kind, seed, SentryAt(post), {.mode = mode}));
}

Watch StandInLevel(const std::string& scene, GameMode::Mode mode, int seed, int post) {
  // The escort and the sentry share this one guide.
  const auto guide = std::make_shared<ScriptedPlayer>();
  const auto escort = std::make_shared<Escort>(guide, SentryAt(post, guide));
  const std::unique_ptr<Playthrough> game = StartLevel(scene, seed, escort, {.mode = mode});
  game->Frame();  // the level places its boss
  return IsBossPlaced() ? Stand(*game) : Watch{};
}

}  // namespace

void PostSentries(const std::string& bossOrLevels, GameMode::Mode mode, int seed) {
  const BossKind* kind = FindBossKind(bossOrLevels);
  const std::vector<std::string> places =
      kind ? std::vector{bossOrLevels} : ChosenScenes(bossOrLevels);
  constexpr int kWatches = 2 * kPosts;
  ShareOut<Watch>(
      static_cast<int>(places.size()) * kWatches,
      [&](int job) {
        // With a named boss there is one place, so the job is the post itself. In levels, job 40
        // is place 2, post 4.
        return kind ? StandBefore(*kind, mode, seed, job)
                    : StandInLevel(places[job / kWatches], mode, seed, job % kWatches);
      },
      [&](int job, const Watch& watch) {
        // Levels without a boss, and those where the fight never began, are passed over silently.
        if (!watch.hasBegun) return;
        const int post = job % kWatches;
        std::printf("%s, %s at post %d: %s in %.0f s, %.0f damage taken, the first after %.0f s\n",
                    places[job / kWatches].c_str(), post < kPosts ? "standing" : "sitting",
                    post % kPosts, NameOf(watch.end), watch.seconds, watch.damage, watch.peace);
        std::fflush(stdout);
      });
}

bool ReachesSentry(const BossKind& kind, GameMode::Mode mode, int seed, int post) {
  return StandBefore(kind, mode, seed, post).IsReached();
}

}  // namespace game
