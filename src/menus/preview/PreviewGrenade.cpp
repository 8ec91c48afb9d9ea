/*
 * Throws a grenade in an arc and bursts it on the ground. OnShoot sets the motion and the picture,
 * TriggerEntered waits for the ground, and Burst picks the effects by weapon id through
 * PreviewWeapon.
 */
#include "menus/preview/PreviewGrenade.h"

#include "core/data/GameConfig.h"
#include "core/data/TagString.h"
#include "engine/physics/Body.h"
#include "engine/physics/Collider.h"
#include "fx/Effect.h"
#include "menus/preview/PreviewEnemy.h"
#include "menus/preview/PreviewWeapon.h"
#include "progression/popups/PopupManager.h"
#include "weapons/profiles/EWeaponProfile.h"

namespace game {
namespace {

constexpr Vec2 kThrow = Vec2{0.7f, 1} * 430;  // force for each unit of mass
constexpr float kSpin = -540;                 // degrees a second
constexpr Vec2 kBlastScale{2.5f, 2.5f};
constexpr int kFrozenDummies = 2;

}  // namespace

void PreviewGrenade::OnShoot(int id, int Level) {
  IDWeapon = id;
  Body& body = *rigidbody2D();
  // Stops any earlier motion, which would otherwise add to the throw.
  body.velocity = {};
  body.spin = kSpin;
  // Multiplying by the mass gives the same arc whatever the body weighs.
  body.ApplyForce(kThrow * body.mass);
  // Whole division: levels below WEAPON_LEVEL_RANKUP give rank 0, those from twice that value on
  // give rank 2, and the clamp holds higher ones there.
  const int rank = std::clamp(Level / GameConfig::WEAPON_LEVEL_RANKUP, 0, 2);
  imgGrenade->sprite = PopupManager::Instance()->sprite_Grenade.at(rank).Sprites.at(id);
}

void PreviewGrenade::TriggerEntered(Collider& other) {
  if (other.object().tag != TagString::GROUND) return;
  object().Switch(false);
  // Takes the height from the top of the ground, as the grenade may already have sunk into it.
  Burst({object().position().x, other.bounds().max.y});
}

void PreviewGrenade::Burst(Vec2 place) const {
  PreviewWeapon& stage = *PreviewWeapon::Instance();
  switch (IDWeapon) {
    case EWeaponProfile::GRENADE_M61:
      stage.CreateGrenadeBasic(place).object().SetLocalScale(kBlastScale);
      break;
    case EWeaponProfile::GRENADE_ICE:
      // The first two dummies freeze wherever the grenade lands; distance is not checked.
      for (int i = 0; i < kFrozenDummies; ++i) stage.enemy.at(i)->ShowIce();
      stage.CreateGrenadeIce(place).object().SetLocalScale(kBlastScale);
      break;
    case EWeaponProfile::GRENADE_MOLOYOV:
      stage.CreateGrenadeBasic(place).object().SetLocalScale(kBlastScale);
      stage.CreateFire(place);
      break;
    case EWeaponProfile::GRENADE_CHEMICAL:
      stage.CreateGrenadeToxic(place).object().SetLocalScale(kBlastScale);
      stage.CreateFire2(place);
      break;
  }
}

}  // namespace game
