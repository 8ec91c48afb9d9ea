#include "tools/ScriptedPlayer.h"

#include <algorithm>

#include "core/data/LayerInt.h"
#include "enemies/BaseEnemy.h"
#include "engine/World.h"
#include "engine/physics/CharacterController.h"
#include "engine/physics/Physics.h"
#include "gameplay/GameState.h"
#include "player/PlayerMain.h"

namespace game {
namespace {

constexpr int kJump = 20;            // frames that the key is held
constexpr int kPatience = 15;        // frames without a step until he jumps
constexpr int kBored = 240;          // frames at a closed way until he turns back
constexpr int kWayBack = 180;        // frames
constexpr int kBetweenThrows = 240;  // frames
constexpr int kCrowd = 3;            // enemies
constexpr float kThrowReach = 5;     // units
constexpr float kLookAhead = 0.8f;   // units
constexpr float kDeep = 2.5f;        // units: what is lower is a pit
constexpr LayerMask kFloors =
    LayerMask::Of(LayerInt::GROUND, LayerInt::OBSTACLE, LayerInt::OBSTACLE2);

bool IsPitAhead(Vec2 place, float way) {
  return !World::Current().Get<Physics>().CastRay(place + Vec2{way * kLookAhead, 0.5f}, {0, -1},
                                                  kDeep, kFloors);
}

bool IsCrowded(Vec2 place) {
  const auto& enemies = GameManager::Instance()->ListEnemy;
  return std::count_if(enemies.begin(), enemies.end(), [place](const Ref<BaseEnemy>& enemy) {
           return enemy && enemy->HP > 0 && Distance(enemy->GetPosition(), place) < kThrowReach;
         }) >= kCrowd;
}

}  // namespace

void ScriptedPlayer::Poll(Input& input) {
  for (const Key key : {Key::X, Key::Right, Key::Left, Key::Space, Key::C})
    input.SetKey(key, false);
  if (IsGameRunning()) Steer(input);
}

void ScriptedPlayer::Steer(Input& input) {
  const PlayerMain& player = *GameManager::Instance()->player;
  const Vec2 place = player.GetPosition();
  framesWaiting_ = place.x > furthestX_ + 0.5f ? 0 : (framesWaiting_ + 1) % (kBored + kWayBack);
  if (framesWaiting_ == 0) furthestX_ = std::max(furthestX_, place.x);
  const bool goesBack = framesWaiting_ >= kBored;
  input.SetKey(goesBack ? Key::Left : Key::Right, true);
  input.SetKey(Key::X, true);

  const bool mustJump = IsStuck(place.x) || IsPitAhead(place, goesBack ? -1 : 1);
  if (--jumpFrames_ <= 0 && mustJump && player._controller->isGrounded()) jumpFrames_ = kJump;
  input.SetKey(Key::Space, jumpFrames_ > 0);

  if (--throwFrames_ > 0 || !IsCrowded(place)) return;
  throwFrames_ = kBetweenThrows;
  input.SetKey(Key::C, true);
}

bool ScriptedPlayer::IsStuck(float x) {
  framesStuck_ = std::abs(x - std::exchange(lastX_, x)) > 0.01f ? 0 : framesStuck_ + 1;
  return framesStuck_ >= kPatience;
}

}  // namespace game
