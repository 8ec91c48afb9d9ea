/*
 * Wraps another InputSource and spoils its play: on each Poll it first deals with revives, then
 * may kill the soldier, and then either sends him back, lets the player play, or overrides the
 * player's keys for a rush. The zones of a level are looked up once it runs, and each is used up
 * by the death before it. Chance comes from one seeded Random, so the order of the draws is part
 * of what a seed means.
 */
#include "tools/levels/Mishaps.h"

#include <cmath>

#include "engine/World.h"
#include "engine/camera/CameraZone.h"
#include "gameplay/GameState.h"
#include "level/InLevel.h"
#include "level/camera/CustomTriggerBoundary.h"
#include "level/camera/SwitchDirectionCamera.h"
#include "level/gates/StopGateCampaign.h"
#include "level/scripts/PreGameOverEnd.h"
#include "level/scripts/PreGameOverStart.h"
#include "player/PlayerMain.h"
#include "tools/levels/LevelTrial.h"

namespace game {
namespace {

constexpr float kBetweenDeaths = 40;  // s, on average
constexpr float kBetweenTurns = 20;
constexpr float kLongestWayBack = 3;  // s
constexpr float kBetweenRushes = 30;
constexpr float kLongestRush = 12;
constexpr float kNearest = 0.3f;  // units before a zone
constexpr float kFurthest = 5;
constexpr float kSameHeight = 6;

// The fold goes through the kinds in the order given. FindZones draws a distance for each place in
// that order, so reordering the kinds changes what a seed does.
template <class... Kinds>
std::vector<Vec2> PlacesOf() {
  std::vector<Vec2> places;
  const auto add = [&places](const auto& zones) {
    for (const auto& zone : zones) places.push_back(zone->object().position());
  };
  (add(World::Current().FindAll<Kinds>()), ...);
  return places;
}

}  // namespace

Mishaps::Mishaps(std::shared_ptr<InputSource> player, std::uint64_t seed)
    : player_(std::move(player)), random_(seed) {}

void Mishaps::Poll(Input& input) {
  const Ref<GameManager>& game = GameManager::Instance();
  KeepSoldierGoing();
  const bool isPlaying = IsGameRunning() && !World::Current().isPlayHeld;
  if (isPlaying && level_ != game) {
    level_ = game;
    FindZones();
  }
  // IsTimeToDie has to stand last: it strikes off zones, and one passed while he is protected or
  // being rescued would be lost without a death.
  if (isPlaying && !game->isRescue && !LocalSoldier().IsProteced && IsTimeToDie())
    KillOutright(LocalSoldier());
  if (isPlaying && framesBack_ == 0 && Happens(kBetweenTurns))
    framesBack_ = RandomFrames(kLongestWayBack);
  if (isPlaying && framesOfRush_ == 0 && Happens(kBetweenRushes))
    framesOfRush_ = RandomFrames(kLongestRush);
  const auto goOnly = [&input](Key way) {
    for (const Key key : {Key::Left, Key::Right, Key::Down, Key::X, Key::C})
      input.SetKey(key, key == way);
  };
  // The way back comes before a rush, whose frames stand still meanwhile. The player isn't asked
  // at all, so Space must be let go here.
  if (isPlaying && framesBack_ > 0) {
    --framesBack_;
    input.SetKey(Key::Space, false);
    return goOnly(Key::Left);
  }
  // The player is asked first and then overruled. goOnly leaves Space alone, so in a rush he still
  // has the player's Space.
  if (player_) player_->Poll(input);
  if (!isPlaying || framesOfRush_ == 0) return;
  --framesOfRush_;
  goOnly(Key::Right);
}

void Mishaps::FindZones() {
  zones_.clear();
  for (const Vec2 place : PlacesOf<CameraZone, CustomTriggerBoundary, SwitchDirectionCamera,
                                   StopGateCampaign, PreGameOverStart, PreGameOverEnd>())
    zones_.push_back({place, random_.Real(kNearest, kFurthest)});
}

// Of zones that lie close together, one costs him his life.
bool Mishaps::IsTimeToDie() {
  const Vec2 place = LocalSoldier().GetPosition();
  // The distance counts on both sides: with diesBefore = 2, a zone at x = 50 strikes between 48
  // and 52. Its removal lets him pass after the revive.
  const bool isBeforeZone = std::erase_if(zones_, [place](const Zone& zone) {
                              return std::abs(zone.place.x - place.x) < zone.diesBefore &&
                                     std::abs(zone.place.y - place.y) < kSameHeight;
                            }) > 0;
  return isBeforeZone || Happens(kBetweenDeaths);
}

// One draw a frame: with frames of 1/60 s and every = 20, the chance is 1 in 1200, which comes to
// once in 20 s on average.
bool Mishaps::Happens(float every) { return random_.Real(0, every) < kFrameTime; }

// Rounds down, so a draw shorter than a frame gives 0 and the mishap doesn't take place.
int Mishaps::RandomFrames(float mostSeconds) {
  return static_cast<int>(random_.Real(0, mostSeconds) / kFrameTime);
}

}  // namespace game
