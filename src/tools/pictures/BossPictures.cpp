// Each boss in its entrance, in each of its attacks, and at its death.
#include <set>
#include <stdexcept>

#include "bosses/frame/BossFrame.h"
#include "bosses/parts/Flight.h"
#include "gameplay/GameState.h"
#include "level/InLevel.h"
#include "player/PlayerMain.h"
#include "tools/BossFight.h"
#include "tools/ScriptedPlayer.h"
#include "tools/Session.h"
#include "tools/pictures/Album.h"

namespace game {
namespace {

constexpr float kLongestFight = 180;   // s
constexpr float kIntoEntrance = 2.4f;  // s
constexpr float kWellInView = 2;       // units
constexpr float kIntoAttack = 0.55f;   // of its clip
constexpr float kIntoDeath = 0.9f;     // s

// True from 55 % of the clip on track 0 to the end of the attack, so for many frames in a row: a
// clip of 2 s counts from 1.1 s.
bool IsAmidAttack(const BossFrame& boss) {
  const Ref<TrackEntry> entry = boss.skeletonAnimation->Entry(0);
  return boss.isChangeState && boss.stateNow().role == BossState::kAttack && entry &&
         entry->time() >= kIntoAttack * entry->clip().seconds;
}

// Plays one whole fight with a scripted player and takes pictures on the way. Throws if the fight
// does not begin or the boss outlives the time limit.
void ShootBoss(const BossKind& kind, const std::filesystem::path& folder) {
  Session game;
  const auto shoot = [&](std::string_view moment) {
    game.Shoot(folder / Text(kind.Title(), "-", moment, ".png"));
  };
  PrepareBossFight(kind);
  game.Start(kind.scene);
  game.HandOver(std::make_shared<ScriptedPlayer>());
  if (!game.WaitUntil([] { return IsGameRunning() && BossOfScene(); }))
    throw std::runtime_error(Text(kind.name, " does not begin"));
  LocalSoldier().isBatTu = true;
  const Ref<BossFrame> boss = BossOfScene();
  game.Wait(kIntoEntrance);
  // The result is not checked: if the boss does not come into view in time, the picture is taken
  // all the same.
  game.WaitUntil([&] { return flight::Sky(kWellInView).Contains(boss->Origin()); });
  shoot("entrance");

  std::set<int> shown;
  const auto watch = [&] {
    // A state is noted only once it is amid its attack, so an earlier look does not use up its
    // single picture.
    if (IsAmidAttack(*boss) && shown.insert(boss->stateNumber()).second)
      shoot(boss->stateNow().clip);
    return boss->IsDead();
  };
  // The condition itself takes the pictures, as it is asked again and again until the boss is
  // dead.
  if (!game.WaitUntil(watch, kLongestFight)) throw std::runtime_error(Text(kind.name, " lives on"));
  game.Wait(kIntoDeath);
  shoot("death");
}

}  // namespace

void BossPictures(Album& album) {
  // The sitting keeps a reference to the kind, so the list must outlive the album.
  for (const BossKind& kind : BossKinds())
    album.push_back({std::string(kind.Title()),
                     [&kind](const std::filesystem::path& folder) { ShootBoss(kind, folder); }});
}

}  // namespace game
