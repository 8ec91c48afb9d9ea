/*
 * Drops a bomb that speeds up along its own axis and ends in one of three ways: on the ground or a
 * tank, below the view, or on a player it touches. The first two run Active, whose blast hurts by
 * distance; a direct hit hurts only the one it touched. Burst is common to them and clears isInit,
 * which stops further movement and contacts.
 */
#include "enemies/roster/projectiles/BombAirplane.h"

#include "core/data/TagString.h"
#include "enemies/HurtKorrins.h"
#include "enemies/IHealth.h"
#include "enemies/Owner.h"
#include "engine/motion/Smoothing.h"
#include "engine/physics/Body.h"
#include "engine/physics/Physics.h"
#include "fx/FxManager.h"
#include "gameplay/GameManager.h"
#include "gameplay/HUDManager.h"
#include "level/camera/CameraController.h"
#include "player/ISkill.h"

namespace game {
namespace {

constexpr float kTurnLag = 0.5f;  // s
constexpr float kReach = 1.5f;    // units
constexpr float kLingerTime = 1;  // s, below the view

}  // namespace

void BombAirplane::Init(float radius, float damage, bool isAirBomb) {
  this->radius = radius;
  damage_ = damage;
  speed_ = veloSmooth_ = 0;
  object().SetRotation(isAirBomb ? -90 : 0);
  mSprite->object().Switch(true);
  mCollider->Switch(true);
  isInit = true;
}

void BombAirplane::OnUpdate(float deltaTime) {
  if (!isInit) return;
  object().SetRotation(
      SmoothedAngle(object().rotation(), 0, veloSmooth_, kTurnLag, kAnySpeed, deltaTime));
  speed_ += Physics::kGravity * deltaTime;
  // Gravity makes speed_ negative, so the bomb moves against its up axis: to the left at -90
  // degrees, and straight down once the turn has brought it to 0.
  rigidbody2D()->velocity = object().up() * speed_;
  if (object().position().y <= LevelCamera().BottomCamera()) StartRoutine(Active(kLingerTime));
}

void BombAirplane::TriggerEntered(Collider& other) {
  if (!isInit) return;
  const std::string& tag = TagOf(other);
  if (tag == TagString::GROUND || tag == TagString::TANK) StartRoutine(Active(0));
  const Ref<ISkill> skill = FindOwner<ISkill>(other);
  // An invisible player lets the bomb pass; one without an ISkill counts as visible.
  if (tag != TagString::KORRIN || (skill && skill->IsInVisible())) return;
  Burst();
  LevelCamera().Shake(CameraController::GrenadePlayer);
  if (const Ref<IHealth> health = FindOwner<IHealth>(other))
    health->AddHealthPoint(-damage_, EWeapon::BOMB);
  object().Switch(false);
}

void BombAirplane::Burst() {
  isInit = false;
  rigidbody2D()->velocity = {};
  mCollider->Switch(false);
  mSprite->object().Switch(false);
  Game().fxManager->ShowFxNo01(object().position(), 1);
}

Routine BombAirplane::Active(float time) {
  Burst();
  LevelCamera().Shake(CameraController::BulletPlayer);
  HurtKorrins(object().position(), kReach, damage_, EWeapon::BOMB, &BaseCharactor::GetPosition);
  co_await Seconds(time);
  if (const Ref<HUDManager>& hud = Game().hudManager) hud->ClearEffectTarget();
  object().Switch(false);
}

}  // namespace game
