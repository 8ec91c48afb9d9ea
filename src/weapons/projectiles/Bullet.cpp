/*
 * Base behaviour for simple shots: SetValue places, turns and arms the shot, and from then on
 * OnUpdate drives it along its right axis until it has been out of view too long. The remaining
 * methods are helpers with which subclasses judge and hurt what they meet.
 */
#include "weapons/projectiles/Bullet.h"

#include "core/data/TagString.h"
#include "enemies/IHealth.h"
#include "enemies/Owner.h"
#include "engine/physics/Collider.h"
#include "fx/FxManager.h"
#include "fx/ShowExplosion.h"
#include "gameplay/GameManager.h"
#include "player/ISkill.h"

namespace game {
namespace {

constexpr float kTimeHide = 2;  // s

}  // namespace

void Bullet::InitObject() {
  useByBoss = false;
  Speed = 5;
  counter_time_hide = kTimeHide;
}

void Bullet::SetValue(Vec2 pos, Vec2 Direction, float Damage, float Speed, float angle) {
  object().SetPosition(pos);
  // The extra angle goes into the rotation only; Direction keeps the unturned way, and OnUpdate
  // flies by the rotation.
  object().SetRotation(AngleOf(Direction) + angle);
  this->Direction = Direction;
  this->Damage = Damage;
  this->Speed = Speed;
  isInit = true;
}

void Bullet::OnUpdate(float deltaTime) {
  if (!isInit) return;
  if (!IsInView()) {
    counter_time_hide -= deltaTime;
    // An ordinary shot ends on its first update out of view. A boss's shot has 2 s in all, which
    // returning to view does not refill.
    if (!useByBoss || counter_time_hide <= 0) return object().Switch(false);
  }
  Fly(object().right() * (Speed * deltaTime));
}

FxManager& Bullet::fx() { return *Game().fxManager; }

bool Bullet::IsUnseen(const Collider& other) {
  const Ref<ISkill> target = FindOwner<ISkill>(other);
  return target && target->IsInVisible();
}

bool Bullet::IsKorrin(const Collider& other) { return TagOf(other) == TagString::KORRIN; }

void Bullet::Hurt(Collider& other, EWeapon weapon) const {
  if (const Ref<IHealth> target = FindOwner<IHealth>(other))
    target->AddHealthPoint(-Damage, weapon);
}

void Bullet::ShowHit(int effect) const { ShowExplosion(effect, object().position()); }

}  // namespace game
