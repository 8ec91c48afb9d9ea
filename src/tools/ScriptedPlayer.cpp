#include "tools/ScriptedPlayer.h"

#include <algorithm>

#include "core/data/Floors.h"
#include "core/data/LayerInt.h"
#include "enemies/BaseEnemy.h"
#include "engine/World.h"
#include "engine/physics/CharacterController.h"
#include "engine/physics/Physics.h"
#include "gameplay/GameState.h"
#include "level/InLevel.h"
#include "level/camera/Arena.h"
#include "level/camera/CameraController.h"
#include "player/PlayerInput.h"
#include "player/PlayerMain.h"
#include "player/PlayerSpine.h"
#include "tools/BossFight.h"

namespace game {
namespace {

constexpr int kJump = 20;            // frames that the key is held
constexpr int kPatience = 15;        // frames without a step until he jumps
constexpr int kBored = 240;          // frames at a closed way until he turns back
constexpr int kWinning = 40;         // frames after a hit
constexpr int kBetweenThrows = 240;  // frames
constexpr int kReckless = 90;        // frames
constexpr float kBossDistance = 7;   // units
constexpr float kRoom = 1.2f;        // units that he keeps from the edge, and that he strays
constexpr float kThrowReach = 5;     // units
constexpr float kLookAhead = 0.8f;   // units
constexpr float kDeep = 2.5f;        // units: what is lower is a pit

bool IsPitAhead(Vec2 place, float way) {
  return !GroundBelow(place + Vec2{way * kLookAhead, 0.5f}, kDeep, kFloors);
}

bool IsCrowded(Vec2 place, int crowd) {
  const auto& enemies = Game().ListEnemy;
  return std::count_if(enemies.begin(), enemies.end(), [place](const Ref<BaseEnemy>& enemy) {
           return enemy && enemy->HP > 0 && Distance(enemy->GetPosition(), place) < kThrowReach;
         }) >= crowd;
}

}  // namespace

void ScriptedPlayer::Poll(Input& input) {
  if (IsGameRunning()) return Steer(input);
  for (const Key key : {Key::X, Key::Right, Key::Left, Key::Down, Key::Space, Key::C})
    Press(input, key, false);
}

void ScriptedPlayer::Steer(Input& input) {
  const PlayerMain& player = LocalSoldier();
  const Ref<BaseEnemy> boss = FightingBoss();
  const Dodger::Move wish = Wish(player, boss);
  Dodger::Move move = dodger_.Choose(player, wish, /*isInHurry=*/!boss);
  const bool flies = Game().isJetpackMode;
  const bool isCommitted = flies || (pathfinder_.isLeaping() && !player._controller->isGrounded());
  if (!boss && (isCommitted || IsImpatient(move != wish))) move = wish;
  move = React(wish, move);

  Press(input, Key::Left, move.way < 0);
  Press(input, Key::Right, move.way > 0);
  Press(input, Key::Down, move.sits);
  // With the trigger held he would walk backwards, and slowly.
  const bool isBackwards = move.way != 0 && (move.way < 0) != player._PlayerSpine->FlipX();
  Press(input, Key::X, !(isBackwards && move != wish));
  if (--jumpFrames_ < 0 && move.jumps && player._controller->isGrounded()) jumpFrames_ = kJump;
  // What was pressed with an empty tank, or before he fell, must be pressed anew.
  const bool isIgnored = input.IsHeld(Key::Space) && !player._PlayerInput->isPressJump;
  Press(input, Key::Space, flies ? move.jumps && !isIgnored : jumpFrames_ > 0);

  const Vec2 place = player.GetPosition();
  const bool isWorthIt =
      boss ? Distance(boss->GetPosition(), place) < kThrowReach : IsCrowded(place, crowd_);
  const bool throws = --throwFrames_ <= 0 && isWorthIt;
  if (throws) throwFrames_ = kBetweenThrows;
  Press(input, Key::C, throws);
}

Dodger::Move ScriptedPlayer::Wish(const PlayerMain& player, const Ref<BaseEnemy>& boss) {
  return boss ? FaceBoss(player, *boss) : GoOn(player);
}

Dodger::Move ScriptedPlayer::GoOn(const PlayerMain& player) {
  Dodger::Move move = pathfinder_.Choose(player);
  if (IsWinningFromHere(player)) return {};
  move.jumps |= IsStuck(player.GetPosition().x) && move.way != 0;
  return move;
}

// On firm ground he stays to shoot those who are near, as long as that does them harm.
bool ScriptedPlayer::IsWinningFromHere(const PlayerMain& player) {
  const GameManager& game = Game();
  float health = 0;
  for (const Ref<BaseEnemy>& enemy : game.ListEnemy)
    if (enemy && enemy->isInCamera && enemy->HP > 0 &&
        Distance(enemy->GetPosition(), player.GetPosition()) < kBossDistance)
      health += enemy->HP;
  framesWinning_ = health < std::exchange(healthNear_, health) ? kWinning : framesWinning_ - 1;
  return framesWinning_ > 0 && health > 0 && !game.isJetpackMode &&
         player._controller->isGrounded() &&
         GroundBelow(player.Origin(), 1, LayerMask::Of(LayerInt::GROUND));
}

// He keeps his distance on the side that has more room, and gets over what stops his bullets.
Dodger::Move ScriptedPlayer::FaceBoss(const PlayerMain& player, const BaseEnemy& boss) {
  const auto [min, max] = Arena::Bounds();
  const Vec2 place = player.GetPosition();
  const float bossX = boss.GetPosition().x;
  const auto spotOn = [&](float side) {
    return std::clamp(bossX + side * kBossDistance, min.x + kRoom, max.x - kRoom);
  };
  const float side = place.x < bossX ? -1 : 1;
  const bool isCornered = std::abs(spotOn(side) - bossX) < kBossDistance / 3;
  const float toSpot = spotOn(isCornered ? -side : side) - place.x;

  const Vec2 shot = boss.Origin() - player.Origin();
  const auto cover = World::Current().Get<Physics>().CastRay(player.Origin(), shot, shot.Length(),
                                                             LayerMask::Of(LayerInt::OBSTACLE2));
  const float toGo = cover ? shot.x : std::abs(toSpot) > kRoom ? toSpot : 0;
  const int way = (toGo > 0) - (toGo < 0);
  if (way == 0) return {};
  return {.way = way, .jumps = IsStuck(place.x) || IsPitAhead(place, static_cast<float>(way))};
}

// A danger that never goes away must be run through.
bool ScriptedPlayer::IsImpatient(bool isHeldBack) {
  framesHeldBack_ = isHeldBack ? framesHeldBack_ + 2 : std::max(framesHeldBack_ - 1, 0);
  if (framesHeldBack_ > 2 * kBored) {
    framesHeldBack_ = 0;
    recklessFrames_ = kReckless;
  }
  return recklessFrames_ > 0 && recklessFrames_-- > 0;
}

bool ScriptedPlayer::IsStuck(float x) {
  framesStuck_ = std::abs(x - std::exchange(lastX_, x)) > 0.01f ? 0 : framesStuck_ + 1;
  return framesStuck_ >= kPatience;
}

}  // namespace game
