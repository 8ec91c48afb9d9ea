/*
 * Drives the four boss shots with one class: Setup picks the look and clears the old blast,
 * SetValue arms the flight, and OnUpdate moves it straight or along a wave. A hit either poisons
 * or explodes, and only the bomb outlives its hit, as a standing blast.
 */
#include "weapons/projectiles/BulletAnim.h"

#include <cmath>

#include "core/data/TagString.h"
#include "enemies/Owner.h"
#include "engine/World.h"
#include "engine/physics/Collider.h"
#include "fx/AudioManager.h"
#include "gameplay/GameManager.h"
#include "player/BaseKorrin.h"

namespace game {
namespace {

// Of the poison that swings up and down
constexpr float kSwingSpeed = 4;  // units/s ahead
constexpr float kSwingFrequency = 4;
constexpr float kSwingHeight = 1;  // units

constexpr float kBlastTime = 0.5f;  // s

}  // namespace

void BulletAnim::Setup(ETypeBullet type) {
  TypeBullet = type;
  // The type's number is its index in looks, so that list must follow the order of ETypeBullet.
  for (size_t i = 0; i < looks.size(); ++i) looks[i]->Switch(i == static_cast<size_t>(type));
  ColliderAttack->Switch(false);
}

void BulletAnim::SetValue(Vec2 pos, Vec2 direction, float Damage, float Speed) {
  this->pos = pos;
  Bullet::SetValue(pos, direction, Damage, Speed);
}

void BulletAnim::OnUpdate(float deltaTime) {
  if (!isInit) return;
  if (!IsInView()) return object().Switch(false);
  if (TypeBullet != ETypeBullet::BOSS_1_3) return Fly(Direction * (Speed * deltaTime));
  pos += Direction * (kSwingSpeed * deltaTime);
  const float swing = std::sin(LevelTime() * kSwingFrequency) * kSwingHeight;
  // pos runs straight ahead and the wave is added afresh each time, so the swing never builds up.
  // Fly gets the step from the present place to that point.
  Fly(pos + object().up() * swing - object().position());
}

bool BulletAnim::IsPoison() const {
  return TypeBullet == ETypeBullet::BOSS_1_3 || TypeBullet == ETypeBullet::BOSS_3_3;
}

void BulletAnim::Meet(Collider& other) {
  const bool isKorrin = IsKorrin(other);
  if (isKorrin ? IsUnseen(other) : TagOf(other) != TagString::GROUND) return;
  if (!IsPoison()) return Explode(other);
  if (const Ref<BaseKorrin> soldier = FindOwner<BaseKorrin>(other)) soldier->TrungDoc();
  object().Switch(false);
}

void BulletAnim::Explode(Collider& other) {
  const bool isBomb = TypeBullet == ETypeBullet::BOSS_1_1;
  Hurt(other, EWeapon::BOMB);
  ShowHit(!IsKorrin(other) ? 0 : isBomb ? 5 : 4);
  if (const Ref<AudioManager>& audio = Game().audioManager) audio->PlayBoom();
  if (!isBomb) return object().Switch(false);
  // With isInit off, OnUpdate no longer moves the bomb or ends it out of view, so the blast stays
  // put for its 0.5 s.
  isInit = false;
  looks.front()->Switch(false);
  ColliderAttack->Switch(true);
  After(kBlastTime, [this] { object().Switch(false); });
}

}  // namespace game
