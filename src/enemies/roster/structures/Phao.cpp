/*
 * Drives a cannon by its own animations: a finished clip leads through OnComplete to ChangeState,
 * which picks the next one, and events inside the attack clips fire the weapons in OnEvent.
 * EachFrame initialises it on the first frame of play and lists it as a target only while it is in
 * view.
 */
#include "enemies/roster/structures/Phao.h"

#include "enemies/machinery/Battlefield.h"
#include "engine/physics/Collider.h"
#include "fx/FxManager.h"
#include "gameplay/GameState.h"
#include "level/camera/CameraController.h"
#include "weapons/projectiles/BulletAnim.h"
#include "weapons/projectiles/BulletManager.h"

namespace game {
namespace {

using namespace battlefield;

enum Track { kBody, kHit };
constexpr Vec2 kLeft{-1, 0};
constexpr float kNear = 5;            // units: from here on only rockets
constexpr float kShellPace = 5;       // times the speed of its table
constexpr float kRocketDelay = 0.5f;  // s until a rocket hunts

}  // namespace

void Phao::Init() {
  BeginLife(Level);
  gunBone_ = skeletonAnimation->FindBone(gunbone);
  Enter(EState::Idle);
}

void Phao::EachFrame() {
  if (State == DIE || !IsGameRunning()) return;
  if (!isInit) Init();
  SetListed(*this, isInCamera);
}

void Phao::Enter(EState state) {
  state_ = state;
  PlayAnim(static_cast<int>(state), kBody);
}

void Phao::OnComplete(int state) {
  // The hit clip's number never equals state_, so its end does not disturb the attack cycle, and
  // the death clip has no successor.
  if (EState{state} == state_ && state_ != EState::Die) ChangeState();
}

void Phao::ChangeState() {
  // Each attack is followed by an idle clip, and idling repeats while out of view.
  if (state_ != EState::Idle || !isInCamera || !IsGameRunning()) return Enter(EState::Idle);
  // The difference is signed: a player 4 units to the left is near, and so is one anywhere to the
  // right.
  const bool isNear = GetPosition().x - PlayerPosition().x < kNear;
  Enter(isNear || RandomUpTo(0, 1) == 1 ? EState::Attack2 : EState::Attack1);
}

void Phao::OnEvent(const std::string& name) {
  BulletManager& bullets = *Game().bulletManager;
  if (name == "attack-1") {
    bullets.CreateBulletAnim(ETypeBullet::BOSS_1_2, gunBone_.position(), kLeft, cacheEnemy->Damage,
                             cacheEnemy->Speed * kShellPace);
    LevelCamera().Shake(CameraController::BulletPlayer);
  } else if (name == "attack-2") {
    bullets.CreateRocketBossType1(PlayerAimPoint(), cacheEnemy->Damage, cacheEnemy->Speed, kLeft,
                                  gunBone_.position(), kRocketDelay);
  }
}

void Phao::Hit(float) {
  // A track of its own lets the body's clip go on under the hit.
  if (!JustDied()) return PlayAnim(static_cast<int>(EState::Hit), kHit);
  isInit = false;
  SetDie();
  Enter(EState::Die);
  bodyCollider2D->Switch(false);
  SetListed(*this, false);
  Game().fxManager->ShowExplosionSpine(Origin(), /*isSecond=*/false);
}

}  // namespace game
