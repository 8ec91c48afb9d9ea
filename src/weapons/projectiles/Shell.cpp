/*
 * Starts a shot whose damage is dealt around a point. OnInit takes speed and rank from the
 * player's current gun, so the player is stored before gun() is first asked. Blast takes health
 * from each IHealth found on an object that the mask reaches.
 */
#include "weapons/projectiles/Shell.h"

#include "core/data/TagString.h"
#include "enemies/Owner.h"
#include "fx/AudioController.h"
#include "player/PlayerMain.h"
#include "weapons/guns/GunPlayer.h"
#include "weapons/guns/KorrinWeapon.h"
#include "weapons/projectiles/Blast.h"

namespace game {

const CacheGunProfile& Shell::gun() const {
  return *player->GunCurrent->WeaponCurrent().cacheGunProfile;
}

void Shell::OnInit(PlayerMain& player, Vec2 Direction, float /*offsetAngle*/, bool hasDamage) {
  this->player = player;
  isCritical = false;
  if (hasDamage) ReloadInfor();
  Speed = gun().Speed_Bullet;
  this->Direction = Direction.Normalized();
  object().SetRotation(AngleOf(Direction));
  AudioController::Instance().PlaySound_P(_audio, volume);
  counter_time_hide = 0;
  // Comes after direction, speed and damage are set, so a subclass can use them in its Launch;
  // isInit follows last.
  Launch(gun().RankUpgrade());
  isInit = true;
}

void Shell::ReloadInfor() {
  const auto [damage, isCrit] = gun().GetTrueDamage();
  Damaged = damage;
  isCritical = isCrit;
}

void Shell::Blast(Vec2 center, float radius, float damage, EWeapon weapon) const {
  ForEachInBlast(center, radius, maskEnemy, [=](const SceneObject& object) {
    if (const Ref<IHealth> target = object.Find<IHealth>()) target->AddHealthPoint(-damage, weapon);
  });
}

// Decided by the tag alone, whatever the layer.
bool LetsShellsPass(const Collider& other) {
  const std::string& tag = TagOf(other);
  return tag == TagString::OBSTACLE || tag == TagString::KORRIN;
}

}  // namespace game
