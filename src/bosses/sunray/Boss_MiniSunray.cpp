/*
 * Runs one spark through hiding, flying out from the boss, hovering and dashing through the
 * player's place. A flag calls it out of IDLE; OnAttak then fixes both the hover point and the end
 * of the dash, and OnUpdate flies to one after the other.
 */
#include "bosses/sunray/Boss_MiniSunray.h"

#include <algorithm>

#include "bosses/parts/Flight.h"
#include "enemies/boxes/AttackBox.h"
#include "engine/Random.h"
#include "gameplay/GameManager.h"
#include "level/InLevel.h"
#include "player/PlayerMain.h"

namespace game {
namespace {

constexpr float kTowardPlayer = 0.3f;  // of the way, where it hovers
constexpr float kAside = 2;            // units
constexpr float kHoversAbove = 0.8f;   // units over the ground, as he must see it before it dashes
constexpr float kDashLength = 3;       // times the way to the player
constexpr float kHoverSpin = 0.5f;
constexpr float kDashSpin = 3;

}  // namespace

void Boss_MiniSunray::Init() {
  BossCompanion::Init();
  OnIdle();
}

void Boss_MiniSunray::OnUpdate(float deltaTime) {
  // Taken and cleared before the state is looked at, so that a call during an attack does not wait
  // for the next rest.
  const bool isCalled = std::exchange(triggerMiniAttack, false);
  if (bossState == MiniSunrayState::IDLE) {
    if (isCalled) OnAttak();
    return;
  }
  flight::MoveToward(object(), targetRun_, moveSpeedPercent * cacheEnemy->Speed * deltaTime);
  if (!flight::ReachedToTarget(GetPosition(), targetRun_)) return;
  // Below 0 the hover is already over, so this arrival is the end of the dash.
  if (timerLeft_ < 0) return OnIdle();
  if ((timerLeft_ -= deltaTime) >= 0) return;
  targetRun_ = dashEnd_;
  skeletonAnimation->Entry(0)->timeScale = kDashSpin;
}

void Boss_MiniSunray::OnIdle() {
  bossState = MiniSunrayState::IDLE;
  skeletonAnimation->color.a = 0;
  Attack_Box->Deactive();
}

void Boss_MiniSunray::OnAttak() {
  bossState = MiniSunrayState::ATTACK;
  const Vec2 master = bigBossTransform->position();
  const Vec2 player = flight::SeenPlayer();
  object().SetPosition(master);
  targetRun_ = Lerp(master, player, kTowardPlayer) + kAside * DirectionOf(angle);
  const float ground = LocalSoldier().LastPosIsGrounded.y;
  targetRun_.y = std::max(targetRun_.y, ground + kHoversAbove);
  // Aimed before the hover, so he has time to step aside. Without the scatter, a hover at x 3 and
  // a player at x 5 give 3 + 3 * 2 = 9.
  dashEnd_ = Lerp(targetRun_, player + Vec2{RandomReal(-1, 1), RandomReal(-1, 1)}, kDashLength);
  timerLeft_ = timer;
  skeletonAnimation->color.a = 1;
  skeletonAnimation->Play(0, skeletonAnimation->data->clips.at(0), /*isLooping=*/true)->timeScale =
      kHoverSpin;
  Attack_Box->Active(damagePercent * cacheEnemy->Damage, /*oneHit=*/true);
}

}  // namespace game
