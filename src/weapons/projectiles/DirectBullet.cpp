/*
 * Runs a gun's shot from the muzzle to its end. OnInit takes the numbers and the look from the
 * current gun, OnUpdate grows and moves the shot, and Meet drops ignored contacts before Hit,
 * which each kind defines. Copies are reused, so OnInit must also reset what the last flight left
 * behind.
 */
#include "weapons/projectiles/DirectBullet.h"

#include "core/data/TagString.h"
#include "enemies/Owner.h"
#include "engine/physics/Collider.h"
#include "fx/AudioController.h"
#include "fx/FxManager.h"
#include "gameplay/GameState.h"
#include "player/PlayerMain.h"
#include "weapons/guns/GunPlayer.h"
#include "weapons/guns/KorrinWeapon.h"

namespace game {

void DirectBullet::OnInit(PlayerMain& player, Vec2 Direction, float offsetAngle, bool hasDamage) {
  const CacheGunProfile& gun = *player.GunCurrent->WeaponCurrent().cacheGunProfile;
  this->player = player;
  // Cleared first, because a shot without damage skips ReloadInfor and would keep the last
  // flight's critical mark.
  isCritical = false;
  Speed = gun.Speed_Bullet;
  if (hasDamage) ReloadInfor(gun);
  this->Direction = Rotated(Direction, offsetAngle).Normalized();
  object().SetRotation(AngleOf(this->Direction));
  object().SetLocalScale({startScale, startScale});
  // Without textures the picture stays as it is; otherwise at() throws if Look gives an index
  // beyond the list.
  if (!textures.empty()) bulletScale->SetTexture(textures.at(Look(gun)));
  AudioController::Instance().PlaySound_P(_audio, volume);
  counter_time_hide = 0;
  // The object must already be in place when OnInit runs, as growth is measured from here.
  posBegin = object().position();
  isAway = false;
  isInit = true;
}

void DirectBullet::ReloadInfor(const CacheGunProfile& gun) {
  const auto [damage, isCrit] = gun.GetTrueDamage();
  Damaged = damage;
  isCritical = isCrit;
}

int DirectBullet::Look(const CacheGunProfile& gun) const { return gun.Tier(); }

void DirectBullet::OnUpdate(float deltaTime) {
  if (!isInit) return;
  BaseBullet::OnUpdate(deltaTime);
  // Checked again because the base update may have ended the flight.
  if (!isInit || GameState() == EGamePlay::PAUSE) return;
  // Once true it stays true for the flight, even if the distance were to shrink.
  isAway = isAway || Distance(object().position(), posBegin) > growthDistance;
  if (isAway) {
    // With the default numbers, growth from 0.6 to 1 at 10 per second takes 0.04 s, and min stops
    // it at full size.
    const float scale = std::min(object().localScale().x + growthSpeed * deltaTime, 1.0f);
    object().SetLocalScale({scale, scale});
  }
  Fly(Direction * (Speed * (isAway ? 1 : ScaleSpeed) * deltaTime));
  counter_time_hide += deltaTime;
  if (counter_time_hide >= lifetime) object().Switch(false);
}

bool DirectBullet::IsIgnored(const Collider& other) const {
  const std::string& tag = TagOf(other);
  return tag == TagString::OBSTACLE || tag == TagString::KORRIN;
}

void DirectBullet::Meet(Collider& other) {
  if (!IsIgnored(other)) Hit(other);
}

void DirectBullet::Strike(Collider& other, EWeapon weapon, Vec2 blast) {
  // Armour goes through Hurt as well; it only changes which effect is shown.
  const bool isHurt = Hurt(other, weapon);
  if (isHurt && isCritical) fx().CreateCritical(object().position());
  if (isHurt && !IsArmoured(other)) {
    ShowBlast(blast);
  } else {
    fx().CreateFxBullet(object().position());
  }
  object().Switch(false);
}

}  // namespace game
