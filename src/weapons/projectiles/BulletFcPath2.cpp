/*
 * Flies one fragment for a short time along its right axis and hurts the first thing it meets,
 * except the collider its shell burst on. Init reads speed, damage and lifetime from the player's
 * FC10 profile, so that weapon must be in his second gun's list.
 */
#include "weapons/projectiles/BulletFcPath2.h"

#include "enemies/IHealth.h"
#include "enemies/Owner.h"
#include "engine/physics/Collider.h"
#include "fx/FxManager.h"
#include "gameplay/GameManager.h"
#include "player/PlayerMain.h"
#include "weapons/guns/GunPlayer.h"
#include "weapons/guns/KorrinWeapon.h"
#include "weapons/profiles/EWeaponProfile.h"
#include "weapons/projectiles/CustomBulletSpriteMaterial.h"
#include "weapons/projectiles/Shell.h"

namespace game {
namespace {

constexpr float kLifetime = 0.3f;         // s
constexpr float kLifetimePerRank = 0.1f;  // s
constexpr int kHitSkin = 2;

}  // namespace

void BulletFcPath2::Init(PlayerMain& player, Vec2 direction, float angle,
                         const Ref<Collider>& igroneColl, bool hasDamage) {
  // Not the gun in his hands: after the last shell that is another one.
  const CacheGunProfile& gun =
      *player.Guns.at(1)->ListWeapon.at(EWeaponProfile::FC10)->cacheGunProfile;
  this->igroneColl = igroneColl;
  if (customBulletSpriteMat) customBulletSpriteMat->SetMaterial();
  Speed = gun.Speed_Bullet;
  // Without hasDamage the fragment still flies, hits and shows its effect, but takes no health.
  Damaged = hasDamage ? gun.GetTrueDamage().damage : 0;
  // Rank 0 lasts 0.3 s and rank 2 lasts 0.5 s.
  timeLeft_ = kLifetime + gun.RankUpgrade() * kLifetimePerRank;
  object().SetRotation(AngleOf(direction) + angle);
  isInit = true;
}

void BulletFcPath2::OnUpdate(float deltaTime) {
  timeLeft_ -= deltaTime;
  if (timeLeft_ <= 0) return object().Switch(false);
  Fly(object().right() * (Speed * deltaTime));
}

void BulletFcPath2::Meet(Collider& other) {
  // The fragment starts where the shell hit, so without the first test it could end at once on
  // that same target. After a burst at the edge of the view igroneColl is null and spares nothing.
  if (igroneColl == &other || LetsShellsPass(other)) return;
  Game().fxManager->CreateFxBullet2(kHitSkin, object().position(), 1, 1,
                                    /*randomRotation=*/true);
  if (const Ref<IHealth> target = FindOwner<IHealth>(other))
    target->AddHealthPoint(-Damaged, EWeapon::FC_10);
  object().Switch(false);
}

}  // namespace game
