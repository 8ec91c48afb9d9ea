/*
 * Runs a timed bomb that stays idle until its first collision, which arms it, switches on the
 * poison cloud and starts the countdown that OnUpdate runs. Each further collision restarts that
 * countdown, so the burst comes only after a full rest. isInit serves as the armed flag here:
 * OnInit clears it and Collided sets it.
 */
#include "enemies/roster/projectiles/BombV2.h"

#include <algorithm>

#include "enemies/IHealth.h"
#include "enemies/Owner.h"
#include "enemies/roster/projectiles/BombV2_Toxic.h"
#include "engine/World.h"
#include "engine/motion/FrameAnimator.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Physics.h"
#include "fx/FxManager.h"
#include "gameplay/GameManager.h"

namespace game {
namespace {

constexpr float kRestTime = 5;  // s without a bump until it bursts
constexpr float kRadius = 1.5f;

}  // namespace

void BombV2::OnInit(float damage) {
  anim->Play("Normal");
  bombV2_Toxic->object().Switch(false);
  damage_ = damage;
  isInit = false;
}

void BombV2::Collided(const Collision&) {
  bombV2_Toxic->object().Switch(true);
  anim->Play("Active");
  timeCountDown_ = kRestTime;
  isInit = true;
}

void BombV2::OnUpdate(float deltaTime) {
  // The short circuit holds the countdown still until a collision has set it.
  if (isInit && (timeCountDown_ -= deltaTime) <= 0) Explode();
}

void BombV2::Explode() {
  const Vec2 place = object().position();
  Game().fxManager->ShowExplosionSpine(place, /*isSecond=*/true);
  const Found<Ref<Collider>> found = world().Get<Physics>().FindInCircle(place, kRadius, layerMask);
  Found<Ref<IHealth>> hurt;  // one may have several colliders
  for (const Ref<Collider>& collider : found) {
    const Ref<IHealth> target = collider ? FindOwner<IHealth>(*collider) : nullptr;
    if (!target || std::find(hurt.begin(), hurt.end(), target) != hurt.end()) continue;
    hurt.Add(target);
    target->AddHealthPoint(-damage_, EWeapon::BOMB);
  }
  object().Switch(false);
}

}  // namespace game
