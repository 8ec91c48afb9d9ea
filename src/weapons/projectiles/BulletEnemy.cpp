/*
 * Enemy fire with a limited reach. InitObject clears what the last use left, SetValue picks the
 * sprite and arms the flight, and OnUpdate adds a time limit to the base's view check.
 */
#include "weapons/projectiles/BulletEnemy.h"

#include "core/data/TagString.h"
#include "enemies/Owner.h"
#include "engine/physics/Collider.h"
#include "fx/AudioController.h"
#include "gameplay/GameMode.h"

namespace game {
namespace {

constexpr float kReach = 10;  // units
constexpr float kVolume = 0.2f;

int HitEffect(int type) {
  if (type == 6) return 5;
  return type == 7 || type == 8 ? 6 : 3;
}

}  // namespace

void BulletEnemy::InitObject() {
  Bullet::InitObject();
  // A caller who wants SetSkipGround must therefore call it after InitObject.
  SkipGround = false;
  object().SetLocalScale({1, 1});
  AudioController::Instance().PlaySound(_AudioM4A1, kVolume, PanOf(object().position()));
}

void BulletEnemy::SetValue(int type, Vec2 pos, Vec2 Direction, float Damage, float Speed,
                           float angle) {
  this->type = type;
  const std::array looks{&sprites, &sprites2, &sprites3};
  const size_t difficulty = static_cast<size_t>(GameMode::Instance().EMode());
  // A difficulty past the third list keeps the present sprite; a type past the end of its list
  // throws.
  if (difficulty < looks.size()) spriteRenderer->sprite = looks[difficulty]->at(type);
  // Speed 5 gives 2 s, so the shot ends after 10 units at any speed.
  _coolDownHide = kReach / Speed;
  Bullet::SetValue(pos, Direction, Damage, Speed, angle);
}

void BulletEnemy::OnUpdate(float deltaTime) {
  Bullet::OnUpdate(deltaTime);
  _coolDownHide -= deltaTime;
  if (_coolDownHide <= 0) object().Switch(false);
}

void BulletEnemy::Meet(Collider& other) {
  const std::string& tag = TagOf(other);
  const bool isGround = tag == TagString::GROUND || tag == TagString::WALL;
  // Ground that is a trigger never stops the shot, with or without SkipGround.
  if (isGround && (SkipGround || other.isTrigger)) return;
  if (IsUnseen(other)) return;
  Hurt(other, EWeapon::NONE);
  ShowHit(HitEffect(type));
  object().Switch(false);
}

}  // namespace game
